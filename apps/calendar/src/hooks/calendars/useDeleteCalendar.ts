import { useMutation } from '@apollo/client/react';
import { type DeleteCalendarData, DeleteCalendarMutation, type UID } from '@quillon/calendar-api';
import { useCallback } from 'react';

export function useDeleteCalendar(options?: useMutation.Options<DeleteCalendarData, { uid: UID }>) {
  const [mutate, { loading }] = useMutation(DeleteCalendarMutation, options);
  const deleteCalendar = useCallback((uid: UID) => mutate({ variables: { uid } }), [mutate]);
  return { deleteCalendar, loading };
}
