import type { IconTree } from '../Icon/iconTree';

/** The tip of an overlay's arrow, drawn with one path for each outline. */
export const tip = (width: number, height: number, ...outlines: string[]): IconTree => ({
  name: 'svg',
  attrs: {
    width: `${width}`,
    height: `${height}`,
    viewBox: `0 0 ${width} ${height}`,
    xmlns: 'http://www.w3.org/2000/svg',
  },
  childs: outlines.map((d) => ({ name: 'path', attrs: { d } })),
});
