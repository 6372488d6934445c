/** A box in the window, as elements report theirs. */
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

/** Where an edge goes that must not leave the area. */
export const restrictTop = (element: number, area: number): number => Math.max(element, area);
export const restrictBottom = (element: number, area: number): number => Math.min(element, area);
export const restrictLeft = restrictTop;
export const restrictRight = restrictBottom;

/**
 * A side of a box, between the edges that its area allows. Cut at one end it slides back in, at both it becomes shorter.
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

/** The box moved, and if need be cut, so that it lies in the area. */
export const restrictRect = (element: PixelRect, area: PixelRect): PixelRect =>
  restrictVertical(restrictHorizontal(element, area), area);

/** The box so many times as large, around the same middle. Its edges move by whole pixels. */
export function expandRect(rect: PixelRect, ratio: number): PixelRect {
  const width = rect.width * ratio;
  const height = rect.height * ratio;
  const dw = Math.ceil((width - rect.width) / 2);
  const dh = Math.ceil((height - rect.height) / 2);
  const [left, top] = [rect.left - dw, rect.top - dh];
  return { left, right: rect.right + dw, top, bottom: rect.bottom + dh, x: left, y: top, width, height };
}
