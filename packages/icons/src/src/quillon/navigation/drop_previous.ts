// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a solid triangle with rounded corners that points left.
 */
export default outlines(16, [
  {
    d: 'M9.132 4.464A1 1 0 0 1 10.75 5.25L10.75 10.75A1 1 0 0 1 9.132 11.536L5.632 8.786A1 1 0 0 1 5.632 7.214z',
  },
]);
