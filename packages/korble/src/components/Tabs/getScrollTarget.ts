interface TabsGeometry {
  itemWidths: readonly number[];
  /** Start of the visible part of the row. */
  scrollLeft: number;
  clientWidth: number;
}

/** Returns the scroll position that centres a tab; undefined if the tab and both its neighbours are visible. */
export function getScrollTarget(
  index: number,
  { itemWidths, scrollLeft, clientWidth }: TabsGeometry,
): number | undefined {
  const getWidth = (i: number) => itemWidths[i] ?? 0;
  const width = getWidth(index);
  const left = itemWidths.slice(0, index).reduce((sum, itemWidth) => sum + itemWidth, 0);
  const isInView =
    left - getWidth(index - 1) >= scrollLeft &&
    left + width + getWidth(index + 1) <= scrollLeft + clientWidth;
  return isInView ? undefined : left + width / 2 - clientWidth / 2;
}
