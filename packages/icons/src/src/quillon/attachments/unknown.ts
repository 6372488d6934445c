// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws the outline of an empty page with a folded upper right corner.
 */
export default outlines(20, [
  {
    d: 'M16 4.5V14a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V2a2 2 0 0 1 2-2h5.5z m-3 0A1.5 1.5 0 0 1 11.5 3V1H6a1 1 0 0 0-1 1v12a1 1 0 0 0 1 1h8a1 1 0 0 0 1-1V4.5z',
  },
]);
