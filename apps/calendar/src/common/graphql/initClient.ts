import { ApolloClient } from '@apollo/client/core';
import { getStorage } from '@quillon-core/bridge';
import { delay } from 'es-toolkit';
import { getUrlParams } from '../../utils/urlParams';
import type { Logger } from '../logger/Logger';
import { UserService } from '../user/UserService';
import { canHostLogIn, hasHost } from './hasHost';
import { initCache } from './initCache';
import { type CalendarApiLinkOptions, initCalendarApiLink } from './links/initCalendarApiLink';

/** Followed by the user's e-mail, because several people may use one device. */
const CACHE_KEY_PREFIX = 'calendar-cache-';

/** How long the page may stay blank while it waits for the user query, in ms. */
const USER_TIMEOUT = 10_000;

/**
 * Returns the e-mail of the signed-in user, or an empty string if it is unknown. The e-mail in the URL is trusted only
 * inside a host app: in a shared browser it may be another person's, and would open their cached calendar.
 */
export async function getEmailBySource(
  client: ApolloClient,
  logger: Logger,
  source: unknown,
): Promise<string> {
  const { email } = hasHost(source) ? getUrlParams(window.location.href) : {};
  if (email) return String(email);
  const fetching = new UserService(client, logger).fetch();
  // No timeout if the host app may be waiting for the user to log in.
  const user = await (canHostLogIn(source) ? fetching : Promise.race([fetching, delay(USER_TIMEOUT)]));
  return user?.email ?? '';
}

export interface InitClientOptions extends Omit<CalendarApiLinkOptions, 'email'> {
  logger: Logger;
  needPersistCache?: boolean;
}

/** Creates the page's GraphQL client and restores the user's cache from the last visit. */
export async function initClient({
  needPersistCache = true,
  ...options
}: InitClientOptions): Promise<ApolloClient> {
  const { logger, source } = options;
  // The stored copy is found by the user's e-mail, which may have to be fetched first by a temporary client.
  const firstClient = new ApolloClient({
    cache: initCache(logger),
    link: initCalendarApiLink({ ...options, email: '' }),
    // Nothing reads this cache, so writing the response to it would only cost time.
    defaultOptions: { query: { fetchPolicy: 'no-cache' } },
  });
  const email = await getEmailBySource(firstClient, logger, source);
  // Otherwise a late response could create a new user a second time.
  firstClient.stop();

  const cache = initCache(logger);
  const storage = await getStorage(logger);
  // Without an e-mail, all unidentified users would share one copy.
  if (needPersistCache && email) await cache.persist(storage, `${CACHE_KEY_PREFIX}${email}`);

  return new ApolloClient({
    cache,
    link: initCalendarApiLink({ ...options, email }),
    // By default, a refetch would remove the user's fields that other queries have stored.
    defaultOptions: { watchQuery: { refetchWritePolicy: 'merge' } },
  });
}

/** Creates the client of the web front end synchronously, with a cache that isn't persisted. */
export const initWebClient = (
  auth: CalendarApiLinkOptions['auth'],
  oauth: CalendarApiLinkOptions['oauth'],
  transport: CalendarApiLinkOptions['transport'],
): ApolloClient =>
  new ApolloClient({
    cache: initCache(),
    link: initCalendarApiLink({ email: window.CURRENT_USER?.email, auth, oauth, transport }),
  });
