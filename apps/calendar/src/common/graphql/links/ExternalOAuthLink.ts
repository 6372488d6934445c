import { ApolloLink } from '@apollo/client/link';
import { from, switchMap } from 'rxjs';
import { isWebview } from '../../../utils/source';
import type { OAuthService } from '../../oauth/types';

/** Holds operations back until the first request for a token has settled, then lets them go in their order. */
export class ExternalOAuthLink extends ApolloLink {
  constructor(oauth: OAuthService, source: unknown) {
    const isClosed = !navigator.onLine || (isWebview(source) && !oauth.accessToken);
    let opening: Promise<void> | undefined;
    const open = () => {
      opening = undefined;
    };
    const firstToken = oauth.fetchToken().then(open, open);
    if (isClosed) opening = firstToken;

    super((operation, forward) =>
      opening ? from(opening).pipe(switchMap(() => forward(operation))) : forward(operation),
    );
  }
}
