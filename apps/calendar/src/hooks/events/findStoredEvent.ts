import type { ApolloClient } from '@apollo/client/core';
import { type Event, type EventURI, FetchEventQuery, type Time } from '@quillon/calendar-api';
import { getGraphQLErrors } from '../../common/graphql/errors';
import { getAttendeesLimit } from './attendeesLimit';

/** An event that did not go through the cache carries its dates as text. */
export type StoredEvent = Omit<Event, 'from' | 'to'> & { from: Time; to: Time };

/**
 * Asks the server for an event; null when it has none at the address. What it answers goes into the cache, but never
 * takes an event out of it: a form may be showing that. Rejects when no answer comes.
 */
export async function findStoredEvent(
  client: ApolloClient,
  { uid, calendar, recurrenceID }: EventURI,
  context?: ApolloClient.QueryOptions['context'],
): Promise<StoredEvent | null> {
  const query = {
    query: FetchEventQuery,
    variables: {
      eventUID: uid,
      calendarUID: calendar,
      recurrentID: recurrenceID,
      firstAttendees: getAttendeesLimit(),
    },
  };
  const { data, error } = await client.query({
    ...query,
    // Others may ask for the same event, and wait for what is learned here.
    context: { ...context, isReview: true, queryDeduplication: false },
    fetchPolicy: 'no-cache',
    errorPolicy: 'all',
  });
  if (data?.event) {
    client.writeQuery({ ...query, data });
    return data.event as unknown as StoredEvent;
  }
  if (error && getGraphQLErrors(error).length === 0) throw error;
  return null;
}
