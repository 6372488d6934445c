import { MILLISEC_IN_DAY } from '@quillon/calendar-api';
import Fraction from 'fraction.js';
import { type Column, defaultCell } from './cell';
import { getDaySpan, makeFullWidthCellInset } from './inset';
import { type Interval, isOverlapping, type Span, toClockTimes, toSpan, toWholeMinuteSpan } from './interval';
import { type Identity, longerFirst, longerFirstByCalendarAndUid } from './orders';
import { setAdjacents } from './setAdjacents';

interface Entry<Data> {
  data: Data;
  span: Span;
}

/** The columns of one run of intervals that are linked by overlaps. */
type Row<Data> = Entry<Data>[][];

/**
 * Whether one of a column's entries overlaps the span. The entries are sorted and don't overlap each other, so only the
 * last one that starts before the span's end has to be checked.
 */
function hasOverlap(column: readonly Entry<unknown>[], span: Span): boolean {
  let start = 0;
  let end = column.length;
  while (start < end) {
    const middle = (start + end) >> 1;
    if (column[middle]!.span.from < span.to) start = middle + 1;
    else end = middle;
  }
  return start > 0 && isOverlapping(column[start - 1]!.span, span);
}

/** How many columns an entry covers: its own, and those to its right that are free, up to the first taken one. */
function columnsCanBeOverlapped(row: Row<unknown>, columnIndex: number, span: Span): number {
  let end = columnIndex + 1;
  while (end < row.length && !hasOverlap(row[end]!, span)) end++;
  return end - columnIndex;
}

/**
 * Sorts the intervals, and adds the times that decide whether they overlap. On a day with a repeated hour, these are
 * clock times, because intervals that are an hour apart may be drawn in the same place.
 */
function sortForLayout<Data extends Interval>(
  intervals: readonly Data[],
  day: Span,
  compare: (a: Data, b: Data) => number,
): { data: Data; times: Interval }[] {
  const sorted = [...intervals].sort(compare);
  if (day.to - day.from <= MILLISEC_IN_DAY) return sorted.map((data) => ({ data, times: data }));
  return sorted
    .map((data) => ({ data, times: toClockTimes(data) }))
    .sort((a, b) => a.times.from.getTime() - b.times.from.getTime());
}

function layOutRow<Data extends Interval>(row: Row<Data>, day: Span, minMinutes: number): Column<Data>[] {
  const edges = Array.from({ length: row.length + 1 }, (_, index) => new Fraction(index, row.length));
  return row.map((column, index) =>
    column.map(({ data, span }) => {
      const columnCount = columnsCanBeOverlapped(row, index, span);
      const inset = makeFullWidthCellInset(data, day, minMinutes);
      const [left, width, right] = [edges[index]!, edges[columnCount]!, edges[index + columnCount]!];
      return defaultCell(data, { ...inset, left, width, right });
    }),
  );
}

/**
 * Lays out the intervals of a day side by side. The columns of the first run of overlapping intervals come first, from
 * left to right, then those of the next run. Intervals shorter than `minMinutes` count as that long. `compare` must put
 * earlier starts first; the rest of the order decides which interval is further left.
 */
export function makeCells<Data extends Interval>(
  intervals: readonly Data[],
  day: Date,
  minMinutes: number,
  compare: (a: Data, b: Data) => number = longerFirst,
): Column<Data>[] {
  const daySpan = getDaySpan(day);
  const columns: Column<Data>[] = [];
  let row: Row<Data> = [];
  /** Where each column of the row ends so far. */
  let columnEnds: number[] = [];
  let rowEnd = Number.NEGATIVE_INFINITY;

  const closeRow = () => {
    if (row.length) columns.push(...layOutRow(row, daySpan, minMinutes));
    row = [];
    columnEnds = [];
  };

  for (const { data, times } of sortForLayout(intervals, daySpan, compare)) {
    const span = toSpan(times, minMinutes);
    if (rowEnd <= span.from) {
      closeRow();
      rowEnd = Number.NEGATIVE_INFINITY;
    }
    // No interval starts before those that are already placed, so only their ends have to be compared.
    let column = 0;
    while (column < row.length && columnEnds[column]! > span.from) column++;
    if (column === row.length) row.push([]);
    row[column]!.push({ data, span });
    columnEnds[column] = span.to;
    rowEnd = Math.max(rowEnd, toWholeMinuteSpan(times, minMinutes).to);
  }
  closeRow();
  setAdjacents(columns);
  return columns;
}

export const makeEventCells = <Data extends Interval & Identity>(
  events: readonly Data[],
  day: Date,
  minMinutes: number,
): Column<Data>[] => makeCells(events, day, minMinutes, longerFirstByCalendarAndUid);

/** Background intervals may overlap each other: each one takes up the whole width. */
export function makeBackgroundCells<Data extends Interval>(
  intervals: readonly Data[],
  day: Date,
): Column<Data>[] {
  const daySpan = getDaySpan(day);
  return intervals.map((data) => [defaultCell(data, makeFullWidthCellInset(data, daySpan))]);
}
