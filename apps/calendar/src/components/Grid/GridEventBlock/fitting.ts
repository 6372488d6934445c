/** By how much the title and the time row, without the gap between them, may exceed the block's inner height. In px. */
const TIME_ROW_OVERLAP = 2;
const CAMERA_ICON_SPACE = 16 + 2;
/** The minimum width of half a time row, in px. */
const MIN_TIME_WIDTH = 24;
/** The minimum width of a block with half a time row, including the padding. In px. */
const MIN_BLOCK_WIDTH = 40;

/** Whether a block can fit a time row. `part` is its share of the column, which is at most as wide as the window. */
export const canShowTime = (part: number, windowWidth: number): boolean =>
  part * windowWidth >= MIN_BLOCK_WIDTH;

/** Returns 1 if the line height isn't a number, as for "normal". */
export const getTitleLineCount = (innerHeight: number, lineHeight: number): number =>
  Math.floor(innerHeight / lineHeight) || 1;

interface ContentSizes {
  lineHeight: number;
  innerWidth: number;
  innerHeight: number;
  titleHeight: number;
  /** Includes hidden times, so that hiding them doesn't change it. */
  timeWidth: number;
}

type BottomPart = 'from' | 'to' | 'call';

/** Returns the parts that fit below the title, or null if there is no room for the row. */
export function getShownParts(sizes: ContentSizes): BottomPart[] | null {
  const { lineHeight, innerWidth, innerHeight, titleHeight, timeWidth } = sizes;
  const hasRow = titleHeight + lineHeight - TIME_ROW_OVERLAP <= innerHeight;
  if (!hasRow || innerWidth < MIN_TIME_WIDTH) return null;
  const parts: BottomPart[] = [];
  if (timeWidth <= innerWidth) parts.push('from');
  if (timeWidth / 2 <= innerWidth) parts.push('to');
  if (timeWidth + CAMERA_ICON_SPACE <= innerWidth) parts.push('call');
  return parts;
}
