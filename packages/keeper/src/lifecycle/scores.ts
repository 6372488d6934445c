import { firstHidden } from '../platform/visibility';
import type { Metrics } from '../timing/system';

const SECOND = 1000;
const MINUTE = 60 * SECOND;

const KEEPER_SCORES: readonly [below: number, score: string][] = [
  [2 * SECOND, 'fast'],
  [4 * SECOND, 'moderate'],
  [15 * SECOND, 'slow'],
  [30 * SECOND, 'very-slow'],
];

const UNLOAD_RANGES: readonly [upTo: number, range: string][] = [
  [5 * SECOND, '5s'],
  [10 * SECOND, '10s'],
  [15 * SECOND, '15s'],
  [30 * SECOND, '30s'],
  [MINUTE, '1m'],
  [5 * MINUTE, '5m'],
  [10 * MINUTE, '10m'],
  [15 * MINUTE, '15m'],
];

/** Rates a time since the start of the navigation, from "fast" to "fail". */
export const keeperScore = (duration: number): string =>
  KEEPER_SCORES.find(([below]) => duration < below)?.[1] ?? 'fail';

/** Range into which the lifetime of a closing page falls, e.g. "10s". */
export const unloadRange = (duration: number): string =>
  UNLOAD_RANGES.find(([upTo]) => duration <= upTo)?.[1] ?? 'max';

/** Total and score of a time, prefixed with "idle_" if the page has been hidden, because hidden pages are slower. */
export const getTotalMetrics = (now: number): Metrics => {
  const prefix = now < firstHidden() ? '' : 'idle_';
  return {
    [`${prefix}total`]: [0, now],
    [`${prefix}score_${keeperScore(now)}`]: [0, now],
  };
};
