import { CalendarStatus, type CalendarWithAttendees, type UID } from '@quillon/calendar-api';
import { combineLatest, filter, map, mergeMap, type Observable, ReplaySubject, take } from 'rxjs';
import { isEditable } from '../helpers/calendars';
import type { ApiService } from './ApiService';

/** Calendars that others offer are not the user's until they are accepted. */
const getAccepted = (calendars: CalendarWithAttendees[]): CalendarWithAttendees[] =>
  calendars.filter(({ status }) => status === CalendarStatus.ACCEPTED);

/** The user's calendars, and which of them new events go to. */
export class CalendarsService {
  readonly calendars: Observable<CalendarWithAttendees[]>;
  private readonly activeUid = new ReplaySubject<UID>(1);
  /** Silent until a calendar is made active; the empty text stands for none. */
  readonly activeCalendar: Observable<UID> = this.activeUid;
  /** The active calendar, null when the user has none with its uid. */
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

  /** Completes without a value when the user has no such calendar. */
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
