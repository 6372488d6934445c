// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a solid play triangle with rounded corners that points right.
 */
export default outlines(20, [
  {
    d: 'M13.596 8.697l-6.363 3.692c-0.54 0.313-1.233-0.066-1.233-0.697V4.308c0-0.63 0.692-1.01 1.233-0.696l6.363 3.692a0.802 0.802 0 0 1 0 1.393',
  },
]);
