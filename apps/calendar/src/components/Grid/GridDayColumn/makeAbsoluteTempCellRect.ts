import { getDaySpan, makeFullWidthCellInset } from '../geometry/inset';
import type { Interval } from '../geometry/interval';
import { makeAbsoluteOffset } from '../geometry/point';

/** In px. Vertically relative to the top of the page, whatever its scroll position; horizontally to the viewport. */
export interface TempCellRect {
  left: number;
  right: number;
  width: number;
  top: number;
  bottom: number;
  height: number;
}

/** Returns the rectangle that a new event covers in the container, whose height represents the whole day. */
export function makeAbsoluteTempCellRect(
  interval: Interval,
  day: Date,
  minMinutes: number,
  container: HTMLElement,
): TempCellRect {
  const inset = makeFullWidthCellInset(interval, getDaySpan(day), minMinutes);
  const { left, right, width, top: containerTop } = container.getBoundingClientRect();
  const pageTop = containerTop - document.body.getBoundingClientRect().top;
  const top = pageTop + makeAbsoluteOffset(inset.top, container.scrollHeight);
  const height = makeAbsoluteOffset(inset.height, container.scrollHeight);
  return { left, right, width, top, bottom: top + height, height };
}
