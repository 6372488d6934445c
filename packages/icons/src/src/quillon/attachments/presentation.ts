// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a presentation board on an easel with three legs; the area of the board is cut out of its
 * frame.
 */
export default outlines(20, [
  {
    d: 'M10 0a0.5 0.5 0 0 1 0.473 0.337L11.046 2H16a1 1 0 0 1 1 1v7a1 1 0 0 1-1 1h-1.85l1.323 3.837a0.5 0.5 0 1 1-0.946 0.326L13.092 11H10.5v3a0.5 0.5 0 0 1-1 0v-3H6.908l-1.435 4.163a0.5 0.5 0 1 1-0.946-0.326L5.85 11H4a1 1 0 0 1-1-1V3a1 1 0 0 1 1-1h4.954L9.527 0.337A0.5 0.5 0 0 1 10 0M4 3v7h12V3z',
  },
]);
