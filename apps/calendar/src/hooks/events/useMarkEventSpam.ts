import { useApolloClient } from '@apollo/client/react';
import { type ComplaintEventSpamInput, ComplaintSpamMutation } from '@quillon/calendar-api';
import { useCallback } from 'react';
import { reloadEvents } from '../../common/graphql/reloadEvents';

/** Reports an event as spam. With `isRefetchEvents`, also reloads all visible ranges before the promise resolves. */
export function useMarkEventSpam() {
  const client = useApolloClient();

  return useCallback(
    async (event: ComplaintEventSpamInput, isRefetchEvents = false) => {
      const result = await client.mutate({ mutation: ComplaintSpamMutation, variables: { event } });
      if (isRefetchEvents) await reloadEvents();
      return result;
    },
    [client],
  );
}
