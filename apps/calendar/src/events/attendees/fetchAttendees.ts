import type { ApolloClient } from '@apollo/client/core';
import {
  type AttendeesConnection,
  FetchAttendeesEventQuery,
  type FetchAttendeesEventVariables,
} from '@quillon/calendar-api';

/**
 * Fetches up to `firstAttendees` attendees, in several requests if the server limits the size of a page. Bypasses the
 * cache, which only keeps one list per event.
 */
export async function fetchAttendees(
  client: ApolloClient,
  variables: FetchAttendeesEventVariables,
): Promise<AttendeesConnection | undefined> {
  const { data } = await client.query({
    query: FetchAttendeesEventQuery,
    variables,
    fetchPolicy: 'no-cache',
  });
  const page = data?.event?.attendeesConnection;
  const cursor = page?.edges.at(-1)?.cursor;
  if (!page?.pageInfo.hasNextPage || !cursor) return page;
  const firstAttendees = (variables.firstAttendees ?? 0) - page.edges.length;
  if (firstAttendees <= 0) return page;

  const rest = await fetchAttendees(client, { ...variables, firstAttendees, cursor });
  return rest && { ...rest, edges: [...page.edges, ...rest.edges] };
}
