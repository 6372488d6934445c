import { CalendarType } from '@quillon/calendar-api';

interface GroupedCalendar {
  type: CalendarType;
  sortWeight: number;
}

/** The groups of the user's calendars in the order in which lists show them, with their titles. */
export const CALENDARS_NAMES = [
  [CalendarType.PERSONAL, 'Личные'],
  [CalendarType.SHARED, 'Общие'],
  [CalendarType.HOLIDAYS, 'События'],
  [CalendarType.LOCKED, 'Из других сервисов'],
] as const;

/** Returns all groups, including empty ones, with their calendars sorted by weight. Null without `calendars`. */
export const getCalendarsByType = <Item extends GroupedCalendar>(calendars?: readonly Item[] | null) =>
  calendars
    ? CALENDARS_NAMES.map(([type, title]) => ({
        type,
        title,
        list: calendars
          .filter((calendar) => calendar.type === type)
          .sort((one, other) => one.sortWeight - other.sortWeight),
      }))
    : null;

/** The calendars of all groups in one list. */
export const sortCalendarsByType = <Item extends GroupedCalendar>(
  calendars?: readonly Item[] | null,
): Item[] => getCalendarsByType(calendars)?.flatMap(({ list }) => list) ?? [];
