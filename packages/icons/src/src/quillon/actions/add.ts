// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a thin plus sign with rounded ends, spanning 2 to 14 on both axes.
 */
export default outlines(16, [
  {
    fillRule: 'evenodd',
    d: 'M8 2a.5.5 0 0 1 .5.5v5h5a.5.5 0 0 1 0 1h-5v5a.5.5 0 0 1-1 0v-5h-5a.5.5 0 0 1 0-1h5v-5A.5.5 0 0 1 8 2',
  },
]);
