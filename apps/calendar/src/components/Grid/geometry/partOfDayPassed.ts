import type Fraction from 'fraction.js';
import { getPartOfDay } from './inset';
import { getClockMinutes } from './interval';

/** Returns the vertical position of a time in the grid, by clock time, like the hour labels. */
export const partOfDayPassed = (time: Date): Fraction => getPartOfDay(getClockMinutes(time));
