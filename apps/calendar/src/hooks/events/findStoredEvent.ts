import type { ApolloClient } from '@apollo/client/core';
import { type Event, type EventURI, FetchEventQuery, type Time } from '@quillon/calendar-api';
import type { GraphQLFormattedError } from 'graphql';
import { getGraphQLErrors } from '../../common/graphql/errors';
import { ExtensionTypes } from '../../common/transport/gqlStatus';
import { getAttendeesLimit } from './attendeesLimit';
import { EVENT_NOT_FOUND } from './eventErrorTexts';

/** An event that was fetched without the cache, which would convert the dates from strings. */
export type StoredEvent = Omit<Event, 'from' | 'to'> & { from: Time; to: Time };

const toQuery = ({ uid, calendar, recurrenceID }: EventURI) => ({
  query: FetchEventQuery,
  variables: {
    eventUID: uid,
    calendarUID: calendar,
    recurrentID: recurrenceID,
    firstAttendees: getAttendeesLimit(),
  },
});

const isNotFound = ({ message, extensions }: GraphQLFormattedError): boolean =>
  message === EVENT_NOT_FOUND || extensions?.type === ExtensionTypes.NOT_FOUND;

async function askForEvent(
  client: ApolloClient,
  address: EventURI,
  context?: ApolloClient.QueryOptions['context'],
): Promise<StoredEvent | null> {
  const { data, error } = await client.query({
    ...toQuery(address),
    // Not deduplicated, because an identical query may be in progress that waits for the result of this one.
    context: { ...context, isReview: true, queryDeduplication: false },
    fetchPolicy: 'no-cache',
    errorPolicy: 'all',
  });
  if (data?.event) return data.event as unknown as StoredEvent;
  if (error && !getGraphQLErrors(error).some(isNotFound)) throw error;
  return null;
}

/** Fetches an event from the server. Resolves with null if there is none at the address. Rejects on any other error. */
export const findStoredEvent = (...question: Parameters<typeof askForEvent>) =>
  // Retries once, because the error may be temporary.
  askForEvent(...question).catch(() => askForEvent(...question));

/**
 * Like `findStoredEvent`, but also writes the event to the cache. An event that no longer exists on the server stays in
 * the cache, because a form may be showing it.
 */
export async function refreshStoredEvent(...question: Parameters<typeof findStoredEvent>) {
  const [client, address] = question;
  const event = await findStoredEvent(...question);
  if (event) client.writeQuery({ ...toQuery(address), data: { event: event as unknown as Event } });
  return event;
}
