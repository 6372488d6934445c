import { type Placement, withoutCorner } from './placement';

/** Minimum distance between an overlay and the window's edges, in px. */
export const windowPadding = 8;

export type Rect = Readonly<Record<'left' | 'top' | 'right' | 'bottom' | 'width' | 'height', number>>;

/** Offsets from the overlay's origin in px. An offset of 0 is ignored. */
export interface CustomXY {
  x?: number;
  y?: number;
  /** Keeps the overlay from moving to the left of its origin. */
  useReLUForX?: boolean;
}

export interface Distances {
  /** Gap between underlay and overlay. */
  distance: number;
  /** How far an aligned overlay extends beyond the underlay's edge. */
  overlayOffset: number;
  /** Distance between the arrow of an aligned overlay and the overlay's corner. */
  arrowOverlayOffset: number;
}

/** Rects relative to the window. The overlay is measured at its origin, that is, with offsets of 0. */
export interface DomCalculationOptions extends Distances {
  underlayRect: Rect;
  overlayRect: Rect;
}

interface AdjustOptions {
  /** Whether the overlay's height is limited to the window. */
  autoOverflow?: boolean;
  /** Used if `isOutsideWindow` returns true for the requested placement. */
  reservePlacement?: Placement;
  customXY?: CustomXY;
}

export interface AdjustResult {
  /** Offsets from the overlay's origin. */
  top: number;
  left: number;
  /** Positive: from the overlay's top or left corner. Negative: from its right corner. */
  arrowTop: number;
  arrowLeft: number;
  placement: Placement | undefined;
  /** The overlay may have another height at this placement: limit it, measure it and call `adjust` again. */
  needRecalcRect?: true;
}

/** Measurements along one axis. The prefix "o" stands for the overlay, "u" for the underlay. */
interface AxisOptions {
  oStart: number;
  oLength: number;
  uStart: number;
  uLength: number;
  uEnd: number;
  distance: number;
}

const getHorizontalAxis = ({ overlayRect, underlayRect, distance }: DomCalculationOptions): AxisOptions => ({
  oStart: overlayRect.left,
  oLength: overlayRect.width,
  uStart: underlayRect.left,
  uLength: underlayRect.width,
  uEnd: underlayRect.right,
  distance,
});

const getVerticalAxis = ({ overlayRect, underlayRect, distance }: DomCalculationOptions): AxisOptions => ({
  oStart: overlayRect.top,
  oLength: overlayRect.height,
  uStart: underlayRect.top,
  uLength: underlayRect.height,
  uEnd: underlayRect.bottom,
  distance,
});

/** Excludes the scroll bar and, unlike the window's width, doesn't grow with content that overflows the page. */
const getPageWidth = () => document.documentElement.clientWidth;

const reLU = (x: number) => Math.max(x, 0);

/** Places the overlay before the underlay. */
const startPosition = (axis: AxisOptions) => axis.uStart - axis.distance - axis.oLength - axis.oStart;

/** Places the overlay after the underlay. */
const endPosition = (axis: AxisOptions) => axis.uEnd + axis.distance - axis.oStart;

/** Aligns the starts of overlay and underlay. */
const startAligned = (axis: AxisOptions) => axis.uStart - axis.oStart;

/** Aligns the ends of overlay and underlay. */
const endAligned = (axis: AxisOptions) => axis.uEnd - axis.oLength - axis.oStart;

const centerPosition = (axis: AxisOptions) =>
  Math.round(axis.uStart + axis.uLength / 2 - axis.oLength / 2 - axis.oStart);

/** Centres the overlay on the underlay. With `autoOverflow` it moves to the window's edge if it doesn't fit there. */
function getAutoMiddlePosition(axis: AxisOptions, autoOverflow: boolean): number {
  const above = axis.uStart + axis.uLength / 2;
  const below = window.innerHeight - above;
  if (!autoOverflow || axis.oLength / 2 <= Math.min(above, below)) return centerPosition(axis);
  const top = below > above ? windowPadding : window.innerHeight - axis.oLength - windowPadding;
  return top - axis.oStart;
}

function adjustX(
  placement: Placement | undefined,
  options: DomCalculationOptions,
  customXY: CustomXY = {},
): number {
  const axis = getHorizontalAxis(options);
  switch (withoutCorner(placement)) {
    case 'left':
    case 'leftTop':
      return startPosition(axis);
    case 'right':
    case 'rightTop':
      return endPosition(axis);
    case 'topLeft':
    case 'bottomLeft':
      return startAligned(axis) - options.overlayOffset;
    case 'topRight':
    case 'bottomRight':
      return endAligned(axis) + options.overlayOffset;
    case 'customXY': {
      const x = customXY.x || startAligned(axis) - options.overlayOffset;
      return customXY.useReLUForX ? reLU(x) : x;
    }
    default:
      return centerPosition(axis);
  }
}

function adjustY(
  placement: Placement | undefined,
  options: DomCalculationOptions,
  { autoOverflow = false, customXY }: AdjustOptions,
): number {
  const axis = getVerticalAxis(options);
  switch (withoutCorner(placement)) {
    case 'left':
    case 'right':
      return getAutoMiddlePosition(axis, autoOverflow);
    case 'top':
    case 'topLeft':
    case 'topRight':
      return startPosition(axis);
    case 'leftTop':
    case 'rightTop':
      return startAligned(axis) - options.overlayOffset;
    case 'customXY':
      return customXY?.y || endPosition(axis);
    default:
      return endPosition(axis);
  }
}

function adjustArrow(placement: Placement | undefined, offset: number) {
  switch (withoutCorner(placement)) {
    case 'leftTop':
    case 'rightTop':
      return { arrowTop: offset, arrowLeft: 0 };
    case 'topLeft':
    case 'bottomLeft':
      return { arrowTop: 0, arrowLeft: offset };
    case 'topRight':
    case 'bottomRight':
      return { arrowTop: 0, arrowLeft: -offset || 0 };
    default:
      return { arrowTop: 0, arrowLeft: 0 };
  }
}

/**
 * Whether the overlay would leave the window. Always false without a placement, and for overlays above the underlay,
 * below it with aligned left edges, or at a custom position.
 */
function isOutsideWindow(placement: Placement | undefined, options: DomCalculationOptions): boolean {
  const { underlayRect, overlayRect, distance } = options;
  switch (withoutCorner(placement)) {
    case 'right':
    case 'rightTop':
      return underlayRect.right + distance + overlayRect.width + windowPadding > getPageWidth();
    case 'left':
    case 'leftTop':
      return underlayRect.left - distance - overlayRect.width - windowPadding < 0;
    case 'bottom':
    case 'bottomRight':
      return underlayRect.bottom + distance + overlayRect.height + windowPadding > window.innerHeight;
    default:
      return false;
  }
}

const isBelow = (placement: Placement | undefined) => placement?.startsWith('bottom') ?? false;
const isAbove = (placement: Placement | undefined) => placement?.startsWith('top') ?? false;

/** Whether there is more room above the underlay than below it. Its own height counts on both sides. */
const hasMoreRoomAbove = ({ top, bottom }: Rect) => Math.abs(bottom) > Math.abs(top - window.innerHeight);

/**
 * Returns the positions of the overlay and its arrow. The reserve placement is used without checking that the overlay
 * fits there. Only a switch from below to above the underlay requires that there is more room above.
 */
export function adjust(
  placement: Placement | undefined,
  options: DomCalculationOptions,
  adjustOptions: AdjustOptions = {},
): AdjustResult {
  const { autoOverflow, reservePlacement, customXY } = adjustOptions;
  let finalPlacement = placement;

  if (reservePlacement && isOutsideWindow(placement, options)) {
    const isFlippedUp = isBelow(placement) && isAbove(reservePlacement);
    if (!isFlippedUp || hasMoreRoomAbove(options.underlayRect)) finalPlacement = reservePlacement;
    if (isFlippedUp && autoOverflow && finalPlacement !== placement) {
      return { top: 0, left: 0, arrowTop: 0, arrowLeft: 0, placement: finalPlacement, needRecalcRect: true };
    }
  }

  return {
    top: adjustY(finalPlacement, options, adjustOptions),
    left: adjustX(finalPlacement, options, customXY),
    ...adjustArrow(finalPlacement, options.arrowOverlayOffset),
    placement: finalPlacement,
  };
}

function getAvailableHeight(
  placement: Placement | undefined,
  { underlayRect, distance }: Pick<DomCalculationOptions, 'underlayRect' | 'distance'>,
): number {
  const end = window.innerHeight - windowPadding;
  if (!placement || placement === 'left' || placement === 'right') return end - windowPadding;
  if (isAbove(placement)) return underlayRect.top - windowPadding - distance;
  if (isBelow(placement) || placement === 'customXY') return end - underlayRect.bottom - distance;
  return end - underlayRect.top;
}

/**
 * Returns the maximum height at which the overlay stays in the window. If that is not more than `minHeight`, returns
 * `minHeight` less the window padding, and the overlay may leave the window. The result can be negative if the underlay
 * is outside the window.
 */
export function adjustMaxHeight(
  placement: Placement | undefined,
  options: Pick<DomCalculationOptions, 'underlayRect' | 'distance'>,
  minHeight = 0,
): number {
  const room = getAvailableHeight(placement, options);
  return minHeight && room <= minHeight ? minHeight - windowPadding : room;
}

/** Returns the maximum width at which an overlay at this position stays in the window. */
export function getMaxWidth(
  { placement, left }: Pick<AdjustResult, 'placement' | 'left'>,
  { overlayRect }: Pick<DomCalculationOptions, 'overlayRect'>,
): number {
  const start = overlayRect.left + left;
  const widthGrowingLeft = start + overlayRect.width - windowPadding;
  const widthGrowingRight = getPageWidth() - windowPadding - start;
  switch (withoutCorner(placement)) {
    case 'left':
    case 'leftTop':
    case 'topRight':
    case 'bottomRight':
      return widthGrowingLeft;
    case 'right':
    case 'rightTop':
    case 'topLeft':
    case 'bottomLeft':
    case 'customXY':
      return widthGrowingRight;
    default:
      // A centred overlay grows to both sides, so the nearer edge limits it.
      return 2 * Math.min(widthGrowingLeft, widthGrowingRight) - overlayRect.width;
  }
}
