import type { IconTree } from '@quillon/korble/components/Icon/iconTree';

/** A calendar icon that is filled with a calendar's colour. The page inside keeps the background colour. */
const mark: IconTree = {
  name: 'svg',
  attrs: { width: '16', height: '16', viewBox: '0 0 16 16', xmlns: 'http://www.w3.org/2000/svg' },
  childs: [
    {
      name: 'path',
      attrs: {
        d: 'M4 0a.75.75 0 0 1 .75.75V1h6.5V.75a.75.75 0 0 1 1.5 0V1H13a3 3 0 0 1 3 3v9a3 3 0 0 1-3 3H3a3 3 0 0 1-3-3V4a3 3 0 0 1 3-3h.25V.75A.75.75 0 0 1 4 0z',
      },
    },
    {
      name: 'path',
      attrs: {
        fill: 'var(--orvelui--color_background_content)',
        d: 'M2 6h12v7a1 1 0 0 1-1 1H3a1 1 0 0 1-1-1z',
      },
    },
    {
      name: 'path',
      attrs: { d: 'M4.5 8h2a.5.5 0 0 1 .5.5v2a.5.5 0 0 1-.5.5h-2a.5.5 0 0 1-.5-.5v-2a.5.5 0 0 1 .5-.5z' },
    },
  ],
};

export default mark;
