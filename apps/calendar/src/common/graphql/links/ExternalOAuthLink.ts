import { ApolloLink } from '@apollo/client/link';
import { send } from '@quillon-core/bridge';
import { from, switchMap } from 'rxjs';
import { isWebview } from '../../../utils/source';
import type { OAuthService } from '../../oauth/types';

/** Most hosts bring the first token by themselves, and need a moment for it; others wait to be asked. */
const ASK_DELAY = 2000;

const askForToken = async () => send('RefreshOauthToken');

/** Holds operations back until the first request for a token has settled, then lets them go in their order. */
export class ExternalOAuthLink extends ApolloLink {
  constructor(oauth: OAuthService, source: unknown) {
    const isHosted = isWebview(source);
    let isOpen = navigator.onLine && (!isHosted || Boolean(oauth.accessToken));
    let askTimer: ReturnType<typeof setTimeout> | undefined;
    let open = () => {};
    const opening = new Promise<void>((resolve) => {
      open = () => {
        isOpen = true;
        clearTimeout(askTimer);
        resolve();
      };
    });
    oauth.fetchToken().then(open, open);

    super((operation, forward) => {
      if (isOpen) return forward(operation);
      if (isHosted) askTimer ??= setTimeout(() => askForToken().catch(open), ASK_DELAY);
      return from(opening).pipe(switchMap(() => forward(operation)));
    });
  }
}
