import { useApolloClient } from '@apollo/client/react';
import { MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { BridgeEventType } from '@quillon-core/bridge';
import { useCallback, useEffect } from 'react';
import { getGraphQLErrors } from '../common/graphql/errors';
import { useBridgeSubscription } from '../hooks/useBridgeSubscription';

/** As often as the events are polled. */
const INTERVAL = 30 * MILLISEC_IN_SEC;

/**
 * Asks again for what a screen is waiting for in vain, since the phone was offline or the server down. A server that
 * has answered with an error has answered.
 */
export function useRetryUnanswered(): void {
  const client = useApolloClient();
  const retry = useCallback(() => {
    for (const query of client.getObservableQueries()) {
      const { error, loading } = query.getCurrentResult();
      // A further failure is the query's own affair, as the first one was.
      if (error && !loading && !getGraphQLErrors(error).length) query.refetch().catch(() => {});
    }
  }, [client]);

  useBridgeSubscription(BridgeEventType.Poll, retry, [retry]);
  useEffect(() => {
    const timer = setInterval(retry, INTERVAL);
    return () => clearInterval(timer);
  }, [retry]);
}
