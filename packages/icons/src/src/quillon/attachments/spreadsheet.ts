// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a table with a solid header band and nine cells cut out in three rows of three.
 */
export default outlines(20, [
  {
    d: 'M2 2a2 2 0 0 1 2-2h12a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2z m15 2h-4v3h4z m0 4h-4v3h4z m0 4h-4v3h3a1 1 0 0 0 1-1z m-5 3v-3H8v3z m-5 0v-3H3v2a1 1 0 0 0 1 1z m-4-4h4V8H3z m0-4h4V4H3z m5-3v3h4V4z m4 4H8v3h4z',
  },
]);
