import { type Placement, withoutCorner } from './placement';

/** Kept free between an overlay and the window's edges, in px. */
export const windowPadding = 8;

export type Rect = Readonly<Record<'left' | 'top' | 'right' | 'bottom' | 'width' | 'height', number>>;

/** Offsets from the overlay's origin in px. An offset of 0 counts as not given. */
export interface CustomXY {
  x?: number;
  y?: number;
  /** Keeps the overlay from going left of its origin. */
  useReLUForX?: boolean;
}

export interface Distances {
  /** Gap between underlay and overlay. */
  distance: number;
  /** How far an aligned overlay begins before the underlay's edge. */
  overlayOffset: number;
  /** How far the arrow of an aligned overlay stands from the overlay's corner. */
  arrowOverlayOffset: number;
}

/** Measured in the window, the overlay at its origin: the place it takes with offsets of 0. */
export interface DomCalculationOptions extends Distances {
  underlayRect: Rect;
  overlayRect: Rect;
}

interface AdjustOptions {
  /** The overlay's height is limited to the window. */
  autoOverflow?: boolean;
  /** Taken where the wanted placement does not fit. */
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
  /** The overlay may have another height at this placement: limit it, measure it and ask again. */
  needRecalcRect?: true;
}

/** One axis of the measurements: overlay and underlay with start, length and end. */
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

/** Without the scroll bar, and unlike the window's width it does not grow with what sticks out of the page. */
const getPageWidth = () => document.documentElement.clientWidth;

const reLU = (x: number) => Math.max(x, 0);

/** Before the underlay. */
const startPosition = (axis: AxisOptions) => axis.uStart - axis.distance - axis.oLength - axis.oStart;

/** After the underlay. */
const endPosition = (axis: AxisOptions) => axis.uEnd + axis.distance - axis.oStart;

/** Both begin at the same line. */
const startAligned = (axis: AxisOptions) => axis.uStart - axis.oStart;

/** Both end at the same line. */
const endAligned = (axis: AxisOptions) => axis.uEnd - axis.oLength - axis.oStart;

const centerPosition = (axis: AxisOptions) =>
  Math.round(axis.uStart + axis.uLength / 2 - axis.oLength / 2 - axis.oStart);

/** Centred on the underlay, or at the window's edge where half the overlay has no room beside the centre. */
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
 * Whether the overlay would leave the window. Only some placements are ever given up: an overlay above its underlay
 * or below it from the left edge on stays, whatever the room.
 */
function isMisfit(placement: Placement | undefined, options: DomCalculationOptions): boolean {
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

/** More room above the underlay than below it; its own height counts on both sides. */
const isRoomAbove = ({ top, bottom }: Rect) => Math.abs(bottom) > Math.abs(top - window.innerHeight);

/** Where the overlay and its arrow go. A reserve placement is taken without looking whether it fits any better. */
export function adjust(
  placement: Placement | undefined,
  options: DomCalculationOptions,
  adjustOptions: AdjustOptions = {},
): AdjustResult {
  const { autoOverflow, reservePlacement, customXY } = adjustOptions;
  let finalPlacement = placement;

  if (reservePlacement && isMisfit(placement, options)) {
    const isTurnedUp = isBelow(placement) && isAbove(reservePlacement);
    if (!isTurnedUp || isRoomAbove(options.underlayRect)) finalPlacement = reservePlacement;
    if (isTurnedUp && autoOverflow && finalPlacement !== placement) {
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

function getRoom(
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
 * The height at which an overlay still ends before the window does. Where that is no more than `minHeight`, the
 * overlay gets `minHeight` less the window's padding and may leave the window. Negative when the underlay itself
 * lies outside.
 */
export function adjustMaxHeight(
  placement: Placement | undefined,
  options: Pick<DomCalculationOptions, 'underlayRect' | 'distance'>,
  minHeight = 0,
): number {
  const room = getRoom(placement, options);
  return minHeight && room <= minHeight ? minHeight - windowPadding : room;
}

/** The width up to which an overlay at this place stays in the window. */
export function getMaxWidth(
  { placement, left }: Pick<AdjustResult, 'placement' | 'left'>,
  { overlayRect }: Pick<DomCalculationOptions, 'overlayRect'>,
): number {
  const start = overlayRect.left + left;
  const beforeEnd = start + overlayRect.width - windowPadding;
  const afterStart = getPageWidth() - windowPadding - start;
  switch (withoutCorner(placement)) {
    case 'left':
    case 'leftTop':
    case 'topRight':
    case 'bottomRight':
      return beforeEnd;
    case 'right':
    case 'rightTop':
    case 'topLeft':
    case 'bottomLeft':
    case 'customXY':
      return afterStart;
    default:
      // Growing to both sides, it reaches the nearer edge first.
      return 2 * Math.min(beforeEnd, afterStart) - overlayRect.width;
  }
}
