/*
 * Waits for the first input and then sends three vitals, two of them from the totals that the
 * long-task module has gathered so far. Afterwards it stops both observations.
 */
import { disconnect, observe, takeRecords } from '../platform/observe';
import { firstHidden, hidden } from '../platform/visibility';
import { systemSend } from '../timing/system';
import { getVitalMetrics } from './getVitalsScore';
import { blocking, stopLongTasks } from './longTasks';

const sendVital = (name: string, value: number, good: number, fair: number): void => {
  // A delay of 150 ms with limits 100 and 300 scores "needs-improvement"; 0 isn't sent.
  if (value !== 0) systemSend(name, 0, value, getVitalMetrics(value, good, fair));
};

/** On the first input, reports its delay, the total blocking time and the time to interactive. */
export const measureFirstInput = (): void => {
  const onEntry = (entry: PerformanceEntry): void => {
    const { startTime, processingStart } = entry as PerformanceEventTiming;
    if (startTime >= firstHidden()) return;
    sendVital('pk-fid', processingStart - startTime, 100, 300);
    sendVital('pk-tbt', blocking.total, 300, 600);
    sendVital('pk-tti', blocking.lastEnd, 3800, 7300);
    // Must follow the reads of `blocking`, which need the totals up to this input.
    stopLongTasks();
    disconnect(observer);
  };
  const observer = observe('first-input', onEntry);
  // Handles entries that are still queued when the page is hidden.
  hidden(() => takeRecords(observer, onEntry), true);
};
