/*
 * Checks the overlay geometry as pure arithmetic: rects go in as plain objects, and offsets, the
 * final placement or a height limit come out. The code under test reads the window's size from
 * globals at call time, so each test stubs them before calling it. Tables cover positions, the
 * switch to a reserve placement, centring in a low window, custom offsets and height limits.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { adjust, adjustMaxHeight, type DomCalculationOptions, type Rect } from './adjustPositionUtils';
import type { Placement } from './placement';

const rect = (left: number, top: number, width: number, height: number): Rect => ({
  left,
  top,
  width,
  height,
  right: left + width,
  bottom: top + height,
});

/** An overlay of the given size with its origin at the underlay's corner. */
const measure = (underlayRect: Rect, width: number, height: number, distance = 8): DomCalculationOptions => ({
  underlayRect,
  overlayRect: rect(underlayRect.left, underlayRect.top, width, height),
  distance,
  overlayOffset: 0,
  arrowOverlayOffset: 0,
});

/**
 * Stubs just what the calculations read: the height comes from `window.innerHeight`, but the width
 * from the root element's `clientWidth`.
 */
const setWindow = (width: number, innerHeight: number) => {
  vi.stubGlobal('window', { innerHeight });
  vi.stubGlobal('document', { documentElement: { clientWidth: width } });
};

afterEach(() => vi.unstubAllGlobals());

// For "top", left is 500 + 100 / 2 - 200 / 2 = 450 and top is 400 - 12 - 60 = 328. "topLeft"
// starts at 500 - 20 = 480; "topRight" ends 20 px beyond the right edge: 600 - 200 + 20 = 420.
it.each<[Placement | undefined, { left: number; top: number; arrowLeft?: number; arrowTop?: number }]>([
  ['top', { left: 450, top: 328 }],
  ['right', { left: 612, top: 390 }],
  ['bottom', { left: 450, top: 452 }],
  ['left', { left: 288, top: 390 }],
  ['topLeft', { left: 480, top: 328, arrowLeft: 5 }],
  ['topRight', { left: 420, top: 328, arrowLeft: -5 }],
  ['bottomLeftCorner', { left: 480, top: 452, arrowLeft: 5 }],
  ['bottomRightCorner', { left: 420, top: 452, arrowLeft: -5 }],
  ['leftTop', { left: 288, top: 380, arrowTop: 5 }],
  ['rightTopCorner', { left: 612, top: 380, arrowTop: 5 }],
  [undefined, { left: 450, top: 452 }],
])('puts an overlay of 200 × 60 at its place beside the underlay: %s', (placement, expected) => {
  setWindow(1024, 768);
  const options = {
    underlayRect: rect(500, 400, 100, 40),
    overlayRect: rect(0, 0, 200, 60),
    distance: 12,
    overlayOffset: 20,
    arrowOverlayOffset: 5,
  };
  // The spread comes after the zeros, so a row names an arrow offset only where it isn't 0.
  expect(adjust(placement, options)).toEqual({ arrowLeft: 0, arrowTop: 0, ...expected, placement });
});

/**
 * Needs 950 + 12 + 240 + 8 = 1210 px to the right, more than the page width of 1024.
 */
const nearRightEdge = measure(rect(800, 100, 150, 40), 240, 60, 12);
/**
 * Needs 540 + 8 + 300 + 8 = 856 px below in a window of 700, while above there is more room: 540
 * against 200.
 */
const low = measure(rect(100, 500, 150, 40), 200, 300);

// The limit itself still fits: 804 + 12 + 200 + 8 is exactly 1024. In the row with less room
// above, 290 is compared with 450, so the overlay stays below although it overflows.
it.each<[string, Placement, Placement, DomCalculationOptions, Placement]>([
  ['no room at the right', 'right', 'bottom', nearRightEdge, 'bottom'],
  ['just enough room at the right', 'right', 'bottom', measure(rect(0, 0, 804, 40), 200, 60, 12), 'right'],
  ['no room at the left', 'left', 'bottom', measure(rect(100, 0, 50, 40), 200, 60, 12), 'bottom'],
  ['just enough room at the left', 'left', 'bottom', measure(rect(230, 0, 50, 40), 200, 60, 12), 'left'],
  ['no room below, more above', 'bottom', 'top', low, 'top'],
  ['no room below, less above', 'bottom', 'topLeft', measure(rect(0, 250, 50, 40), 9, 500), 'bottom'],
  ['no room below, reserve at the side', 'bottom', 'left', measure(rect(0, 250, 50, 40), 9, 500), 'left'],
  ['no room below, right edges aligned', 'bottomRightCorner', 'topRight', low, 'topRight'],
  ['bottomLeft never switches', 'bottomLeft', 'top', low, 'bottomLeft'],
  ['topLeft never switches', 'topLeft', 'bottom', measure(rect(0, 0, 50, 40), 9, 500), 'topLeft'],
  ['customXY never switches', 'customXY', 'top', low, 'customXY'],
])('switches to the reserve placement, or not: %s', (_, placement, reservePlacement, options, final) => {
  setWindow(1024, 700);
  expect(adjust(placement, options, { reservePlacement }).placement).toBe(final);
});

// A limited height depends on the side, so the first call returns only the new placement. The
// second call starts from "top", which never counts as outside the window, and so ends the cycle
// with real offsets: 500 - 8 - 300 - 500 = -308.
it('asks to be called again when the reserve placement changes the maximum height', () => {
  setWindow(1024, 700);
  const options = { autoOverflow: true, reservePlacement: 'top' } as const;
  expect(adjust('bottom', low, options)).toMatchObject({ placement: 'top', needRecalcRect: true });
  expect(adjust('top', low, options)).toEqual({
    placement: 'top',
    top: -308,
    left: -25,
    arrowTop: 0,
    arrowLeft: 0,
  });
});

// Height 120 fits around the underlay's centre at 70, as 60 is not more than 70. Height 400
// doesn't: it goes to the padding at the top (8 - 50 = -42) or, for the low underlay, at the
// bottom (800 - 400 - 8 - 700 = -308).
it.each([
  [50, 120, -40],
  [50, 400, -42],
  [700, 400, -308],
])('keeps a high overlay beside the underlay in the window: top %i, height %i', (top, height, offset) => {
  setWindow(1024, 800);
  const options = measure(rect(0, top, 50, 40), 9, height);
  expect(adjust('right', options, { autoOverflow: true }).top).toBe(offset);
});

// An offset of 0 falls back to the computed one: left 0 - 20 = -20, top 50 + 8 - 10 = 48.
// `useReLUForX` then raises a negative left to 0, whether it was computed or given.
it.each([
  [{ x: 30, y: 7 }, 30, 7],
  [{ x: 0, y: 0 }, -20, 48],
  [{ x: 0, useReLUForX: true }, 0, 48],
  [{ x: -15, useReLUForX: true }, 0, 48],
  [{ x: 30, useReLUForX: true }, 30, 48],
])('uses the offsets of `customXY`: %o', (customXY, left, top) => {
  setWindow(1024, 768);
  const options = { ...measure(rect(10, 10, 50, 40), 100, 100), overlayOffset: 20 };
  expect(adjust('customXY', options, { customXY })).toMatchObject({ left, top });
});

// Below the underlay 700 - 8 - 600 - 8 = 84 px remain. A minimum of 80 is exceeded and has no
// effect; a minimum of 84 is not, so the result is 84 - 8 = 76.
it.each<[Placement | undefined, number | undefined, number]>([
  ['bottom', undefined, 84],
  ['bottomLeft', 80, 84],
  ['bottomRightCorner', 84, 76],
  ['customXY', 120, 112],
  ['top', undefined, 544],
  ['topRightCorner', undefined, 544],
  ['leftTop', undefined, 132],
  ['right', undefined, 684],
  [undefined, undefined, 684],
])('limits the height: %s, at least %s', (placement, minHeight, height) => {
  setWindow(1024, 700);
  const options = { underlayRect: rect(0, 560, 50, 40), distance: 8 };
  expect(adjustMaxHeight(placement, options, minHeight)).toBe(height);
});
