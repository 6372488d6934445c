/*
 * Keeps client-only state in the Apollo cache. The hook reads it with a query that doesn't go to
 * the network, and its setter writes to that same query, which updates the components that watch
 * it.
 */
import { useApolloClient, useQuery } from '@apollo/client/react';
import { type ApolloLocalState, ApolloLocalStateQuery } from '@quillon/calendar-api';
import { useCallback } from 'react';

export const defaultApolloLocalState: ApolloLocalState = {
  activeCalendarUid: null,
  updatedEventIntervals: [],
};

type Update = Partial<ApolloLocalState> | ((state: ApolloLocalState) => Partial<ApolloLocalState>);

/** State that exists only on the client. Fields that are missing in an update keep their values. */
export function useApolloLocalState() {
  const { cache } = useApolloClient();
  const { data } = useQuery(ApolloLocalStateQuery, { fetchPolicy: 'cache-only' });

  const setApolloLocalState = useCallback(
    (update: Update) => {
      const query = ApolloLocalStateQuery;
      // Reads the cache at the time of the call, not the rendered `data`, so that several updates
      // before the next render build on each other.
      const state =
        typeof update === 'function' ? update(cache.readQuery({ query }) ?? defaultApolloLocalState) : update;
      cache.writeQuery({ query, data: state as ApolloLocalState });
    },
    [cache],
  );

  return { apolloLocalState: data ?? defaultApolloLocalState, setApolloLocalState };
}
