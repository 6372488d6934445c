import type { IconTree } from '../Icon/iconTree';

const SHADES = 120;

/**
 * Quarters of the box, each turned by 2 degrees against the one below it and a little lighter: together they fade
 * the ring from its head to its tail.
 */
const shades = Array.from({ length: SHADES }, (_, index): IconTree => {
  const level = 2 + 17 * Math.floor(index / 8) + 2 * (index % 8);
  const angle = 2 * index - 146;
  return {
    name: 'use',
    attrs: {
      fill: `#${level.toString(16).padStart(2, '0').toUpperCase().repeat(3)}`,
      xlinkHref: '#a',
      ...(angle !== 0 && { transform: `rotate(${angle} 32 32)` }),
    },
  };
});

/** The spinner. It fills its container; its ids are used by no other picture. */
const progress: IconTree = {
  name: 'svg',
  attrs: {
    xmlns: 'http://www.w3.org/2000/svg',
    xmlnsXlink: 'http://www.w3.org/1999/xlink',
    viewBox: '0 0 64 64',
  },
  childs: [
    {
      name: 'defs',
      attrs: {},
      childs: [
        { name: 'path', attrs: { id: 'a', d: 'M0 0h32v32H0z' } },
        {
          name: 'mask',
          attrs: { id: 'progress' },
          childs: [{ name: 'path', attrs: { fill: '#fff', d: 'M0 0h64v64H0z' } }, ...shades],
        },
      ],
    },
    {
      name: 'path',
      attrs: {
        mask: 'url(#progress)',
        d: 'M54.627 54.627A32 32 0 0 1 9.373 9.373A5 5 0 0 1 16.444 16.444A22 22 0 0 0 47.556 47.556A5 5 0 0 1 54.627 54.627zM32 64A32 32 0 0 1 32 0A5 5 0 0 1 32 10A22 22 0 0 0 32 54A5 5 0 0 1 32 64z',
      },
    },
  ],
};

export default progress;
