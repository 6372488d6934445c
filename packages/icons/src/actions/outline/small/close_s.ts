// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a thinner cross, whose ends have a radius of 0.75 units.
 */
export default outlines(16, [
  {
    d: 'M8 6.939L11.72 3.22a0.75 0.75 0 0 1 1.06 1.06L9.061 8 12.78 11.72a0.75 0.75 0 0 1-1.06 1.06L8 9.061 4.28 12.78a0.75 0.75 0 0 1-1.06-1.06L6.939 8 3.22 4.28a0.75 0.75 0 0 1 1.06-1.06z',
  },
]);
