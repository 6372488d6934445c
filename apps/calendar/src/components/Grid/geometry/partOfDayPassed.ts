import type Fraction from 'fraction.js';
import { getPartOfDay } from './inset';
import { getClockMinutes } from './interval';

/** How far down the grid a moment stands: by the clock, as the hour labels are. */
export const partOfDayPassed = (time: Date): Fraction => getPartOfDay(getClockMinutes(time));
