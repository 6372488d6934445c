/*
 * Draws a 10 by 40 tip, widest at the top.
 */
import { tip } from './tip';

export default tip(10, 40, 'M10 40C10 20 5.5 7 0 0H10V40z');
