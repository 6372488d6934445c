// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws four left-aligned bars of text, three units apart, each three units shorter than the one
 * above it.
 */
export default outlines(20, [
  { d: 'M3.5 3H16.5a0.5 0.5 0 0 1 0 1H3.5a0.5 0.5 0 0 1 0 -1z' },
  { d: 'M3.5 6H13.5a0.5 0.5 0 0 1 0 1H3.5a0.5 0.5 0 0 1 0 -1z' },
  { d: 'M3.5 9H10.5a0.5 0.5 0 0 1 0 1H3.5a0.5 0.5 0 0 1 0 -1z' },
  { d: 'M3.5 12H7.5a0.5 0.5 0 0 1 0 1H3.5a0.5 0.5 0 0 1 0 -1z' },
]);
