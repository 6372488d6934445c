import type { ApolloClient } from '@apollo/client/core';
import type { FetchEventsData, FetchEventsVariables, TypedDocument } from '@quillon/calendar-api';

export type EventsQuery = TypedDocument<FetchEventsData, FetchEventsVariables>;

interface LoadEventsOptions {
  query: EventsQuery;
  variables: FetchEventsVariables;
  headers?: Record<string, string>;
  signal?: AbortSignal;
  /** Called when the response has arrived. Returns whether to write it to the cache, which is the default. */
  accept?: () => boolean;
}

/** Fetches the events of a range and writes them to the cache, which updates all queries that watch it. */
export async function loadEvents(
  client: ApolloClient,
  { query, variables, headers, signal, accept = () => true }: LoadEventsOptions,
): Promise<FetchEventsData | undefined> {
  const { data } = await client.query({
    query,
    variables,
    // Loads of the same range must not be deduplicated, because aborting one would also abort the other.
    context: { headers, fetchOptions: { signal }, queryDeduplication: false },
    // Otherwise the client would also read the whole range back from the cache, which is unnecessary.
    fetchPolicy: 'no-cache',
  });
  if (data && accept()) client.writeQuery({ query, variables, data });
  return data;
}
