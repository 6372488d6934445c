/**
 * Passes a call on at once, then drops every call until `period` ms have gone by. Dropped calls are never made up
 * for, so the last value of a burst may be lost.
 */
export function throttle<Args extends readonly unknown[]>(
  callback: (...args: Args) => void,
  period: number,
): (...args: Args) => void {
  let waiting = false;
  return (...args) => {
    if (waiting) return;
    waiting = true;
    setTimeout(() => {
      waiting = false;
    }, period);
    callback(...args);
  };
}
