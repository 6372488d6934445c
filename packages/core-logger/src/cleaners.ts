import { CUT, isSecretName, maskField } from '@quillon-core/bridge/mask';
import { copyValue, type ValueCleaner } from './copyValue';
import type { LogEntryData } from './entry';

export type EntryCleaner = (entry: LogEntryData) => LogEntryData;

/** Marks a function as a cleaner of values. */
export const createArgCleeaner = (cleaner: ValueCleaner): ValueCleaner => cleaner;

/** Cuts everything below a key that passes the test, and what the other function cuts out of texts. */
const createMaskCleaner = (isMasked: (key: string) => boolean, cutText: (text: string) => string) =>
  createArgCleeaner((value, path) => {
    if (path.some(isMasked)) return CUT;
    return typeof value === 'string' ? cutText(value) : value;
  });

/**
 * Cuts the values of fields and of address parameters whose name matches the mask. Unless strict, letter
 * case does not count, and further words may be joined to the name by ".", "_" or "-".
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

/** Cuts session ids, tokens and private links of every kind, as the log lines do. */
export const secretCleaner = createArgCleeaner((value, path) =>
  path.some(isSecretName) ? CUT : maskField(value, path.at(-1) ?? '', path.at(-2)),
);

/** Makes a function that copies an entry with its children and passes all values through the cleaners. */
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
