import { getDaySpan, makeFullWidthCellInset } from '../geometry/inset';
import type { Interval } from '../geometry/interval';
import { makeAbsoluteOffset } from '../geometry/point';

/** Pixels, vertically from the top of the page, whatever its scroll position; horizontally in the window. */
export interface TempCellRect {
  left: number;
  right: number;
  width: number;
  top: number;
  bottom: number;
  height: number;
}

/** Where a new event would stand over the container, which is as high as the day. */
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
