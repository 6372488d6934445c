import type { ApolloClient } from '@apollo/client/core';
import { type Event, type EventURI, FetchEventQuery, type Time } from '@quillon/calendar-api';
import type { GraphQLFormattedError } from 'graphql';
import { getGraphQLErrors } from '../../common/graphql/errors';
import { ExtensionTypes } from '../../common/transport/gqlStatus';
import { getAttendeesLimit } from './attendeesLimit';
import { EVENT_NOT_FOUND } from './eventErrorTexts';

/** An event that was fetched without the cache, which would convert the dates from strings. */
export type ServerEvent = Omit<Event, 'from' | 'to'> & { from: Time; to: Time };

const toQuery = ({ uid, calendar, recurrenceID }: EventURI) => ({
  query: FetchEventQuery,
  variables: {
    eventUID: uid,
    calendarUID: calendar,
    recurrentID: recurrenceID,
    firstAttendees: getAttendeesLimit(),
  },
});

/** Whether the server reports that an event doesn't exist. Its message may end with the event's UID. */
export const isEventNotFound = ({ message, extensions }: GraphQLFormattedError): boolean =>
  message.startsWith(EVENT_NOT_FOUND.trimEnd()) || extensions?.type === ExtensionTypes.NOT_FOUND;

async function queryEvent(
  client: ApolloClient,
  address: EventURI,
  context?: ApolloClient.QueryOptions['context'],
): Promise<ServerEvent | null> {
  const { data, error } = await client.query({
    ...toQuery(address),
    // Not deduplicated, because an identical query may be in progress that waits for the result of this one.
    context: { ...context, isReview: true, queryDeduplication: false },
    fetchPolicy: 'no-cache',
    errorPolicy: 'all',
  });
  if (data?.event) return data.event as unknown as ServerEvent;
  if (error && !getGraphQLErrors(error).some(isEventNotFound)) throw error;
  return null;
}

/** Fetches an event from the server. Resolves with null if there is none at the address. Rejects on any other error. */
export const findStoredEvent = (...args: Parameters<typeof queryEvent>) =>
  // Retries once, because the error may be temporary.
  queryEvent(...args).catch(() => queryEvent(...args));

/**
 * Like `findStoredEvent`, but also writes the event to the cache. An event that no longer exists on the server stays in
 * the cache, because a form may be showing it.
 */
export async function refreshCachedEvent(...args: Parameters<typeof findStoredEvent>) {
  const [client, address] = args;
  const event = await findStoredEvent(...args);
  if (event) client.writeQuery({ ...toQuery(address), data: { event: event as unknown as Event } });
  return event;
}
