import type { ApolloClient, DocumentNode, OperationVariables } from '@apollo/client/core';
import { useApolloClient } from '@apollo/client/react';
import { MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { useState } from 'react';
import { type SaveContext, withRequestTimeout } from '../../common/graphql/withRequestTimeout';

const SECOND_REFETCH_DELAY = 5 * MILLISEC_IN_SEC;

export interface CalendarChangeOptions {
  /** Queries to refetch after the change, even if no component uses them. The promise of the change waits for them. */
  refetchQueries?: DocumentNode[];
}

/** Sends changes of calendars. A successful change doesn't fail if its queries can't be refetched. */
export function useCalendarMutation({ refetchQueries = [] }: CalendarChangeOptions = {}) {
  const client = useApolloClient();
  const [loading, setLoading] = useState(false);

  /** Refetches a query. Its response replaces the list in the cache, which updates components that show calendars. */
  const reload = (query: DocumentNode, context: SaveContext) =>
    client
      .watchQuery({
        query,
        fetchPolicy: 'standby',
        // The response to an identical request in progress may be older than the change.
        context: { ...context, queryDeduplication: false },
      })
      .refetch();

  const mutate = async <Data, Variables extends OperationVariables>(
    options: ApolloClient.MutateOptions<Data, Variables>,
  ): Promise<ApolloClient.MutateResult<Data>> => {
    const reloadAll = () =>
      Promise.allSettled(
        refetchQueries.map((query) => withRequestTimeout((context) => reload(query, context))),
      );
    setLoading(true);
    try {
      const result = await withRequestTimeout((context) =>
        client.mutate<Data, Variables>({ ...options, context }),
      );
      if (result.data) await reloadAll();
      return result;
    } finally {
      setLoading(false);
      // The first response may still lack the change, because the server's replicas lag behind, and a request without
      // a response may have been carried out. Calendars aren't polled, so the list would stay wrong until the next start.
      setTimeout(reloadAll, SECOND_REFETCH_DELAY);
    }
  };

  return { mutate, loading };
}
