// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a solid head and shoulders beside four lines, of which the lower two are shorter and start
 * further right.
 */
export default outlines(20, [
  {
    d: 'M8 8a3 3 0 1 0 0-6 3 3 0 0 0 0 6m-5 6s-1 0-1-1 1-4 6-4 6 3 6 4-1 1-1 1zM13 3.5a0.5 0.5 0 0 1 0.5-0.5h4a0.5 0.5 0 0 1 0 1h-4a0.5 0.5 0 0 1-0.5-0.5m0.5 2.5a0.5 0.5 0 0 0 0 1h4a0.5 0.5 0 0 0 0-1z m2 3a0.5 0.5 0 0 0 0 1h2a0.5 0.5 0 0 0 0-1z m0 3a0.5 0.5 0 0 0 0 1h2a0.5 0.5 0 0 0 0-1z',
  },
]);
