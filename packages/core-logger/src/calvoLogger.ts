import { createLogger } from './createLogger';
import type { Level } from './entry';
import { universalOutput } from './output';

/** The badge of each level. The logger's methods are created in this order. */
export const BADGES: Record<Level, string | null> = {
  log: null,
  info: '❕ ',
  done: '✅ ',
  warn: '\u26A0\uFE0F ',
  error: '🛑 ',
  verbose: '🔎 ',
};

export type LevelMethods = Record<Level, (...values: unknown[]) => void>;

/** The logger that all code on the page shares. */
export const calvoLogger = createLogger<LevelMethods>(
  { output: universalOutput() },
  ({ createEntry, logger }) => {
    const methods: Partial<LevelMethods> = {};
    for (const [level, badge] of Object.entries(BADGES) as [Level, string | null][]) {
      methods[level] = (...values) => {
        logger.add(createEntry(level, badge, null, values));
      };
    }
    return methods as LevelMethods;
  },
);
