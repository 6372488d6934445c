/** Start time of every test: 9:00 local time on an ordinary Wednesday, far from holidays and clock changes. */
const MORNING = new Date(2026, 4, 20, 9).getTime();

/** Returns the time from now to the tests' start time. In ms. */
export const getShiftToMorning = (): number => MORNING - performance.timeOrigin - performance.now();

/**
 * Shifts the current time of `Date` in this process or page, without affecting timers. Must not use anything outside
 * the function, because its source text is also run in pages.
 */
export function shiftDates(shift: number): void {
  // Saved, because tests may also replace the page's clock.
  const { timeOrigin } = performance;
  const getElapsed = performance.now.bind(performance);
  const now = () => Math.floor(timeOrigin + getElapsed() + shift);
  // The native constructor, even if the time has already been shifted.
  const PlainDate = Date.prototype.constructor as DateConstructor;
  PlainDate.now = now;
  globalThis.Date = new Proxy(PlainDate, {
    construct: (date, values, target) =>
      Reflect.construct(date, values.length > 0 ? values : [now()], target),
  });
}
