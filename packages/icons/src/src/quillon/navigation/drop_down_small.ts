// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a small solid triangle with rounded corners, pointing down.
 */
export default outlines(16, [
  {
    d: 'M5.414 7.219A0.75 0.75 0 0 1 6 6L10 6A0.75 0.75 0 0 1 10.586 7.219L8.586 9.719A0.75 0.75 0 0 1 7.414 9.719z',
  },
]);
