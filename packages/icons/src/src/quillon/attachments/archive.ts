// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a zip fastener on a canvas 20 units wide: five staggered teeth above a pull tab with a
 * slot cut out.
 */
export default outlines(20, [
  {
    d: 'M8.25 0.5h1.75v1.4h-1.75zM10 1.9h1.75v1.4h-1.75zM8.25 3.3h1.75v1.4h-1.75zM10 4.7h1.75v1.4h-1.75zM8.25 6.1h1.75v1.4h-1.75z',
  },
  {
    d: 'M9 8h2a1 1 0 0 1 1 .9l.47 4.5A1.9 1.9 0 0 1 10.6 15.5H9.4a1.9 1.9 0 0 1-1.87-2.1L8 8.9A1 1 0 0 1 9 8zm.25 4.25a.75.75 0 0 0 0 1.5h1.5a.75.75 0 0 0 0-1.5z',
  },
]);
