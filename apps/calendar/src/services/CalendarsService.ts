import { CalendarStatus, type CalendarWithAttendees, type UID } from '@quillon/calendar-api';
import { combineLatest, filter, map, mergeMap, type Observable, ReplaySubject, take } from 'rxjs';
import { isEditable } from '../helpers/calendars';
import type { ApiService } from './ApiService';

/** Excludes calendars that others share with the user until the user accepts them. */
const getAccepted = (calendars: CalendarWithAttendees[]): CalendarWithAttendees[] =>
  calendars.filter(({ status }) => status === CalendarStatus.ACCEPTED);

/** The user's calendars, and the active one, to which the event in the store's form belongs. */
export class CalendarsService {
  readonly calendars: Observable<CalendarWithAttendees[]>;
  private readonly activeUid = new ReplaySubject<UID>(1);
  /** Doesn't emit until a calendar is made active. An empty string means that none is active. */
  readonly activeCalendar: Observable<UID> = this.activeUid;
  /** The active calendar, or null if the user has no calendar with its uid. */
  readonly currentCalendar: Observable<CalendarWithAttendees | null>;
  readonly editableCalendars: Observable<CalendarWithAttendees[]>;
  readonly isEditable = isEditable;

  constructor(private readonly api: Pick<ApiService, 'calendars' | 'fetchCalendars'>) {
    this.calendars = api.calendars.pipe(map(getAccepted));
    this.currentCalendar = combineLatest([this.activeCalendar.pipe(filter(Boolean)), this.calendars]).pipe(
      map(([uid, calendars]) => calendars.find((calendar) => calendar.uid === uid) ?? null),
    );
    this.editableCalendars = this.calendars.pipe(map((calendars) => calendars.filter(isEditable)));
  }

  /** Completes without a value if the user has no such calendar. */
  getCalendarById(uid: UID): Observable<CalendarWithAttendees> {
    return this.calendars.pipe(
      take(1),
      mergeMap((calendars) => calendars.filter((calendar) => calendar.uid === uid).slice(0, 1)),
    );
  }

  fetch(): Observable<CalendarWithAttendees[]> {
    return this.api.fetchCalendars().pipe(map(getAccepted));
  }

  setActiveCalendar(uid: UID): void {
    this.activeUid.next(uid);
  }
}
