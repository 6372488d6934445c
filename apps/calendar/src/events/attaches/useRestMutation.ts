import { useApolloClient } from '@apollo/client/react';
import type { CloudVariables, TypedDocument } from '@quillon/calendar-api';
import { useCallback } from 'react';

/** An operation of the file cloud, to be called with the path that it is about. */
export function useRestMutation<Data>(mutation: TypedDocument<Data, CloudVariables>) {
  const client = useApolloClient();
  return useCallback(
    async (pathname: string): Promise<Data | undefined> => {
      const variables: CloudVariables = { isOauthRest: true, pathname, input: {} };
      // Nobody reads these answers from the cache.
      const { data } = await client.mutate({ mutation, variables, fetchPolicy: 'no-cache' });
      return data;
    },
    [client, mutation],
  );
}
