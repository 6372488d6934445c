import { tip } from './tip';

export default tip(80, 10, 'M0 0C20 0 33 4.5 40 10V0H0z', 'M80 0C60 0 47 4.5 40 10V0H80z');
