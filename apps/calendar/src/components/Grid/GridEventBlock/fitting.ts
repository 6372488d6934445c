/** The time row takes a line less so much: it may reach into the spacing below it. */
const TIME_ROW_OVERLAP = 2;
const CAMERA_ICON_SPACE = 16 + 2;
/** Half a time row is never narrower. */
const LEAST_TIME_WIDTH = 24;
/** No block that is narrower, spacing included, has room for half a time row. */
const LEAST_BLOCK_WIDTH = 40;

/** Whether a block can have a time row at all; `part` is its share of a column that is no wider than the window. */
export const canShowTime = (part: number, windowWidth: number): boolean =>
  part * windowWidth >= LEAST_BLOCK_WIDTH;

/** A line height like "normal" is no number: one line then. */
export const getTitleLineCount = (innerHeight: number, lineHeight: number): number =>
  Math.floor(innerHeight / lineHeight) || 1;

interface ContentSizes {
  lineHeight: number;
  innerWidth: number;
  innerHeight: number;
  titleHeight: number;
  /** Hidden parts of the row keep their place, so that hiding them does not change it. */
  timeWidth: number;
}

type BottomPart = 'from' | 'to' | 'call';

/** What has room below the title; null when nothing can have. */
export function getShownParts(sizes: ContentSizes): BottomPart[] | null {
  const { lineHeight, innerWidth, innerHeight, titleHeight, timeWidth } = sizes;
  const hasRow = titleHeight + lineHeight - TIME_ROW_OVERLAP <= innerHeight;
  if (!hasRow || innerWidth < LEAST_TIME_WIDTH) return null;
  const parts: BottomPart[] = [];
  if (timeWidth <= innerWidth) parts.push('from');
  if (timeWidth / 2 <= innerWidth) parts.push('to');
  if (timeWidth + CAMERA_ICON_SPACE <= innerWidth) parts.push('call');
  return parts;
}
