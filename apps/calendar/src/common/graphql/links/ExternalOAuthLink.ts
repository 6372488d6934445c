import { ApolloLink } from '@apollo/client/link';
import { send } from '@quillon-core/bridge';
import { from, switchMap } from 'rxjs';
import { isWebview } from '../../../utils/source';
import type { OAuthService } from '../../oauth/types';

/** In ms. Most hosts send the first token on their own after a moment, others only on request. */
const TOKEN_REQUEST_DELAY = 2000;

const requestToken = async () => send('RefreshOauthToken');

/**
 * Queues operations until the first token request has settled, then forwards them in order. If the page starts online,
 * this only applies in a host app that hasn't sent a token yet.
 */
export class ExternalOAuthLink extends ApolloLink {
  constructor(oauth: OAuthService, source: unknown) {
    const isHosted = isWebview(source);
    let isOpen = navigator.onLine && (!isHosted || Boolean(oauth.accessToken));
    let requestTimer: ReturnType<typeof setTimeout> | undefined;
    let open = () => {};
    const opening = new Promise<void>((resolve) => {
      open = () => {
        isOpen = true;
        clearTimeout(requestTimer);
        resolve();
      };
    });
    oauth.fetchToken().then(open, open);

    super((operation, forward) => {
      if (isOpen) return forward(operation);
      if (isHosted) requestTimer ??= setTimeout(() => requestToken().catch(open), TOKEN_REQUEST_DELAY);
      return from(opening).pipe(switchMap(() => forward(operation)));
    });
  }
}
