import type { ApolloClient, DocumentNode, OperationVariables } from '@apollo/client/core';
import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { limitWait, type SaveContext } from '../../common/graphql/limitWait';

export interface CalendarChangeOptions {
  /** What to load anew once the change is done, shown or not; its promise waits for that. */
  refetchQueries?: DocumentNode[];
}

/** Sends changes to calendars. One that is done never counts as failed because the queries could not be loaded anew. */
export function useCalendarMutation({ refetchQueries = [] }: CalendarChangeOptions = {}) {
  const client = useApolloClient();
  const [loading, setLoading] = useState(false);

  /** Whoever shows the calendars hears of the answer through the cache, in which it replaces the list. */
  const reload = (query: DocumentNode, context: SaveContext) =>
    client
      .watchQuery({
        query,
        fetchPolicy: 'standby',
        // An equal request that is under way may have been answered before the change.
        context: { ...context, queryDeduplication: false },
      })
      .refetch();

  const mutate = async <Data, Variables extends OperationVariables>(
    options: ApolloClient.MutateOptions<Data, Variables>,
  ): Promise<ApolloClient.MutateResult<Data>> => {
    setLoading(true);
    try {
      const answer = await limitWait((context) => client.mutate<Data, Variables>({ ...options, context }));
      if (answer.data) {
        const reloads = refetchQueries.map((query) => limitWait((context) => reload(query, context)));
        await Promise.allSettled(reloads);
      }
      return answer;
    } finally {
      setLoading(false);
    }
  };

  return { mutate, loading };
}
