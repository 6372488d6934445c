const KIB = 1024;
const LENGTHS = [1, 5, 10, 25, 50, 100, 200, 500];

const READY_STATES = ['unset', 'open', 'headers', 'loading', 'done'];

export const readyStateName = (readyState: number): string => READY_STATES[readyState] ?? 'unk';

/** Size class of a response: the smallest of the limits in KiB that its length in bytes fits into. */
export const respLenType = (length?: number): string => {
  if (length === undefined) return 'unk';
  if (length <= 0) return 'zero';
  return LENGTHS.find((limit) => length <= limit * KIB)?.toString() ?? 'max';
};

/** Duration class of a slow request, e.g. "10s" or "2m". */
export const reqScore = (duration: number): string => {
  const seconds = [5, 10, 30].find((limit) => duration <= limit * 1000);
  if (seconds) return `${seconds}s`;
  return duration <= 300_000 ? `${Math.ceil(duration / 60_000)}m` : 'max';
};
