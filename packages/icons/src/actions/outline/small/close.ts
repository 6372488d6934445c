// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a cross with rounded ends as a single outline, 16 units wide.
 */
export default outlines(16, [
  {
    d: 'M8 6.586L12.293 2.293a1 1 0 0 1 1.414 1.414L9.414 8 13.707 12.293a1 1 0 0 1-1.414 1.414L8 9.414 3.707 13.707a1 1 0 0 1-1.414-1.414L6.586 8 2.293 3.707a1 1 0 0 1 1.414-1.414z',
  },
]);
