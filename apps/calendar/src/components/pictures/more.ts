import { outlines } from '@tessaly/icons/outlines';

/** The icon of the button that lists other ways to create a call. */
export default outlines(16, [
  {
    d: 'M3 6.5a1.5 1.5 0 1 1 0 3 1.5 1.5 0 0 1 0-3zm5 0a1.5 1.5 0 1 1 0 3 1.5 1.5 0 0 1 0-3zm5 0a1.5 1.5 0 1 1 0 3 1.5 1.5 0 0 1 0-3z',
  },
]);
