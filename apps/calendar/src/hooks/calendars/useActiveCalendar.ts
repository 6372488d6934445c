import { CalendarsQuery, type CalendarWithAttendees } from '@quillon/calendar-api';
import { useApolloLocalState } from '../../common/graphql/localState';
import { useCalendars } from './useCalendars';

/** Returns the calendar that was last selected in the form for new events, if the cache contains it. */
export function useActiveCalendar(): CalendarWithAttendees | undefined {
  const { activeCalendarUid } = useApolloLocalState().apolloLocalState;
  const { calendars } = useCalendars(CalendarsQuery, { fetchPolicy: 'cache-only', skip: !activeCalendarUid });
  return calendars.find(({ uid }) => uid === activeCalendarUid);
}
