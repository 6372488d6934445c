// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a horizontal line with rounded ends and an open arrowhead that points right.
 */
export default outlines(16, [
  {
    fillRule: 'evenodd',
    d: 'M1 8a.5.5 0 0 1 .5-.5h11.793l-3.147-3.146a.5.5 0 0 1 .708-.708l4 4a.5.5 0 0 1 0 .708l-4 4a.5.5 0 0 1-.708-.708L13.293 8.5H1.5A.5.5 0 0 1 1 8',
  },
]);
