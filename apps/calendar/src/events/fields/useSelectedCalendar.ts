import { CalendarsQuery, type CalendarWithAttendees } from '@quillon/calendar-api';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { useCalendars } from '../../hooks/calendars/useCalendars';

/** Returns the form's calendar from the list of calendars, or undefined until the list is loaded. */
export function useSelectedCalendar({
  calendar,
}: Pick<EventFormState, 'calendar'>): CalendarWithAttendees | undefined {
  const { calendars } = useCalendars(CalendarsQuery);
  return calendars.find(({ uid }) => uid === calendar.uid);
}
