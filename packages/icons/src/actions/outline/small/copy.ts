// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws two overlapping sheets: the front one as a frame, the visible edge of the one behind, and
 * three text lines, the last one shorter.
 */
export default outlines(16, [
  {
    d: 'M7 4h6a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2zm0 1a1 1 0 0 0-1 1v7a1 1 0 0 0 1 1h6a1 1 0 0 0 1-1V6a1 1 0 0 0-1-1z',
  },
  {
    d: 'M4 12H3a2 2 0 0 1-2-2V3a2 2 0 0 1 2-2h6a2 2 0 0 1 2 2h-1a1 1 0 0 0-1-1H3a1 1 0 0 0-1 1v7a1 1 0 0 0 1 1h1z',
  },
  {
    d: 'M8 7h4a.5.5 0 0 1 0 1H8a.5.5 0 0 1 0-1zm0 2h4a.5.5 0 0 1 0 1H8a.5.5 0 0 1 0-1zm0 2h2a.5.5 0 0 1 0 1H8a.5.5 0 0 1 0-1z',
  },
]);
