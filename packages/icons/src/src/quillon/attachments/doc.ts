// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a page outline with a folded corner and, as a separate path, three lines of text, the last
 * shorter than the others.
 */
export default outlines(20, [
  {
    d: 'M7.5 7a0.5 0.5 0 0 0 0 1h5a0.5 0.5 0 0 0 0-1zM7 9.5a0.5 0.5 0 0 1 0.5-0.5h5a0.5 0.5 0 0 1 0 1h-5a0.5 0.5 0 0 1-0.5-0.5m0 2a0.5 0.5 0 0 1 0.5-0.5h2a0.5 0.5 0 0 1 0 1h-2a0.5 0.5 0 0 1-0.5-0.5',
  },
  {
    d: 'M11.5 0H6a2 2 0 0 0-2 2v12a2 2 0 0 0 2 2h8a2 2 0 0 0 2-2V4.5z m0 1v2A1.5 1.5 0 0 0 13 4.5h2V14a1 1 0 0 1-1 1H6a1 1 0 0 1-1-1V2a1 1 0 0 1 1-1z',
  },
]);
