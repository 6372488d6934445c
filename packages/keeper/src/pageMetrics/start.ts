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

// The page's own measurements don't wait for the keeper's initialisation. One that a browser refuses must not
// keep the page's scripts from loading.
for (const measure of measurements) {
  try {
    measure();
  } catch {
    // This metric stays silent.
  }
}
