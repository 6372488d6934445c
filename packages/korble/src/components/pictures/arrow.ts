import { tip } from './tip';

// One path, because a hairline would show between two halves that aren't aligned with the pixels.
export default tip(80, 10, 'M0 0C20 0 33 4.5 40 10C47 4.5 60 0 80 0z');
