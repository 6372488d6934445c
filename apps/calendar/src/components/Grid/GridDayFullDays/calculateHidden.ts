import { headHeight, headHeightWeb, itemHeight, listPaddingBottom, oneLineTitleEventHeight } from './sizes';

interface ListPosition {
  /** How many items of the list can still be seen below the head. */
  visibleItems: number;
  /** The list has begun to slide under the head. */
  isSliding: boolean;
  /** The whole list lies under the head. */
  isHidden: boolean;
}

type Box = Pick<DOMRect, 'top' | 'bottom'>;

/** An item counts as visible while more than half of it is. */
export function calculateHidden(list: Box, headTop: number, isTouch: boolean): ListPosition {
  const headBottom = headTop + (isTouch ? headHeight : headHeightWeb);
  const visibleHeight = list.bottom - listPaddingBottom - headBottom;
  return {
    visibleItems:
      visibleHeight < 0 ? 0 : Math.floor((visibleHeight + oneLineTitleEventHeight / 2) / itemHeight),
    isSliding: list.top < headBottom,
    isHidden: visibleHeight < 0,
  };
}
