import type Fraction from 'fraction.js';
import type { Column } from './cell';
import type { Inset } from './inset';

const getMinimum = (column: Column<unknown>, side: 'top' | 'width'): Fraction =>
  column.map(({ inset }) => inset[side]).reduce((least, value) => (value.lt(least) ? value : least));

/** The box around a column's cells, as wide as the narrowest of them. */
export function makeColumnInset(column: Column<unknown>): Inset {
  const { left } = column[0]!.inset;
  const { bottom } = column.at(-1)!.inset;
  const top = getMinimum(column, 'top');
  const width = getMinimum(column, 'width');
  return { top, height: bottom.sub(top), bottom, left, width, right: left.add(width) };
}
