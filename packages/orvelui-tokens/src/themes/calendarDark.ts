import { calendarDark as description } from '../descriptions/calendar';
import { buildTheme } from '../processors/buildTheme';

/** The dark calendar theme: the members of the light one, with its own colours and shadows. */
export const calendarDark = buildTheme(description);
