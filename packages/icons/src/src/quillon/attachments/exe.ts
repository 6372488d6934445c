// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws the letters EXE as solid shapes in one path, with the even-odd rule set for both filling
 * and clipping.
 */
export default outlines(20, [
  {
    fillRule: 'evenodd',
    clipRule: 'evenodd',
    d: 'M7.416 9.758h-2.327v-1.395h2.191v-0.787h-2.191v-1.333h2.327v-0.842h-3.347v5.198h3.347z m4.856-4.357h-1.161l-1.07 1.87h-0.047l-1.081-1.87h-1.211l1.595 2.578-1.61 2.62h1.119l1.109-1.839h0.045l1.105 1.839h1.181l-1.63-2.589z m1.332 4.357h2.327v0.841h-3.35v-5.198h3.349v0.842h-2.327v1.333h2.189v0.787h-2.189v1.395z',
  },
]);
