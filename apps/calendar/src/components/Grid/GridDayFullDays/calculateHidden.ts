/** Pixels. The style sheets repeat them. */
const LIST_ITEM_MARGIN = 1;
/** Left below the list when it is measured. */
const LIST_PADDING_BOTTOM = 20;
const HEAD_PADDING = 20;
const HEAD_PADDING_WEB = 8;

interface ListPosition {
  /** How many items of the list can still be seen below the head. */
  visibleItems: number;
  /** The list has begun to slide under the head. */
  isSliding: boolean;
  /** The whole list lies under the head. */
  isHidden: boolean;
}

type Box = Pick<DOMRect, 'top' | 'bottom'>;

/**
 * An item counts as visible while more than half of it is. The strip scrolls with the list in it and leaves as much room
 * above it as the fixed head takes, an item's height with it: that grows with the text.
 */
export function calculateHidden(strip: Box, list: Box, headTop: number, isTouch: boolean): ListPosition {
  const headHeight = list.top - strip.top;
  const headBottom = headTop + headHeight;
  const itemHeight = headHeight - (isTouch ? HEAD_PADDING : HEAD_PADDING_WEB);
  const visibleHeight = list.bottom - LIST_PADDING_BOTTOM - headBottom;
  const isHidden = visibleHeight < 0;
  return {
    visibleItems: isHidden
      ? 0
      : Math.floor((visibleHeight + (itemHeight - LIST_ITEM_MARGIN) / 2) / itemHeight),
    isSliding: list.top < headBottom,
    isHidden,
  };
}
