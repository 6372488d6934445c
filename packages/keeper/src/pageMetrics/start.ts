import { measureConnection } from './connection';
import { measureDevice } from './device';
import { measureFirstInput } from './firstInputDelay';
import { measureLargestPaint } from './largestPaint';
import { measureLayoutShift } from './layoutShift';
import { watchLongTasks } from './longTasks';
import { measureNavigation } from './navigation';
import { measurePaint } from './paint';

const measurements = [
  measureDevice,
  measureNavigation,
  measureFirstInput,
  () => measurePaint(watchLongTasks),
  measureLargestPaint,
  measureLayoutShift,
  measureConnection,
];

// Measuring starts on import, before `init` is called. If a browser doesn't support a measurement, the page's scripts
// must still load.
for (const measure of measurements) {
  try {
    measure();
  } catch {
    // This metric isn't reported.
  }
}
