/** In px, as in the style sheet. */
const LIST_ITEM_MARGIN = 1;
/** Subtracted from the list's height: its bottom padding of 16px, and 4px more. */
const LIST_PADDING_BOTTOM = 20;
const HEAD_PADDING = 20;
const HEAD_PADDING_WEB = 8;

interface ListPosition {
  /** How many items of the list can still be seen below the head. */
  visibleItems: number;
  /** The list has begun to slide under the head. */
  isSliding: boolean;
  /** The whole list is under the head. */
  isHidden: boolean;
}

type Box = Pick<DOMRect, 'top' | 'bottom'>;

/**
 * An item counts as visible until about a third of it is covered. The items grow with the text, so their height is
 * derived from that of the fixed head, which contains one item. The space above the list in the strip is as tall as the
 * head.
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
