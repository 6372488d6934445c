import { useApolloClient } from '@apollo/client/react';
import { MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { BridgeEventType } from '@quillon-core/bridge';
import { useCallback, useEffect } from 'react';
import { getGraphQLErrors } from '../common/graphql/errors';
import { responseToStatus } from '../common/transport/gqlStatus';
import { isUserNotFoundError } from '../common/user/UserService';
import { useBridgeSubscription } from '../hooks/useBridgeSubscription';
import { useCommonServices } from '../services/container';

/** The first retries are quick, because the user may see an empty page. Later ones spare a server that is down. */
const FIRST_PAUSE = 5 * MILLISEC_IN_SEC;
const LONGEST_PAUSE = 30 * MILLISEC_IN_SEC;

/** Whether the same query may succeed later: there was no response, or the server itself has failed. */
function isTemporary(error: unknown): boolean {
  const status = responseToStatus({ errors: getGraphQLErrors(error) });
  return status === null || status >= 500;
}

/**
 * Retries queries that failed because the phone was offline or the server was down or had an internal error, and those
 * that a new user sent before being created. Doesn't retry queries whose response was another error.
 */
export function useRetryFailedQueries(): void {
  const client = useApolloClient();
  const { commonServices } = useCommonServices();
  /** Returns whether there was anything to retry. */
  const retry = useCallback(() => {
    const failedQueries = [...client.getObservableQueries()].filter((query) => {
      const { error, loading } = query.getCurrentResult();
      return error && !loading && (isTemporary(error) || isUserNotFoundError(error));
    });
    // If the retry fails, the query reports the error itself, as it did the first time.
    for (const query of failedQueries) query.refetch().catch(() => {});
    return failedQueries.length > 0;
  }, [client]);

  useBridgeSubscription(BridgeEventType.Poll, retry, [retry]);
  useEffect(() => {
    const subscription = commonServices?.userService.user.subscribe(retry);
    return () => subscription?.unsubscribe();
  }, [commonServices, retry]);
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
