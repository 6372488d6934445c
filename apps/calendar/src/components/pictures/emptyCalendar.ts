import { makeCalendarLeaf, shape } from './calendarLeaf';

const day = (column: number, row: number) =>
  `M${62.5 + 20 * column} ${91 + 19 * row}a5 5 0 1 1 0 10 5 5 0 0 1 0-10z`;

/** A calendar without a single event, for lists that have nothing to show. */
export default makeCalendarLeaf(
  'icon_accent',
  shape(
    'icon_secondary',
    [0, 1, 2].flatMap((row) => [0, 1, 2, 3].map((column) => day(column, row))).join(''),
  ),
  shape(
    'icon_accent',
    'M160 22c1.5 7 4 9.5 11 11-7 1.5-9.5 4-11 11-1.5-7-4-9.5-11-11 7-1.5 9.5-4 11-11zM22 118c1 5 3 7 8 8-5 1-7 3-8 8-1-5-3-7-8-8 5-1 7-3 8-8z',
  ),
);
