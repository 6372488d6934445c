import { useApolloClient } from '@apollo/client/react';
import type { CloudVariables, TypedDocument } from '@quillon/calendar-api';
import { useCallback } from 'react';

/** Returns a function that sends a file cloud mutation for the given path. */
export function useRestMutation<Data>(mutation: TypedDocument<Data, CloudVariables>) {
  const client = useApolloClient();
  return useCallback(
    async (pathname: string): Promise<Data | undefined> => {
      const variables: CloudVariables = { isOauthRest: true, pathname, input: {} };
      // These responses are never read from the cache.
      const { data } = await client.mutate({ mutation, variables, fetchPolicy: 'no-cache' });
      return data;
    },
    [client, mutation],
  );
}
