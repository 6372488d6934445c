// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws an exclamation mark, centred on the 16-unit canvas.
 */
export default outlines(16, [
  { d: 'M7.005 3.1a1 1 0 1 1 1.99 0l-.388 6.35a.61.61 0 0 1-1.214 0zM7 12a1 1 0 1 1 2 0 1 1 0 0 1-2 0' },
]);
