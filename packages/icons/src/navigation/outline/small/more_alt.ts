// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws three solid dots of radius 1.5 in a row, centred at x = 3, 8 and 13.
 */
export default outlines(16, [
  {
    d: 'M3 9.5a1.5 1.5 0 1 1 0-3 1.5 1.5 0 0 1 0 3m5 0a1.5 1.5 0 1 1 0-3 1.5 1.5 0 0 1 0 3m5 0a1.5 1.5 0 1 1 0-3 1.5 1.5 0 0 1 0 3',
  },
]);
