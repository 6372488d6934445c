/*
 * Turns a finished timing entry into calls of `send`: its total, then the durations of its
 * children, then the total once more under the name of its score range.
 */
import { noop } from '../platform/noop';
import type { GroupEntry, KeeperAddon, KeeperMeta, TimingEntry } from '../timing/types';
import { vantrel } from './counterBatch';
import { getScoreRange, SCORE_PRESET } from './scorePreset';

type Send = (value: number, group: string, metric: string | false, meta?: KeeperMeta) => void;

const REPORTED = /^(pk|ut)-/;

const getThresholds = (score: KeeperMeta['score']): readonly number[] | undefined => {
  const thresholds = typeof score === 'string' ? SCORE_PRESET[score] : score;
  // An unknown preset or a list of another length gives no thresholds, and the entry is sent
  // without a score.
  return Array.isArray(thresholds) && thresholds.length === 3 ? thresholds : undefined;
};

const report = (entry: TimingEntry | GroupEntry, send: Send): void => {
  const { appendix, postfix = '', score } = entry.meta ?? {};
  const total = (entry.end ?? 0) - entry.start;
  const name = `${entry.name}${appendix ? `-${appendix}` : ''}${postfix}`;
  if (entry.parent || !REPORTED.test(name) || !total) return;

  // Has to come first: it passes the warehouse data, which may open a new hit. The calls below
  // pass none and join the newest hit of this name.
  send(total, name, false, entry.meta);
  for (const child of 'entries' in entry ? entry.entries : []) {
    const value = (child.end ?? 0) - child.start;
    // A child without an end gives a negative value if it started after 0, and is skipped.
    if (value >= 0) send(value, name, child.name);
  }
  const thresholds = getThresholds(score);
  if (thresholds) send(total, name, getScoreRange(total, thresholds));
};

/** Sends every finished top-level entry whose name starts with "pk-" or "ut-" to the counters. */
export const vantrelReporter = (send: Send = vantrel): KeeperAddon => ({
  start: noop,
  end: (entry) => report(entry, send),
});
