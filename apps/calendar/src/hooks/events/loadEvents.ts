import type { ApolloClient } from '@apollo/client/core';
import type { FetchEventsData, FetchEventsVariables, TypedDocument } from '@quillon/calendar-api';

export type EventsQuery = TypedDocument<FetchEventsData, FetchEventsVariables>;

interface LoadEventsOptions {
  query: EventsQuery;
  variables: FetchEventsVariables;
  headers?: Record<string, string>;
  signal?: AbortSignal;
  /** Asked when the answer is there: whether it goes into the cache. Every one does when absent. */
  accept?: () => boolean;
}

/** Brings the events of a range from the server into the cache, where all watches see them. */
export async function loadEvents(
  client: ApolloClient,
  { query, variables, headers, signal, accept = () => true }: LoadEventsOptions,
): Promise<FetchEventsData | undefined> {
  const { data } = await client.query({
    query,
    variables,
    // Loads that ask for the same range must not be joined: whoever aborts one would end the other too.
    context: { headers, fetchOptions: { signal }, queryDeduplication: false },
    // Otherwise the client would read the whole range back from the cache, for nobody.
    fetchPolicy: 'no-cache',
  });
  if (data && accept()) client.writeQuery({ query, variables, data });
  return data;
}
