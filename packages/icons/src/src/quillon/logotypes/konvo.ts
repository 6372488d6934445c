// Made by scripts/makePictures.ts
import { outlines } from '../../../outlines';

/**
 * Draws a solid speech bubble with its tail at the lower left; the even-odd rule leaves the video
 * camera inside it as a hole.
 */
export default outlines(16, [
  {
    fillRule: 'evenodd',
    clipRule: 'evenodd',
    d: 'M8 1c4.42 0 8 2.91 8 6.5S12.42 14 8 14c-.91 0-1.78-.12-2.6-.35C4.3 14.55 2.9 15 1.35 15c.68-.78 1.1-1.68 1.22-2.62C1 11.19 0 9.45 0 7.5 0 3.91 3.58 1 8 1zM5 5a1 1 0 0 0-1 1v3a1 1 0 0 0 1 1h3.5a1 1 0 0 0 1-1V6a1 1 0 0 0-1-1zm5.25 1.85v1.3l1.6 1.13A.42.42 0 0 0 12.5 8.94V6.06a.42.42 0 0 0-.65-.34z',
  },
]);
