import type { Metrics } from '../timing/system';

export const getVitalsScore = (value: number, good: number, fair: number): string => {
  if (value <= good) return 'good';
  return value <= fair ? 'needs-improvement' : 'poor';
};

/** The sub-metrics of a web vital: its value and its score. */
export const getVitalMetrics = (value: number, good: number, fair: number): Metrics => ({
  value: [0, value],
  [`score_${getVitalsScore(value, good, fair)}`]: [0, value],
});
