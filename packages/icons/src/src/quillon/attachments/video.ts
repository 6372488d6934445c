// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a solid video camera with rounded corners and its lens on the right.
 */
export default outlines(20, [
  {
    fillRule: 'evenodd',
    d: 'M2 5a2 2 0 0 1 2-2h7.5a2 2 0 0 1 1.983 1.738l3.11-1.382A1 1 0 0 1 18 4.269v7.462a1 1 0 0 1-1.406 0.913l-3.111-1.382A2 2 0 0 1 11.5 13H4a2 2 0 0 1-2-2z',
  },
]);
