/*
 * Deletes a calendar by its uid through the shared mutation hook, whose promise also waits for the
 * refetch of the queries in `options`.
 */
import { DeleteCalendarMutation, type UID } from '@quillon/calendar-api';
import { type CalendarChangeOptions, useCalendarMutation } from './useCalendarMutation';

export function useDeleteCalendar(options?: CalendarChangeOptions) {
  const { mutate, loading } = useCalendarMutation(options);
  const deleteCalendar = (uid: UID) => mutate({ mutation: DeleteCalendarMutation, variables: { uid } });
  return { deleteCalendar, loading };
}
