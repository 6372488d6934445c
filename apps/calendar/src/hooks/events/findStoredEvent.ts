import type { ApolloClient } from '@apollo/client/core';
import { type Event, type EventURI, FetchEventQuery, type Time } from '@quillon/calendar-api';
import type { GraphQLFormattedError } from 'graphql';
import { getGraphQLErrors } from '../../common/graphql/errors';
import { ExtensionTypes } from '../../common/transport/gqlStatus';
import { getAttendeesLimit } from './attendeesLimit';
import { EVENT_NOT_FOUND } from './eventErrorTexts';

/** An event that did not go through the cache carries its dates as text. */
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
    // Others may ask for the same event, and wait for what is learned here.
    context: { ...context, isReview: true, queryDeduplication: false },
    fetchPolicy: 'no-cache',
    errorPolicy: 'all',
  });
  if (data?.event) return data.event as unknown as StoredEvent;
  if (error && !getGraphQLErrors(error).some(isNotFound)) throw error;
  return null;
}

/** Asks the server for an event; null when it has none at the address. Rejects when it doesn't tell. */
export const findStoredEvent = (...question: Parameters<typeof askForEvent>) =>
  // A server that stumbles once may know the next moment.
  askForEvent(...question).catch(() => askForEvent(...question));

/**
 * The same, and the cache takes the answer over. It never loses an event that the server has no longer: a form may be
 * showing that.
 */
export async function refreshStoredEvent(...question: Parameters<typeof findStoredEvent>) {
  const [client, address] = question;
  const event = await findStoredEvent(...question);
  if (event) client.writeQuery({ ...toQuery(address), data: { event: event as unknown as Event } });
  return event;
}
