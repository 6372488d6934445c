import { useApolloClient } from '@apollo/client/react';
import { CalendarQuery } from '@quillon/calendar-api';
import { stripTypenames } from '../../utils/deepOmit';
import { type EventInCalendar, useUpdateReminders } from './useUpdateReminders';

/** Gives an event the reminders of its calendar. */
export function useSetRemindersFromCalendar({ uid, calendarUid }: EventInCalendar) {
  const client = useApolloClient();
  const { updateReminders, data } = useUpdateReminders({ uid, calendarUid });

  const setRemindersFromCalendar = async () => {
    // Asked for when it is needed: a list of invitations must not load a calendar for each of its rows.
    const answer = await client.query({
      query: CalendarQuery,
      variables: { uid: calendarUid },
      fetchPolicy: 'network-only',
    });
    const reminders = answer.data?.calendar.reminders;
    if (reminders?.length) await updateReminders(stripTypenames(reminders));
  };
  return { setRemindersFromCalendar, data };
}
