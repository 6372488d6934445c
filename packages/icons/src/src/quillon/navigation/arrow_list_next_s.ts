// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a small chevron with rounded ends that points right.
 */
export default outlines(16, [
  {
    d: 'M6.957 4.288L10.21 7.54a0.65 0.65 0 0 1 0 0.92L6.957 11.712a0.65 0.65 0 0 1-0.919-0.919L8.831 8 6.038 5.207a0.65 0.65 0 0 1 0.919-0.919z',
  },
]);
