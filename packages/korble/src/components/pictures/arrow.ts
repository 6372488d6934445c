import { tip } from './tip';

// One outline: between two halves a hairline would show where pixels do not fit.
export default tip(80, 10, 'M0 0C20 0 33 4.5 40 10C47 4.5 60 0 80 0z');
