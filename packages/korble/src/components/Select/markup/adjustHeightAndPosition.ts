/** Minimum distance between the list and the window's edges. In px, like all values below. */
const WINDOW_PADDING = 10;
/** A side with this much space is good enough for a list of any height. */
const OPTIMAL_SPACE = 280;
/** The gap between a control and the list above it. */
const GAP_BELOW = 3;

interface ListMeasures {
  /** The list's position in the window before it is placed. */
  top: number;
  height: number;
  windowHeight: number;
  controlHeight: number;
  maxHeight?: number;
  minHeight?: number;
  forceTop?: boolean;
  forceBottom?: boolean;
}

/** `top` is relative to the control. A list above the control gets a fixed height, one below it only a maximum. */
type ListPosition = { top: number; height: number } | { top: number; maxHeight: number };

/** Returns whether a select's menu opens below or above the control, and how high it may be there. */
export function adjustHeightAndPosition(measures: ListMeasures): ListPosition {
  const { top, height, controlHeight, maxHeight, minHeight = 0, forceTop, forceBottom } = measures;
  const preferredHeight = maxHeight ? Math.min(height, maxHeight) : height;
  const spaceAbove = top - WINDOW_PADDING - controlHeight;
  const spaceBelow = measures.windowHeight - top - WINDOW_PADDING;
  const isEnough = (space: number) => space >= Math.min(OPTIMAL_SPACE, preferredHeight);

  if (forceTop || (!forceBottom && !isEnough(spaceBelow) && isEnough(spaceAbove))) {
    const reach = Math.min(spaceAbove, preferredHeight + GAP_BELOW);
    return { top: -reach, height: reach - GAP_BELOW };
  }
  return { top: controlHeight, maxHeight: Math.max(maxHeight || spaceBelow, minHeight) };
}
