import type { ApolloLink } from '@apollo/client/link';
import { type BridgeEvent, BridgeEventType, send, subscribe, unsubscribe } from '@quillon-core/bridge';
import { throttle } from 'es-toolkit';
import { defer, EMPTY, merge, Observable, type Subscription } from 'rxjs';
import type { Logger } from '../../logger/Logger';
import { canHostLogIn } from '../hasHost';
import { redirectToAccount } from '../redirectToAccount';
import { handleGQLErrors } from './handleGQLErrors';
import type { Forward, Operation, Result } from './types';

export const AUTH_REFRESH_RE = 'no_auth';

/** Resends the operation when the host reports a login. Only once, because it may be a mutation. */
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

/** Asks the host to log the user in, and resends the operation afterwards. There is no timeout. */
export const webviewAuthRefresh = (operation: Operation, forward: Forward): Observable<Result> =>
  merge(
    // Subscribes before sending the request, because the host may respond synchronously.
    subscribeExternalAuth(operation, forward),
    defer(() => {
      send('HandleAuthError');
      return EMPTY;
    }),
  );

/** In ms. The account page loads slowly on some phones, and another redirect would restart the loading. */
const REDIRECT_INTERVAL = 30_000;

/** Restores a lost login: through the host if it can do that, otherwise on the account page. */
export const createAuthLink = (source: unknown, logger?: Logger): ApolloLink => {
  const redirect = throttle(() => redirectToAccount(logger), REDIRECT_INTERVAL, { edges: ['leading'] });
  return handleGQLErrors(
    (message) => message.includes(AUTH_REFRESH_RE),
    (operation, forward) => {
      if (canHostLogIn(source)) return webviewAuthRefresh(operation, forward);
      redirect();
      return undefined;
    },
  );
};
