import type { IconTree } from '@quillon/korble/components/Icon/iconTree';

const shape = (color: string, d: string): IconTree => ({
  name: 'path',
  attrs: { fill: `var(--orvelui--color_${color})`, d },
});

const day = (column: number, row: number) =>
  `M${62.5 + 20 * column} ${91 + 19 * row}a5 5 0 1 1 0 10 5 5 0 0 1 0-10z`;

/** A calendar without a single event, for lists that have nothing to show. */
const emptyCalendar: IconTree = {
  name: 'svg',
  attrs: {
    width: '185',
    height: '187',
    viewBox: '0 0 185 187',
    xmlns: 'http://www.w3.org/2000/svg',
    fill: 'none',
  },
  childs: [
    shape('background_secondary', 'M93 10a83 83 0 1 1 0 166 83 83 0 0 1 0-166z'),
    shape(
      'background_content',
      'M50 44h85a14 14 0 0 1 14 14v84a14 14 0 0 1-14 14H50a14 14 0 0 1-14-14V58a14 14 0 0 1 14-14z',
    ),
    shape('icon_accent', 'M50 44h85a14 14 0 0 1 14 14v18H36V58a14 14 0 0 1 14-14z'),
    shape(
      'icon_secondary',
      'M62 33a5 5 0 0 1 5 5v14a5 5 0 0 1-10 0V38a5 5 0 0 1 5-5zM123 33a5 5 0 0 1 5 5v14a5 5 0 0 1-10 0V38a5 5 0 0 1 5-5z',
    ),
    shape(
      'icon_secondary',
      [0, 1, 2].flatMap((row) => [0, 1, 2, 3].map((column) => day(column, row))).join(''),
    ),
    shape(
      'icon_accent',
      'M160 22c1.5 7 4 9.5 11 11-7 1.5-9.5 4-11 11-1.5-7-4-9.5-11-11 7-1.5 9.5-4 11-11zM22 118c1 5 3 7 8 8-5 1-7 3-8 8-1-5-3-7-8-8 5-1 7-3 8-8z',
    ),
  ],
};

export default emptyCalendar;
