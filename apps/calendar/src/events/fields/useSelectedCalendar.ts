import { CalendarsQuery, type CalendarWithAttendees } from '@quillon/calendar-api';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { useCalendars } from '../../hooks/calendars/useCalendars';

/** The form's calendar as the list of calendars has it. There is none until the list is loaded. */
export function useSelectedCalendar({
  calendar,
}: Pick<EventFormState, 'calendar'>): CalendarWithAttendees | undefined {
  const { calendars } = useCalendars(CalendarsQuery);
  return calendars.find(({ uid }) => uid === calendar.uid);
}
