import { useApolloClient } from '@apollo/client/react';
import { MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { BridgeEventType } from '@quillon-core/bridge';
import { useCallback, useEffect } from 'react';
import { getGraphQLErrors } from '../common/graphql/errors';
import { useBridgeSubscription } from '../hooks/useBridgeSubscription';

/** Somebody may be looking at an empty page, but a server that is down needs its rest. */
const FIRST_PAUSE = 5 * MILLISEC_IN_SEC;
const LONGEST_PAUSE = 30 * MILLISEC_IN_SEC;

/**
 * Asks again for what a screen is waiting for in vain, since the phone was offline or the server down. A server that
 * has answered with an error has answered.
 */
export function useRetryUnanswered(): void {
  const client = useApolloClient();
  /** Gives back whether there was anything to ask for. */
  const retry = useCallback(() => {
    const unanswered = [...client.getObservableQueries()].filter((query) => {
      const { error, loading } = query.getCurrentResult();
      return error && !loading && !getGraphQLErrors(error).length;
    });
    // A further failure is the query's own affair, as the first one was.
    for (const query of unanswered) query.refetch().catch(() => {});
    return unanswered.length > 0;
  }, [client]);

  useBridgeSubscription(BridgeEventType.Poll, retry, [retry]);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const retryAfter = (pause: number) => {
      timer = setTimeout(() => {
        retryAfter(retry() ? Math.min(2 * pause, LONGEST_PAUSE) : FIRST_PAUSE);
      }, pause);
    };
    retryAfter(FIRST_PAUSE);
    return () => clearTimeout(timer);
  }, [retry]);
}
