import { CUT, isSecretName, maskField } from '@quillon-core/bridge/mask';
import { copyValue, type ValueCleaner } from './copyValue';
import type { LogEntryData } from './entry';

export type EntryCleaner = (entry: LogEntryData) => LogEntryData;

/** Returns the function unchanged, typed as a cleaner of values. */
export const createArgCleeaner = (cleaner: ValueCleaner): ValueCleaner => cleaner;

/** Masks all values below keys that match `isMasked`. Passes all other text through `cutText`. */
const createMaskCleaner = (isMasked: (key: string) => boolean, cutText: (text: string) => string) =>
  createArgCleeaner((value, path) => {
    if (path.some(isMasked)) return CUT;
    return typeof value === 'string' ? cutText(value) : value;
  });

/**
 * Masks the values of fields and URL parameters whose names match the pattern. Unless strict, ignores case and allows
 * further words, joined to the name by ".", "_" or "-".
 */
export const createPropCleaner = ({ source }: RegExp, strict: boolean): ValueCleaner => {
  const flags = strict ? '' : 'i';
  const key = strict ? `(?:${source})` : `(?:[a-z._-]*[._-])?(?:${source})(?:[._-][a-z._-]+)?`;
  const parameter = strict ? `(?:${source})` : `(?:[^=&?]*[._-])?(?:${source})(?:[._-][^=&?]+)?`;
  const keyTest = new RegExp(`^${key}$`, flags);
  const parameterValue = new RegExp(`((?:^|[&?])${parameter}=)[^&\\s]+`, `g${flags}`);
  return createMaskCleaner(
    (name) => keyTest.test(name),
    (text) => text.replace(parameterValue, `$1${CUT}`),
  );
};

export const emailCleaner = createPropCleaner(/x?email/, false);
export const cookieCleaner = createPropCleaner(/cookie/, false);
export const tokenCleaner = createPropCleaner(/(x-)?(csrf-)?token/, true);
export const defaultCleaners = [emailCleaner, tokenCleaner, cookieCleaner];

/** Masks session ids, tokens and private links in the same way as log lines. */
export const secretCleaner = createArgCleeaner((value, path) =>
  path.some(isSecretName) ? CUT : maskField(value, path.at(-1) ?? '', path.at(-2)),
);

/** Returns a function that copies an entry with its children and passes all values through the cleaners. */
export const createCleaner = (cleaners: readonly ValueCleaner[]): EntryCleaner => {
  const cleanValue: ValueCleaner = (value, path) =>
    cleaners.reduce((cleaned, cleaner) => cleaner(cleaned, path), value);
  const cleanArgs = (args: unknown[]): unknown[] =>
    cleaners.length > 0 ? (copyValue(args, cleanValue) as unknown[]) : [...args];
  const cleanEntry: EntryCleaner = (entry) => ({
    ...entry,
    args: cleanArgs(entry.args),
    entries: entry.entries.map(cleanEntry),
  });
  return cleanEntry;
};

export const noopCleaner = createCleaner([]);
