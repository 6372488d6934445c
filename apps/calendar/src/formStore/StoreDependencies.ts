/*
 * Narrows the app's services to the members that epics may call, and reaches them as the third
 * argument of a `StoreHandler`. An epic that needs another member has to have it added here first.
 * In return, a test can pass a small stub, such as a `freeBusyService` with just two functions.
 */
import type { CommonServices } from '../services/container';
import type { ExternalRouter } from './ExternalRouter';

/** The parts of the services that the store's handlers can use. */
export interface StoreDependencies {
  calendarsService: Pick<
    CommonServices['calendarsService'],
    | 'calendars'
    | 'editableCalendars'
    | 'activeCalendar'
    | 'currentCalendar'
    | 'fetch'
    | 'setActiveCalendar'
    | 'getCalendarById'
  >;
  userService: Pick<CommonServices['userService'], 'user'>;
  featuresService: Pick<CommonServices['featuresService'], 'features' | 'has'>;
  flagsService: Pick<CommonServices['flagsService'], 'flags' | 'set'>;
  loggerService: Pick<CommonServices['loggerService'], 'send' | 'log'>;
  /**
   * One request uses both: each result of `loadForEvent` leads to a call of `getSuggestsFor` for
   * the same dates.
   */
  freeBusyService: Pick<CommonServices['freeBusyService'], 'loadForEvent' | 'getSuggestsFor'>;
  contactsService: Pick<CommonServices['contactsService'], 'search'>;
  callService: Pick<CommonServices['callService'], 'fetch' | 'reset' | 'callTo'>;
  eventsService: Pick<
    CommonServices['eventsService'],
    'changeEvent' | 'reactEvent' | 'deleteEvent' | 'markEventSpam'
  >;
  holidaysService: Pick<CommonServices['holidaysService'], 'fetch'>;
  hubService: Pick<CommonServices['hubService'], 'date' | 'setDate' | 'pub' | 'sub' | 'unsub' | 'event'>;
  legacyBrendleService: CommonServices['legacyBrendleService'];
  attendeeAvatarUrl: CommonServices['attendeeAvatarUrl'];
  /** Returns to where the client was opened from. */
  externalRouter: Pick<ExternalRouter, 'back'>;
}
