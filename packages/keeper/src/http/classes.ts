const KIB = 1024;
const LENGTHS = [1, 5, 10, 25, 50, 100, 200, 500];

const READY_STATES = ['unset', 'open', 'headers', 'loading', 'done'];

export const readyStateName = (readyState: number): string => READY_STATES[readyState] ?? 'unk';

/** The smallest number of KiB, out of a few, that the length fits into. */
export const respLenType = (length?: number): string => {
  if (length === undefined) return 'unk';
  if (length <= 0) return 'zero';
  return LENGTHS.find((limit) => length <= limit * KIB)?.toString() ?? 'max';
};

/** How slow a slow request was. */
export const reqScore = (duration: number): string => {
  const seconds = [5, 10, 30].find((limit) => duration <= limit * 1000);
  if (seconds) return `${seconds}s`;
  return duration <= 300_000 ? `${Math.ceil(duration / 60_000)}m` : 'max';
};
