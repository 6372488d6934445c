// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a compact cross with thick arms, spanning roughly 4 to 12 on both axes.
 */
export default outlines(16, [
  {
    d: 'M8 6.939L10.72 4.22a0.75 0.75 0 0 1 1.06 1.06L9.061 8 11.78 10.72a0.75 0.75 0 0 1-1.06 1.06L8 9.061 5.28 11.78a0.75 0.75 0 0 1-1.06-1.06L6.939 8 4.22 5.28a0.75 0.75 0 0 1 1.06-1.06z',
  },
]);
