import { observe, takeRecords } from '../platform/observe';
import { hidden } from '../platform/visibility';
import { systemSend } from '../timing/system';
import { getVitalMetrics } from './getVitalsScore';

interface LayoutShift extends PerformanceEntry {
  value: number;
  hadRecentInput: boolean;
}

/** Sums up the layout shifts that no user input caused, and reports the sum when the page is unloaded. */
export const measureLayoutShift = (): void => {
  let sum = 0;
  const onEntry = (entry: PerformanceEntry): void => {
    const { value, hadRecentInput } = entry as LayoutShift;
    if (!hadRecentInput) sum += value;
  };
  const observer = observe('layout-shift', onEntry);
  hidden((_, unloaded) => {
    takeRecords(observer, onEntry);
    if (unloaded && sum !== 0) systemSend('pk-cls', 0, sum, getVitalMetrics(sum, 0.1, 0.25));
  });
};
