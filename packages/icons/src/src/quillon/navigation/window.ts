// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a window frame with a line below its title bar, and two small dots, two units apart, in
 * that bar.
 */
export default outlines(16, [
  {
    d: 'M2 1h12a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H2a2 2 0 0 1-2-2V3a2 2 0 0 1 2-2zM1 5h14V3a1 1 0 0 0-1-1H2a1 1 0 0 0-1 1zM1 6v7a1 1 0 0 0 1 1h12a1 1 0 0 0 1-1V6z',
  },
  { d: 'M2.15 3.5a0.6 0.6 0 1 1 1.2 0 0.6 0.6 0 0 1 -1.2 0z' },
  { d: 'M4.15 3.5a0.6 0.6 0 1 1 1.2 0 0.6 0.6 0 0 1 -1.2 0z' },
]);
