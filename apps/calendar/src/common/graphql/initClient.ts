import { ApolloClient } from '@apollo/client/core';
import { getStorage } from '@quillon-core/bridge';
import { delay } from 'es-toolkit';
import { getUrlParams } from '../../utils/urlParams';
import type { Logger } from '../logger/Logger';
import { UserService } from '../user/UserService';
import { hasHost } from './hasHost';
import { initCache } from './initCache';
import { type CalendarApiLinkOptions, initCalendarApiLink } from './links/initCalendarApiLink';

/** Each person's copy of the cache has a key of its own: several may use one device. */
const CACHE_KEY_PREFIX = 'calendar-cache-';

/** How long a page may stay white for a server that does not answer, in ms. */
const USER_TIMEOUT = 10_000;

/**
 * The e-mail of the signed-in person; the empty text when it cannot be learned. Only a host is taken at the address's word:
 * in a shared browser anybody's e-mail may stand there, and would open what this person's calendar has left.
 */
export async function getEmailBySource(
  client: ApolloClient,
  logger: Logger,
  source: unknown,
): Promise<string> {
  const isHosted = hasHost(source);
  const { email } = isHosted ? getUrlParams(window.location.href) : {};
  if (email) return String(email);
  const fetching = new UserService(client, logger).fetch();
  // A host may be asking for a login meanwhile, and people take their time for that.
  const user = await (isHosted ? fetching : Promise.race([fetching, delay(USER_TIMEOUT)]));
  return user?.email ?? '';
}

export interface InitClientOptions extends Omit<CalendarApiLinkOptions, 'email'> {
  logger: Logger;
  needPersistCache?: boolean;
}

/** Builds the page's GraphQL client, with everything in its cache that this person saw last time. */
export async function initClient({
  needPersistCache = true,
  ...options
}: InitClientOptions): Promise<ApolloClient> {
  const { logger, source } = options;
  // Whose copy to restore is known only after a first question, for which a client must exist.
  const firstClient = new ApolloClient({
    cache: initCache(logger),
    link: initCalendarApiLink({ ...options, email: '' }),
    // Nobody reads this cache: filing the answer would only cost time.
    defaultOptions: { query: { fetchPolicy: 'no-cache' } },
  });
  const email = await getEmailBySource(firstClient, logger, source);
  // An answer that comes too late would create a new user a second time.
  firstClient.stop();

  const cache = initCache(logger);
  const storage = await getStorage(logger);
  // Without an e-mail the copy would be shared by everybody who could not be recognised.
  if (needPersistCache && email) await cache.persist(storage, `${CACHE_KEY_PREFIX}${email}`);

  return new ApolloClient({
    cache,
    link: initCalendarApiLink({ ...options, email }),
    // Else the answer to a query that is asked again takes away what other queries know of the same user.
    defaultOptions: { watchQuery: { refetchWritePolicy: 'merge' } },
  });
}

/** The client of the web front end: ready at once, nothing stored. */
export const initWebClient = (
  auth: CalendarApiLinkOptions['auth'],
  oauth: CalendarApiLinkOptions['oauth'],
  transport: CalendarApiLinkOptions['transport'],
): ApolloClient =>
  new ApolloClient({
    cache: initCache(),
    link: initCalendarApiLink({ email: window.CURRENT_USER?.email, auth, oauth, transport }),
  });
