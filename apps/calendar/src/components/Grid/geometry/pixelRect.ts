/** A box in the viewport, like the result of `getBoundingClientRect`. */
export type PixelRect = Readonly<
  Pick<DOMRect, 'top' | 'bottom' | 'left' | 'right' | 'width' | 'height' | 'x' | 'y'>
>;

export function toPixelRect(element: Element): PixelRect {
  const { top, bottom, left, right, width, height, x, y } = element.getBoundingClientRect();
  return { top, bottom, left, right, width, height, x, y };
}

export const moveRect = (rect: PixelRect, dx: number, dy: number): PixelRect => ({
  ...rect,
  left: rect.left + dx,
  right: rect.right + dx,
  x: rect.x + dx,
  top: rect.top + dy,
  bottom: rect.bottom + dy,
  y: rect.y + dy,
});

/** Returns the position of an edge that must not leave the area. */
export const restrictTop = (element: number, area: number): number => Math.max(element, area);
export const restrictBottom = (element: number, area: number): number => Math.min(element, area);
export const restrictLeft = restrictTop;
export const restrictRight = restrictBottom;

/**
 * Fits one dimension of a box into its area. `from` and `to` are the box's ends, restricted to the area. A box that
 * exceeds one end is moved, and one that exceeds both is shortened.
 */
function restrictSide(start: number, end: number, size: number, from: number, to: number) {
  const isStartCut = from !== start;
  const isEndCut = to !== end;
  const newSize = isStartCut && isEndCut ? to - from : size;
  return {
    start: isEndCut ? to - newSize : from,
    end: isStartCut ? from + newSize : to,
    size: newSize,
  };
}

export function restrictHorizontal(element: PixelRect, area: PixelRect): PixelRect {
  const from = restrictLeft(element.left, area.left);
  const to = restrictRight(element.right, area.right);
  const {
    start: left,
    end: right,
    size: width,
  } = restrictSide(element.left, element.right, element.width, from, to);
  return { ...element, left, right, width };
}

export function restrictVertical(element: PixelRect, area: PixelRect): PixelRect {
  const from = restrictTop(element.top, area.top);
  const to = restrictBottom(element.bottom, area.bottom);
  const {
    start: top,
    end: bottom,
    size: height,
  } = restrictSide(element.top, element.bottom, element.height, from, to);
  return { ...element, top, bottom, height };
}

/** Moves a box into the area, and shortens it if it is too large. */
export const restrictRect = (element: PixelRect, area: PixelRect): PixelRect =>
  restrictVertical(restrictHorizontal(element, area), area);

/** Scales a box around its centre. The edges move by whole pixels. */
export function expandRect(rect: PixelRect, ratio: number): PixelRect {
  const width = rect.width * ratio;
  const height = rect.height * ratio;
  const dw = Math.ceil((width - rect.width) / 2);
  const dh = Math.ceil((height - rect.height) / 2);
  const [left, top] = [rect.left - dw, rect.top - dh];
  return { left, right: rect.right + dw, top, bottom: rect.bottom + dh, x: left, y: top, width, height };
}
