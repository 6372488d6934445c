/*
 * Draws the left part upside down, widest at the bottom.
 */
import { tip } from './tip';

export default tip(10, 40, 'M10 0C10 20 5.5 33 0 40H10V0z');
