import type { ApolloClient } from '@apollo/client/core';
import { CalendarQuery, CalendarsQuery, type UID } from '@quillon/calendar-api';
import { withRequestTimeout } from '../../common/graphql/withRequestTimeout';
import {
  type CalendarFormState,
  getEditCalendarFormState,
} from '../../hooks/calendars/getEditCalendarFormState';

/** The last known state of a calendar on the server. */
export interface SavedCalendar {
  uid: UID;
  state: CalendarFormState;
}

/**
 * Checks the outcome of a failed request, because the server may still have created or changed the calendar, or a part
 * of it. Returns `before` if the calendar isn't on the server.
 */
export async function findSavedCalendar(
  client: ApolloClient,
  sent: SavedCalendar,
  before: SavedCalendar | null,
): Promise<SavedCalendar | null> {
  // Only the list reliably shows whether the calendar exists. This request also updates the list in the cache.
  const list = await withRequestTimeout((context) =>
    client.query({
      query: CalendarsQuery,
      fetchPolicy: 'network-only',
      context: { ...context, queryDeduplication: false },
    }),
  );
  if (!list.data?.calendars.some(({ uid }) => uid === sent.uid)) return before;

  const { data, error } = await withRequestTimeout((context) =>
    client.query({
      query: CalendarQuery,
      variables: { uid: sent.uid },
      fetchPolicy: 'no-cache',
      errorPolicy: 'all',
      context,
    }),
  );
  if (error && !data?.calendar) throw error;
  if (!data?.calendar) return before;

  const { title, description, color, freebusyEnabled, reminders, attendees } = getEditCalendarFormState(
    data.calendar,
  );
  // The form must not remove members that it doesn't know, so they are left out.
  const knownEmails = new Set(
    [...(before?.state.attendees ?? []), ...sent.state.attendees].map(({ user }) => user.email),
  );
  return {
    uid: sent.uid,
    state: {
      ...sent.state,
      title,
      description,
      color,
      freebusyEnabled,
      reminders,
      attendees: attendees.filter(({ user }) => knownEmails.has(user.email)),
    },
  };
}
