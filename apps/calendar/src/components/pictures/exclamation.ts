/*
 * Describes the icon as a single path without a fill colour of its own. The `evenodd` rule cuts
 * the mark out of the disc, so the background shows through.
 */
import type { IconTree } from '@quillon/korble/components/Icon/iconTree';

/** The icon before an error or a warning in a form. */
const exclamation: IconTree = {
  name: 'svg',
  attrs: { width: '20', height: '20', viewBox: '0 0 20 20', xmlns: 'http://www.w3.org/2000/svg' },
  childs: [
    {
      name: 'path',
      attrs: {
        d: 'M10 1a9 9 0 1 1 0 18 9 9 0 0 1 0-18zm0 4a1.2 1.2 0 0 0-1.2 1.26l.3 4.9a.9.9 0 0 0 1.8 0l.3-4.9A1.2 1.2 0 0 0 10 5zm0 7.7a1.2 1.2 0 1 0 0 2.4 1.2 1.2 0 0 0 0-2.4z',
        fillRule: 'evenodd',
        clipRule: 'evenodd',
      },
    },
  ],
};

export default exclamation;
