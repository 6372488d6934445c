import { useMutation } from '@apollo/client/react';
import {
  type UID,
  type UpdateCalendarData,
  type UpdateCalendarInput,
  UpdateCalendarMutation,
} from '@quillon/calendar-api';
import { useCallback } from 'react';

/** Changes a calendar's own fields; `useUpdateCalendarWithAttendees` changes its members too. */
export function useUpdateCalendar(
  options?: useMutation.Options<UpdateCalendarData, { uid: UID; calendar: UpdateCalendarInput }>,
) {
  const [mutate, { loading }] = useMutation(UpdateCalendarMutation, options);
  const updateCalendar = useCallback(
    (uid: UID, calendar: UpdateCalendarInput) => mutate({ variables: { uid, calendar } }),
    [mutate],
  );
  return { updateCalendar, loading };
}
