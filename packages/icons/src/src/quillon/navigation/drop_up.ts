// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a solid triangle with rounded corners that points up.
 */
export default outlines(16, [
  {
    d: 'M11.536 9.132A1 1 0 0 1 10.75 10.75L5.25 10.75A1 1 0 0 1 4.464 9.132L7.214 5.632A1 1 0 0 1 8.786 5.632z',
  },
]);
