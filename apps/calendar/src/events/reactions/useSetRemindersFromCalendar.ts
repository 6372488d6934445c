import { useApolloClient } from '@apollo/client/react';
import { CalendarQuery } from '@quillon/calendar-api';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { stripTypenames } from '../../utils/deepOmit';
import { type EventInCalendar, useUpdateReminders } from './useUpdateReminders';

/**
 * After a response to an invitation, `setRemindersFromCalendar` replaces the event's reminders with those of its
 * calendar, if that has any. Reloads the visible events in any case.
 */
export function useSetRemindersFromCalendar({ uid, calendarUid }: EventInCalendar) {
  const client = useApolloClient();
  const { updateReminders, data } = useUpdateReminders({ uid, calendarUid });

  const setRemindersFromCalendar = async () => {
    // Fetched on demand, so that a list of invitations doesn't load a calendar for each row.
    const result = await client.query({
      query: CalendarQuery,
      variables: { uid: calendarUid },
      fetchPolicy: 'network-only',
    });
    const reminders = result.data?.calendar.reminders;
    if (reminders?.length) await updateReminders(stripTypenames(reminders));
    // Without a reload, the other occurrences of a series would seem to lack a response until the next poll.
    else reloadEvents();
  };
  return { setRemindersFromCalendar, data };
}
