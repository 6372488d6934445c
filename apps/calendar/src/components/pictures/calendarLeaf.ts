/*
 * Builds icon trees from filled paths whose colours are CSS variables, so that several pictures
 * can share one calendar page. `makeCalendarLeaf` puts the caller's shapes after the background,
 * page, head and rings, because SVG paints later elements over earlier ones.
 */
import type { IconTree } from '@quillon/korble/components/Icon/iconTree';

export const shape = (color: string, d: string): IconTree => ({
  name: 'path',
  attrs: { fill: `var(--orvelui--color_${color})`, d },
});

/** A calendar page on a round background: the base of the pictures for empty lists and missing events. */
export const makeCalendarLeaf = (headColor: string, ...content: IconTree[]): IconTree => ({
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
    shape(headColor, 'M50 44h85a14 14 0 0 1 14 14v18H36V58a14 14 0 0 1 14-14z'),
    shape(
      'icon_secondary',
      'M62 33a5 5 0 0 1 5 5v14a5 5 0 0 1-10 0V38a5 5 0 0 1 5-5zM123 33a5 5 0 0 1 5 5v14a5 5 0 0 1-10 0V38a5 5 0 0 1 5-5z',
    ),
    ...content,
  ],
});
