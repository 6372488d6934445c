interface TabsGeometry {
  itemWidths: readonly number[];
  /** What of the row is in view. */
  scrollLeft: number;
  clientWidth: number;
}

/** Where to scroll so that a tab stands in the middle; undefined while it and both its neighbours are in view. */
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
