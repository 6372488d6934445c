import type { Logger } from '../common/logger/Logger';
import type { FeaturesService } from '../common/user/FeaturesService';
import type { UserService } from '../common/user/UserService';
import type { CalendarsService } from '../services/CalendarsService';
import type { FlagsService } from '../services/FlagsService';
import type { ExternalRouter } from './ExternalRouter';

/** What the store's handlers use of the services. */
export interface StoreDependencies {
  calendarsService: Pick<CalendarsService, 'calendars' | 'editableCalendars' | 'fetch' | 'setActiveCalendar'>;
  userService: Pick<UserService, 'user'>;
  featuresService: Pick<FeaturesService, 'features'>;
  flagsService: Pick<FlagsService, 'flags' | 'set'>;
  loggerService: Pick<Logger, 'send' | 'log'>;
  /** Leads back to where the client was opened from. */
  externalRouter: Pick<ExternalRouter, 'back'>;
}
