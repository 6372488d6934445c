/** Every test begins on the same ordinary Wednesday, far from holidays and clock changes, at nine in its zone. */
const MORNING = new Date(2026, 4, 20, 9).getTime();

/** Milliseconds from now to that morning. */
export const getShiftToMorning = (): number => MORNING - performance.timeOrigin - performance.now();

/**
 * Moves the dates of this process or page away from the real time; they go on as it does. Timers are left alone.
 * Pages get it as text, so that it uses nothing from around it.
 */
export function shiftDates(shift: number): void {
  // Kept, because tests replace the clock of the page as well.
  const { timeOrigin } = performance;
  const getElapsed = performance.now.bind(performance);
  const now = () => Math.floor(timeOrigin + getElapsed() + shift);
  // The browser's own one, also where it was moved before.
  const PlainDate = Date.prototype.constructor as DateConstructor;
  PlainDate.now = now;
  globalThis.Date = new Proxy(PlainDate, {
    construct: (date, values, target) =>
      Reflect.construct(date, values.length > 0 ? values : [now()], target),
  });
}
