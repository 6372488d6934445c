import { ApolloLink } from '@apollo/client/link';
import { isExternalOauth } from '../../../utils/buildOptions';
import { isKonvoDesktop, Source } from '../../../utils/source';
import type { Logger } from '../../logger/Logger';
import type { OAuthService } from '../../oauth/types';
import type { TransportService } from '../../transport/TransportService';
import { createAuthLink } from './createAuthLink';
import { createHeadersLink } from './createHeadersLink';
import { createHttpLink } from './createHttpLink';
import { createOauthRestLink } from './createOauthRestLink';
import { ExternalOAuthLink } from './ExternalOAuthLink';
import { createErrorLoggerLink, createResponseLoggerLink } from './loggerLinks';
import { createRetryCSRFLink, createRetrySDCLink, type SessionService } from './retryLinks';

export interface CalendarApiLinkOptions {
  /** Where the client was opened from. */
  source?: unknown;
  email?: string;
  auth: SessionService;
  transport: Pick<TransportService, 'call'>;
  oauth: OAuthService;
  logger?: Logger;
  /** Set if the messenger's desktop build signs in with a session ID, which makes login recovery unnecessary. */
  usePlovrek?: boolean;
}

/** Creates the client's link chain: links that restore a lost login, then logging, then the HTTP request. */
export function initCalendarApiLink(options: CalendarApiLinkOptions): ApolloLink {
  const { source, email, auth, transport, oauth, logger, usePlovrek = false } = options;
  const useOAuth = isExternalOauth() || source === Source.KONVO_TOUCH;

  const recovery = () => {
    if (usePlovrek && isKonvoDesktop(source)) return [];
    if (useOAuth) return [new ExternalOAuthLink(oauth, source)];
    return [
      createRetrySDCLink(auth),
      createRetryCSRFLink(transport),
      createAuthLink(source, logger),
      createHeadersLink(email),
    ];
  };

  return ApolloLink.split(
    ({ variables }) => variables.isOauthRest === true,
    createOauthRestLink(oauth),
    ApolloLink.from([
      ...recovery(),
      createResponseLoggerLink(logger),
      createErrorLoggerLink(logger),
      createHttpLink({ useOAuth, oauth, transport }),
    ]),
  );
}
