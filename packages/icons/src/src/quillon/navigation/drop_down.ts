// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a solid triangle with rounded corners that points down.
 */
export default outlines(16, [
  {
    d: 'M4.464 6.868A1 1 0 0 1 5.25 5.25L10.75 5.25A1 1 0 0 1 11.536 6.868L8.786 10.368A1 1 0 0 1 7.214 10.368z',
  },
]);
