import { useApolloClient } from '@apollo/client/react';
import { MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { BridgeEventType } from '@quillon-core/bridge';
import { useCallback, useEffect } from 'react';
import { getGraphQLErrors } from '../common/graphql/errors';
import { useBridgeSubscription } from '../hooks/useBridgeSubscription';

/** The first retries are quick, because the user may see an empty page. Later ones spare a server that is down. */
const FIRST_PAUSE = 5 * MILLISEC_IN_SEC;
const LONGEST_PAUSE = 30 * MILLISEC_IN_SEC;

/**
 * Retries queries that got no response because the phone was offline or the server was down. Doesn't retry queries
 * whose response was an error.
 */
export function useRetryFailedQueries(): void {
  const client = useApolloClient();
  /** Returns whether there was anything to retry. */
  const retry = useCallback(() => {
    const failedQueries = [...client.getObservableQueries()].filter((query) => {
      const { error, loading } = query.getCurrentResult();
      return error && !loading && !getGraphQLErrors(error).length;
    });
    // If the retry fails, the query reports the error itself, as it did the first time.
    for (const query of failedQueries) query.refetch().catch(() => {});
    return failedQueries.length > 0;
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
