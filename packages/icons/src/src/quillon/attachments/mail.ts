// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws the outlined envelope of the 16-unit mail icon two units further right, which centres it
 * on the 20-unit canvas.
 */
export default outlines(20, [
  {
    d: 'M2 4a2 2 0 0 1 2-2h12a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2z m2-1a1 1 0 0 0-1 1v0.217l7 4.2 7-4.2V4a1 1 0 0 0-1-1z m13 2.383l-4.708 2.825L17 11.105z m-0.034 6.876l-5.64-3.471L10 9.583l-1.326-0.795-5.64 3.47A1 1 0 0 0 4 13h12a1 1 0 0 0 0.966-0.741M3 11.105l4.708-2.897L3 5.383z',
  },
]);
