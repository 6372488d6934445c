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

/** Renews an expired session, then sends the operation once more. Without a new session its failure stands. */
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

/** Any answer of the back end brings a fresh CSRF cookie; with it the operation is sent once more. */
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
