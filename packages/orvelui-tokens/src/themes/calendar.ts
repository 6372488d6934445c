import { calendarLight } from '../descriptions/calendar';
import { buildTheme } from '../processors/buildTheme';

/** The light calendar theme: sizes as numbers of px, colours with their states. */
export const calendar = buildTheme(calendarLight);

export type CalendarTheme = typeof calendar;
