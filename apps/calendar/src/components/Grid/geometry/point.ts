import Fraction from 'fraction.js';
import type { Inset } from './inset';

/** A place in a container, as fractions of its scroll width and scroll height. */
export interface Point {
  left: Fraction;
  top: Fraction;
}

/** Converts the difference to a fraction before dividing, because positions are rarely whole pixels. */
export const makeRelativeOffset = (
  coordinate: number,
  containerStart: number,
  containerSize: number,
): Fraction => new Fraction(coordinate - containerStart).div(containerSize);

/** Each pair holds the horizontal value first. */
export const makePoint = (
  [x, y]: readonly [number, number],
  [containerLeft, containerTop]: readonly [number, number],
  [width, height]: readonly [number, number],
): Point => ({
  left: makeRelativeOffset(x, containerLeft, width),
  top: makeRelativeOffset(y, containerTop, height),
});

/** The inverse of `makeRelativeOffset`: returns the distance from the container's edge, in px. */
export const makeAbsoluteOffset = (offset: Fraction, containerSize: number): number =>
  offset.valueOf() * containerSize;

/** Edges count as part of the inset. */
export const isUnderOrAbove = (point: Point, { left, right }: Inset): boolean =>
  left.lte(point.left) && point.left.lte(right);

export const isWithinInset = (point: Point, inset: Inset): boolean =>
  isUnderOrAbove(point, inset) && inset.top.lte(point.top) && point.top.lte(inset.bottom);
