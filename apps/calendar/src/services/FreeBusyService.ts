import { type DateRange, oldDateTimeDecoder, type UID, type User } from '@quillon/calendar-api';
import { addDays, startOfDay } from 'date-fns';
import { combineLatest, defer, map, NEVER, type Observable, ReplaySubject, tap } from 'rxjs';
import { defaultSuggestsLimit, totalDaysSearchLimit } from '../helpers/freeBusy/constants';
import { getSuggests } from '../helpers/freeBusy/getSuggests';
import { type FreeBusy, freeBusyDecoder } from '../helpers/freeBusy/intervals';
import type { ApiService } from './ApiService';
import type { HolidaysService } from './HolidaysService';

/** When an event's attendees are busy, and when they are free. */
export class FreeBusyService {
  /** The latest loaded list. */
  readonly freeBusy = new ReplaySubject<FreeBusy[]>(1);

  constructor(
    private readonly api: Pick<ApiService, 'fetchFreebusy'>,
    private readonly userService: { user: Observable<User> },
    private readonly holidaysService: Pick<HolidaysService, 'holidays'>,
  ) {}

  /**
   * Loads when the given people are busy. An event that is being edited is excluded by its uid and its occurrence's
   * date, because its own time doesn't count as busy. Without e-mails, sends no request and never emits.
   */
  load(
    { from, to }: DateRange,
    emails: readonly string[],
    excludeUID?: UID,
    excludeRecurrenceDate?: string,
  ): Observable<FreeBusy[]> {
    if (!emails.length) return NEVER;
    return defer(() =>
      this.api.fetchFreebusy({
        from: from.toISOString(),
        to: to.toISOString(),
        forUsers: [...emails],
        excludeUID,
        excludeRecurrenceDate: excludeRecurrenceDate ? oldDateTimeDecoder(excludeRecurrenceDate) : undefined,
      }),
    ).pipe(
      map(({ data }) => data!.freebusy.map(freeBusyDecoder)),
      tap((freeBusy) => this.freeBusy.next(freeBusy)),
    );
  }

  /** Loads two weeks from the day on which the event starts. */
  loadForEvent(start: Date, emails: readonly string[], excludeUID?: UID, excludeRecurrenceDate?: string) {
    const from = startOfDay(start);
    return this.load(
      { from, to: addDays(from, totalDaysSearchLimit) },
      emails,
      excludeUID,
      excludeRecurrenceDate,
    );
  }

  /** Emits free slots of `duration` seconds near the event, and new ones whenever the data they depend on changes. */
  getSuggestsFor(event: DateRange, duration: number, limit = defaultSuggestsLimit): Observable<DateRange[]> {
    return combineLatest([this.freeBusy, this.userService.user, this.holidaysService.holidays]).pipe(
      map(([freeBusy, { workingDays, workingTime }, holidays]) =>
        getSuggests({
          eventInterval: event,
          freeBusy,
          holidays,
          duration,
          limit,
          userWorkingDays: workingDays,
          userWorkingTime: workingTime,
        }),
      ),
    );
  }
}
