import { firstInput } from '../platform/firstInput';
import { disconnect, observe, takeRecords } from '../platform/observe';
import { firstHidden, hidden } from '../platform/visibility';
import { systemSend } from '../timing/system';
import { getVitalMetrics } from './getVitalsScore';

/** Reports the largest contentful paint once it is final, i.e. after the first input or when the page is hidden. */
export const measureLargestPaint = (): void => {
  let value = 0;
  let done = false;
  const finish = (): void => {
    if (!done && value !== 0) systemSend('pk-lcp', 0, value, getVitalMetrics(value, 2500, 4000));
    done = true;
    disconnect(observer);
  };
  const onEntry = ({ startTime }: PerformanceEntry): void => {
    if (startTime < firstHidden()) value = startTime;
    else finish();
  };
  const observer = observe('largest-contentful-paint', onEntry);
  const takeAndFinish = (): void => {
    takeRecords(observer, onEntry);
    finish();
  };
  hidden(takeAndFinish, true);
  firstInput(takeAndFinish);
};
