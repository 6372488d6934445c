/*
 * Sends a calendar's changed fields through the shared mutation hook.
 */
import { type UID, type UpdateCalendarInput, UpdateCalendarMutation } from '@quillon/calendar-api';
import { type CalendarChangeOptions, useCalendarMutation } from './useCalendarMutation';

/** Changes a calendar's own fields; `useUpdateCalendarWithAttendees` changes its members too. */
export function useUpdateCalendar(options?: CalendarChangeOptions) {
  const { mutate, loading } = useCalendarMutation(options);
  // Resolves after the queries in `options` were refetched; a failed refetch doesn't reject it.
  const updateCalendar = (uid: UID, calendar: UpdateCalendarInput) =>
    mutate({ mutation: UpdateCalendarMutation, variables: { uid, calendar } });
  return { updateCalendar, loading };
}
