import type { ApolloClient, DocumentNode, OperationVariables } from '@apollo/client/core';
import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { type SaveContext, withRequestTimeout } from '../../common/graphql/withRequestTimeout';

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
    setLoading(true);
    try {
      const result = await withRequestTimeout((context) =>
        client.mutate<Data, Variables>({ ...options, context }),
      );
      if (result.data) {
        const reloads = refetchQueries.map((query) =>
          withRequestTimeout((context) => reload(query, context)),
        );
        await Promise.allSettled(reloads);
      }
      return result;
    } finally {
      setLoading(false);
    }
  };

  return { mutate, loading };
}
