// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a pie chart whose upper right quarter is pulled out.
 */
export default outlines(20, [
  { d: 'M9.25 2.25a6.5 6.5 0 1 0 6.5 6.5h-6.5z' },
  { d: 'M10.75.75a6.5 6.5 0 0 1 6.5 6.5h-6.5z' },
]);
