import type { ApolloLink } from '@apollo/client/link';
import { type BridgeEvent, BridgeEventType, send, subscribe, unsubscribe } from '@quillon-core/bridge';
import { throttle } from 'es-toolkit';
import { defer, EMPTY, merge, Observable, type Subscription } from 'rxjs';
import type { Logger } from '../../logger/Logger';
import { hasHost } from '../hasHost';
import { redirectToAccount } from '../redirectToAccount';
import { handleGQLErrors } from './handleGQLErrors';
import type { Forward, Operation, Result } from './types';

export const AUTH_REFRESH_RE = 'no_auth';

/** Sends the operation again at the host's first report of a login, and only then: it may be a mutation. */
export const subscribeExternalAuth = (operation: Operation, forward: Forward): Observable<Result> =>
  new Observable((observer) => {
    let resent: Subscription | undefined;
    const listener = ({ type }: BridgeEvent) => {
      if (type !== BridgeEventType.GetAuthSuccess) return;
      unsubscribe(listener);
      resent = forward(operation).subscribe(observer);
    };
    subscribe(listener);
    return () => {
      unsubscribe(listener);
      resent?.unsubscribe();
    };
  });

/** Asks the host for a login. The operation waits for it as long as it takes. */
export const webviewAuthRefresh = (operation: Operation, forward: Forward): Observable<Result> =>
  merge(
    // Listens before it asks: a host may answer at once.
    subscribeExternalAuth(operation, forward),
    defer(() => {
      send('HandleAuthError');
      return EMPTY;
    }),
  );

/** On a slow phone the account page takes its time, and who leaves for it anew begins to wait anew. */
const LEAVE_PAUSE = 30_000;

/** Gets a lost login back: from the host where there is one, else on the account page. */
export const createAuthLink = (source: unknown, logger?: Logger): ApolloLink => {
  const leave = throttle(() => redirectToAccount(logger), LEAVE_PAUSE, { edges: ['leading'] });
  return handleGQLErrors(
    (message) => message.includes(AUTH_REFRESH_RE),
    (operation, forward) => {
      if (hasHost(source)) return webviewAuthRefresh(operation, forward);
      leave();
      return undefined;
    },
  );
};
