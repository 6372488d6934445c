import type { ApolloLink } from '@apollo/client/link';
import { catchError, defer, map, mergeAll, of } from 'rxjs';
import type { TransportService } from '../../transport/TransportService';
import { GQL_PREFIX } from '../../transport/zorvans';
import { getCookie } from '../getCookie';
import { CSRF_COOKIE, CSRF_HEADER } from './createHeadersLink';
import { handleGQLErrors } from './handleGQLErrors';

/** Renews the session's cookies. */
export interface SessionService {
  getSdc(): Promise<unknown>;
}

/** Renews an expired session and retries the operation once. If the renewal fails, the original failure is kept. */
export const createRetrySDCLink = (auth: SessionService): ApolloLink =>
  handleGQLErrors(
    (message) => message.includes('no_sdc'),
    (operation, forward, failedOutcome) =>
      defer(() => auth.getSdc()).pipe(
        map(() => forward(operation)),
        catchError(() => of(failedOutcome)),
        mergeAll(),
      ),
  );

/** Fetches a new CSRF cookie, which the back end sets with any response, and retries the operation once. */
export const createRetryCSRFLink = (transport: Pick<TransportService, 'call'>): ApolloLink =>
  handleGQLErrors(
    (message) => message.includes('csrf'),
    (operation, forward) =>
      defer(() => transport.call(GQL_PREFIX, { url: '/graphql?query={user{email}}' })).pipe(
        map(() => {
          operation.setContext(({ headers }) => ({
            headers: { ...headers, [CSRF_HEADER]: getCookie(CSRF_COOKIE) },
          }));
          return forward(operation);
        }),
        mergeAll(),
      ),
  );
