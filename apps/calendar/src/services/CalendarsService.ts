import type { CalendarWithAttendees, UID } from '@quillon/calendar-api';
import { combineLatest, filter, map, mergeMap, type Observable, ReplaySubject, take } from 'rxjs';
import { isEditable } from '../helpers/calendars';
import type { ApiService } from './ApiService';

/** The user's calendars, and which of them new events go to. */
export class CalendarsService {
  readonly calendars: Observable<CalendarWithAttendees[]>;
  /** Silent until a calendar is made active; the empty text stands for none. */
  readonly activeCalendar = new ReplaySubject<UID>(1);
  /** The active calendar, null when the user has none with its uid. */
  readonly currentCalendar: Observable<CalendarWithAttendees | null>;
  readonly editableCalendars: Observable<CalendarWithAttendees[]>;
  readonly isEditable = isEditable;

  constructor(private readonly api: Pick<ApiService, 'calendars' | 'fetchCalendars'>) {
    this.calendars = api.calendars;
    this.currentCalendar = combineLatest([this.activeCalendar.pipe(filter(Boolean)), api.calendars]).pipe(
      map(([uid, calendars]) => calendars.find((calendar) => calendar.uid === uid) ?? null),
    );
    this.editableCalendars = api.calendars.pipe(map((calendars) => calendars.filter(isEditable)));
  }

  /** Completes without a value when the user has no such calendar. */
  getCalendarById(uid: UID): Observable<CalendarWithAttendees> {
    return this.calendars.pipe(
      take(1),
      mergeMap((calendars) => calendars.filter((calendar) => calendar.uid === uid).slice(0, 1)),
    );
  }

  fetch(): Observable<CalendarWithAttendees[]> {
    return this.api.fetchCalendars();
  }

  setActiveCalendar(uid: UID): void {
    this.activeCalendar.next(uid);
  }
}
