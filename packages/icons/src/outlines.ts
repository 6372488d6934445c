import type { IconTree } from './iconTree';

/** Creates an icon that is 16 px high and whose paths inherit their fill. */
export const outlines = (width: 16 | 20, paths: readonly IconTree['attrs'][]): IconTree => ({
  name: 'svg',
  attrs: {
    width: `${width}`,
    height: '16',
    viewBox: `0 0 ${width} 16`,
    xmlns: 'http://www.w3.org/2000/svg',
  },
  childs: paths.map((attrs) => ({ name: 'path', attrs })),
});
