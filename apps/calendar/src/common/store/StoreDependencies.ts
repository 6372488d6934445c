import type { CalendarWithAttendees, UID, User } from '@quillon/calendar-api';
import type { Observable } from 'rxjs';
import type { EFlags } from '../flags/EFlags';
import type { Logger } from '../logger/Logger';

/**
 * What the store's handlers use of the services, which are built in a room below: the start function hands the
 * real ones in.
 */
export interface StoreDependencies {
  calendarsService: {
    /** Replays the latest list. */
    calendars: Observable<CalendarWithAttendees[]>;
    editableCalendars: Observable<CalendarWithAttendees[]>;
    fetch(): Observable<CalendarWithAttendees[]>;
    setActiveCalendar(uid: UID): void;
  };
  userService: { user: Observable<User> };
  featuresService: { features: Observable<readonly string[]> };
  flagsService: {
    /** Starts with the stored list, or null. */
    flags: Observable<readonly EFlags[] | null>;
    set(flag: EFlags): void;
  };
  loggerService: Pick<Logger, 'send' | 'log'>;
  /** Leads back to where the client was opened from. */
  externalRouter: { back(): void };
}
