import type { Metrics } from '../timing/system';

export const getVitalsScore = (value: number, good: number, fair: number): string => {
  if (value <= good) return 'good';
  return value <= fair ? 'needs-improvement' : 'poor';
};

/** The sub-metrics that every web vital has. */
export const getVitalMetrics = (value: number, good: number, fair: number): Metrics => ({
  value: [0, value],
  [`score_${getVitalsScore(value, good, fair)}`]: [0, value],
});
