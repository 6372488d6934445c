import type { ApolloClient } from '@apollo/client/core';
import { useApolloClient } from '@apollo/client/react';
import type { UID } from '@quillon/calendar-api';
import { useState } from 'react';
import { buildCalendarUpdate } from './buildCalendarUpdate';
import { getEditCalendarAttendeesErrorHandler } from './calendarErrors';
import type { EditCalendarFormState } from './getEditCalendarFormState';

type Options = Pick<ApolloClient.MutateOptions, 'refetchQueries' | 'awaitRefetchQueries'>;

/**
 * Saves the changes of a calendar and, with `enableAttendees`, of its members in one request. A promise that rejects
 * with `extraInfo` means: saved, but not shared with everybody.
 */
export function useUpdateCalendarWithAttendees(enableAttendees: boolean, options?: Options) {
  const client = useApolloClient();
  const [loading, setLoading] = useState(false);

  const updateCalendar = async (
    uid: UID,
    oldCalendar: EditCalendarFormState,
    newCalendar: EditCalendarFormState,
  ) => {
    const { attendees } = enableAttendees ? newCalendar : oldCalendar;
    const update = buildCalendarUpdate(uid, oldCalendar, { ...newCalendar, attendees });
    if (!update) return null;
    setLoading(true);
    try {
      const answer = await client.mutate({
        ...options,
        mutation: update.mutation,
        variables: update.variables,
        errorPolicy: 'all',
      });
      return getEditCalendarAttendeesErrorHandler(update.attendeesToAdd)(answer);
    } finally {
      setLoading(false);
    }
  };

  return { updateCalendar, loading };
}
