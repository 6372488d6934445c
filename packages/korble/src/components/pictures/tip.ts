import type { IconTree } from '../Icon/iconTree';

/** Returns the picture of an overlay's arrow with this outline. */
export const tip = (width: number, height: number, outline: string): IconTree => ({
  name: 'svg',
  attrs: {
    width: `${width}`,
    height: `${height}`,
    viewBox: `0 0 ${width} ${height}`,
    xmlns: 'http://www.w3.org/2000/svg',
  },
  childs: [{ name: 'path', attrs: { d: outline } }],
});
