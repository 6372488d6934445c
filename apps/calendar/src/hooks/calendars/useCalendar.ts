import { useQuery } from '@apollo/client/react';
import { type CalendarData, CalendarQuery, type UID } from '@quillon/calendar-api';
import { useOnQueryLoaded } from '../../common/graphql/useOnQueryLoaded';

type UseCalendarOptions = Partial<useQuery.Options<CalendarData, { uid: UID }>> & {
  onCompleted?: (data: CalendarData) => void;
  onError?: (error: unknown) => void;
};

/** Fetches a calendar with its members and reminders. Calls `onCompleted` or `onError` each time it has loaded. */
export function useCalendar(uid: UID, { onCompleted, onError, ...options }: UseCalendarOptions = {}) {
  const result = useQuery(CalendarQuery, {
    variables: { uid },
    fetchPolicy: 'cache-and-network',
    ...options,
  });
  useOnQueryLoaded(result, { onCompleted, onError });
  return { calendar: result.data?.calendar, loading: result.loading };
}
