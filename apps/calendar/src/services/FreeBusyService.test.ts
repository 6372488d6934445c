/*
 * Runs the service against a stubbed request and hand-fed user and holiday streams, to check the
 * query that it builds and the moments at which suggestions appear. The stub answers
 * synchronously, so a result can be asserted right after `subscribe`.
 */
import { type Holiday, HolidayKind, type User, WeekDayName } from '@quillon/calendar-api';
import { of, ReplaySubject } from 'rxjs';
import { expect, test, vi } from 'vitest';
import { defaultUser } from '../common/user/defaultUser';
import { FreeBusyService } from './FreeBusyService';

/** Returns a time in May 2099, by default on Tuesday, 12 May. */
const at = (hours: number, day = 12) => new Date(2099, 4, day, hours);

function setUp() {
  // Starts without a value, unlike a `BehaviorSubject`, so a test decides when this source counts
  // as loaded.
  const user = new ReplaySubject<User>(1);
  const holidays = new ReplaySubject<Holiday[]>(1);
  const freebusy = [{ from: at(9).toISOString(), to: at(15).toISOString() }];
  const fetchFreebusy = vi.fn(() => of({ data: { freebusy: [{ user: 'a@example.com', freebusy }] } }));
  const service = new FreeBusyService({ fetchFreebusy } as never, { user }, { holidays });
  return { service, user, holidays, fetchFreebusy };
}

test('two weeks from the day of the event are loaded, without the event itself', () => {
  const { service, fetchFreebusy } = setUp();
  service.loadForEvent(at(15), ['a@example.com'], 'E', '20990512T120000Z').subscribe();
  expect(fetchFreebusy.mock.calls).toEqual([
    [
      {
        from: at(0).toISOString(),
        to: at(0, 26).toISOString(),
        forUsers: ['a@example.com'],
        excludeUID: 'E',
        excludeRecurrenceDate: '2099-05-12T12:00:00.000Z',
      },
    ],
  ]);
  // An empty list of people yields `NEVER` before a request is built, so the count stays at one.
  service.loadForEvent(at(15), []).subscribe();
  expect(fetchFreebusy).toHaveBeenCalledOnce();
});

test('suggestions are emitted once all data is loaded, and again when it changes', () => {
  const { service, user, holidays } = setUp();
  const starts: Date[][] = [];
  service
    .getSuggestsFor({ from: at(10), to: at(11) }, 3600, 1)
    .subscribe((slots) => starts.push(slots.map(({ from }) => from)));
  service.loadForEvent(at(10), ['a@example.com']).subscribe();
  user.next({
    ...defaultUser,
    workingDays: Object.values(WeekDayName),
    workingTime: { from: '09:00', to: '18:00' },
  });
  // Busy times and user are there, but `combineLatest` waits for the holidays too.
  expect(starts).toEqual([]);
  holidays.next([]);
  holidays.next([{ kind: HolidayKind.WORKDAY, date: '2099-05-12' }]);
  // Busy from 9:00 to 15:00 leaves 15:00 as the first slot; with 12 May in the list, the slot
  // moves to 9:00 on the 13th.
  expect(starts).toEqual([[at(15)], [at(9, 13)]]);
});
