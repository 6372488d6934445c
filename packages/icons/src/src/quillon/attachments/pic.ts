// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a picture frame with a landscape in its lower part and a separate disc in its upper left.
 */
export default outlines(20, [
  { d: 'M8.002 5.5a1.5 1.5 0 1 1-3 0 1.5 1.5 0 0 1 3 0' },
  {
    d: 'M4.002 1a2 2 0 0 0-2 2v10a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2V3a2 2 0 0 0-2-2z m12 1a1 1 0 0 1 1 1v6.5l-3.777-1.947a0.5 0.5 0 0 0-0.577 0.093l-3.71 3.71-2.66-1.772a0.5 0.5 0 0 0-0.63 0.062L3.002 12V3a1 1 0 0 1 1-1z',
  },
]);
