/** Kept free between the list and the window's edges, in px like all that follows. */
const WINDOW_PADDING = 10;
/** A side with this much room is good for a list of any height. */
const OPTIMAL_SPACE = 280;
/** The gap between a control and the list above it. */
const GAP_BELOW = 3;

interface ListMeasures {
  /** The list as it lies before it is placed, in the window. */
  top: number;
  height: number;
  windowHeight: number;
  controlHeight: number;
  maxHeight?: number;
  minHeight?: number;
  forceTop?: boolean;
  forceBottom?: boolean;
}

/** `top` counts from the top of the control. A list above the control gets its height, one below only a limit. */
type ListPosition = { top: number; height: number } | { top: number; maxHeight: number };

/** Where the menu of a select opens, below the control or above it, and how high it may be there. */
export function adjustHeightAndPosition(measures: ListMeasures): ListPosition {
  const { top, height, controlHeight, maxHeight, minHeight = 0, forceTop, forceBottom } = measures;
  const wantedHeight = maxHeight ? Math.min(height, maxHeight) : height;
  const spaceAbove = top - WINDOW_PADDING - controlHeight;
  const spaceBelow = measures.windowHeight - top - WINDOW_PADDING;
  const isGood = (space: number) => space >= Math.min(OPTIMAL_SPACE, wantedHeight);

  if (forceTop || (!forceBottom && !isGood(spaceBelow) && isGood(spaceAbove))) {
    const reach = Math.min(spaceAbove, wantedHeight + GAP_BELOW);
    return { top: -reach, height: reach - GAP_BELOW };
  }
  return { top: controlHeight, maxHeight: Math.max(maxHeight || spaceBelow, minHeight) };
}
