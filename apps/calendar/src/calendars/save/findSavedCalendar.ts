import type { ApolloClient } from '@apollo/client/core';
import { CalendarQuery, CalendarsQuery, type UID } from '@quillon/calendar-api';
import { limitWait } from '../../common/graphql/limitWait';
import {
  type CalendarFormState,
  getEditCalendarFormState,
} from '../../hooks/calendars/getEditCalendarFormState';

/** A calendar as the server holds it, as far as the form knows. */
export interface SavedCalendar {
  uid: UID;
  state: CalendarFormState;
}

/**
 * Finds out what has become of a request that failed: the server may have created or changed the calendar all the
 * same, or a part of it. What was there before comes back when the server knows no such calendar.
 */
export async function findSavedCalendar(
  client: ApolloClient,
  sent: SavedCalendar,
  before: SavedCalendar | null,
): Promise<SavedCalendar | null> {
  // Only the list tells for certain whether the calendar exists. Whoever shows the list learns of it, too.
  const list = await limitWait((context) =>
    client.query({
      query: CalendarsQuery,
      fetchPolicy: 'network-only',
      context: { ...context, queryDeduplication: false },
    }),
  );
  if (!list.data?.calendars.some(({ uid }) => uid === sent.uid)) return before;

  const { data, error } = await limitWait((context) =>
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
  // Members whom the form has never heard of are not its own to remove.
  const known = new Set(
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
      attendees: attendees.filter(({ user }) => known.has(user.email)),
    },
  };
}
