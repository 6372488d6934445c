// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws an exclamation mark, centred on the 20-unit canvas.
 */
export default outlines(20, [
  { d: 'M9.005 3.1a1 1 0 1 1 1.99 0l-0.388 6.35a0.61 0.61 0 0 1-1.214 0zM9 12a1 1 0 1 1 2 0 1 1 0 0 1-2 0' },
]);
