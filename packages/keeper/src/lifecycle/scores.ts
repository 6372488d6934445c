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

/** How fast something was ready that took this long since the navigation. */
export const keeperScore = (duration: number): string =>
  KEEPER_SCORES.find(([below]) => duration < below)?.[1] ?? 'fail';

/** How long a page lived that goes now. */
export const unloadRange = (duration: number): string =>
  UNLOAD_RANGES.find(([upTo]) => duration <= upTo)?.[1] ?? 'max';

/** Total and score of a moment; both are marked when the page had been hidden, which slows it. */
export const getTotalMetrics = (now: number): Metrics => {
  const prefix = now < firstHidden() ? '' : 'idle_';
  return {
    [`${prefix}total`]: [0, now],
    [`${prefix}score_${keeperScore(now)}`]: [0, now],
  };
};
