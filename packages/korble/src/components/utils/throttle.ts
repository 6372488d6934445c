/**
 * Calls `callback` at once, then drops all calls for `period` ms. There is no trailing call, so the last value of a
 * burst may be lost.
 */
export function throttle<Args extends readonly unknown[]>(
  callback: (...args: Args) => void,
  period: number,
): (...args: Args) => void {
  let isWaiting = false;
  return (...args) => {
    if (isWaiting) return;
    isWaiting = true;
    setTimeout(() => {
      isWaiting = false;
    }, period);
    callback(...args);
  };
}
