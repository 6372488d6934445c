import { CalendarsQuery, type CalendarWithAttendees } from '@quillon/calendar-api';
import { useApolloLocalState } from '../../common/graphql/localState';
import { useCalendars } from './useCalendars';

/** The calendar that the event form chose last, as far as the cache knows it. */
export function useActiveCalendar(): CalendarWithAttendees | undefined {
  const { activeCalendarUid } = useApolloLocalState().apolloLocalState;
  const { calendars } = useCalendars(CalendarsQuery, { fetchPolicy: 'cache-only', skip: !activeCalendarUid });
  return calendars.find(({ uid }) => uid === activeCalendarUid);
}
