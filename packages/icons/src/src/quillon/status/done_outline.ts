// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a check mark inside a thin ring; each is a path of its own.
 */
export default outlines(16, [
  { d: 'M8 15A7 7 0 1 1 8 1a7 7 0 0 1 0 14m0 1A8 8 0 1 0 8 0a8 8 0 0 0 0 16' },
  {
    d: 'm10.97 4.97-.02.022-3.473 4.425-2.093-2.094a.75.75 0 0 0-1.06 1.06L6.97 11.03a.75.75 0 0 0 1.079-.02l3.992-4.99a.75.75 0 0 0-1.071-1.05',
  },
]);
