/*
 * Saves a new list of reminders for an event and then reloads the events, so a caller that awaits
 * the update continues after the reload.
 */
import { useMutation } from '@apollo/client/react';
import { type ReminderRecord, type UID, UpdateRemindersMutation } from '@quillon/calendar-api';
import { reloadEvents } from '../../common/graphql/reloadEvents';

export interface EventInCalendar {
  uid: UID;
  calendarUid: UID;
}

/** Replaces the reminders of an event, in all its occurrences. */
export function useUpdateReminders({ uid, calendarUid }: EventInCalendar) {
  const [mutate, { data }] = useMutation(UpdateRemindersMutation);

  const updateReminders = async (reminders: ReminderRecord[]) => {
    // If the mutation rejects, the reload is skipped and the caller gets the error.
    const result = await mutate({ variables: { input: { event: uid, calendar: calendarUid, reminders } } });
    await reloadEvents();
    return result;
  };
  return { updateReminders, data };
}
