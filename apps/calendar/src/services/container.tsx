import type { ApolloClient } from '@apollo/client';
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import type { Logger } from '../common/logger/Logger';
import type { OAuthService } from '../common/oauth/types';
import { FeaturesService } from '../common/user/FeaturesService';
import { UserService } from '../common/user/UserService';
import { ApiService } from './ApiService';
import { createAttendeeAvatarUrl } from './avatarUrl';
import { CalendarsService } from './CalendarsService';
import { CallApiService } from './CallApiService';
import { CallService } from './CallService';
import { ContactsService } from './ContactsService';
import { EventsService } from './EventsService';
import { FlagsService } from './FlagsService';
import { FreeBusyService } from './FreeBusyService';
import { HolidaysService } from './HolidaysService';
import { HubService } from './HubService';
import { LegacyBrendleService } from './LegacyBrendleService';
import { LocalStorageService } from './LocalStorageService';

interface CommonServicesOptions {
  /** The signed-in user's e-mail, or an empty string if it isn't known yet. */
  email: string;
  client: ApolloClient;
  loggerService: Logger;
  oauthApiService: OAuthService;
  source: string;
  /** Base address of the messenger's API. */
  konvoOauthUrl: string;
}

/**
 * Creates the services that live as long as the page. Their order matters, because those that subscribe to the user's
 * record are notified in the order in which they were created.
 */
export function initCommonServices({
  email,
  client,
  loggerService,
  oauthApiService,
  source,
  konvoOauthUrl,
}: CommonServicesOptions) {
  const hubService = new HubService();
  const apiService = new ApiService(client);
  const callApiService = new CallApiService(oauthApiService, loggerService);
  const localStorageService = new LocalStorageService();
  const userService = new UserService(client, loggerService);
  const featuresService = new FeaturesService(userService);
  const holidaysService = new HolidaysService(client);
  return {
    /** For components outside the GraphQL client's provider. */
    client,
    hubService,
    callApiService,
    localStorageService,
    userService,
    calendarsService: new CalendarsService(apiService),
    callService: new CallService(callApiService),
    featuresService,
    legacyBrendleService: new LegacyBrendleService(),
    eventsService: new EventsService(localStorageService, apiService, hubService),
    holidaysService,
    freeBusyService: new FreeBusyService(apiService, userService, holidaysService),
    contactsService: new ContactsService(
      email,
      oauthApiService,
      featuresService,
      hubService,
      source,
      konvoOauthUrl,
    ),
    flagsService: new FlagsService(localStorageService),
    attendeeAvatarUrl: createAttendeeAvatarUrl(oauthApiService),
    loggerService,
  };
}

export type CommonServices = ReturnType<typeof initCommonServices>;

export const CommonServicesContext = createContext<{ commonServices: CommonServices | null }>({
  commonServices: null,
});

export function CommonServicesProvider({
  commonServices,
  children,
}: {
  commonServices: CommonServices;
  children: ReactNode;
}) {
  const value = useMemo(() => ({ commonServices }), [commonServices]);
  return <CommonServicesContext value={value}>{children}</CommonServicesContext>;
}

export const useCommonServices = () => useContext(CommonServicesContext);

const OauthServiceContext = createContext<OAuthService | null>(null);

/** Provides the page's OAuth token service to screens that send signed requests themselves. */
export const OauthServiceProvider = OauthServiceContext.Provider;

export const useOauthService = () => useContext(OauthServiceContext);
