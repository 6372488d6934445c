/*
 * Feeds a fixed list of four calendars through the service and records what its streams emit. The
 * source replays its list synchronously, so most results can be checked right after subscribing.
 */
import { Access, CalendarStatus, type CalendarWithAttendees } from '@quillon/calendar-api';
import { EMPTY, lastValueFrom, ReplaySubject } from 'rxjs';
import { expect, test } from 'vitest';
import { CalendarsService } from './CalendarsService';

/**
 * Sets just three fields. The cast hides that the others are undefined.
 */
const calendar = (uid: string, access: Access, status = CalendarStatus.ACCEPTED) =>
  ({ uid, access, status }) as CalendarWithAttendees;
const mine = calendar('mine', Access.FULL);
const seen = calendar('seen', Access.READ);
const shared = calendar('shared', Access.WRITE);
const offered = calendar('offered', Access.WRITE, CalendarStatus.NEEDS_ACTION);

function setUp() {
  const calendars = new ReplaySubject<CalendarWithAttendees[]>(1);
  // Emitted before the service exists. The replay buffer keeps it for later subscribers.
  calendars.next([mine, offered, seen, shared]);
  return new CalendarsService({ calendars, fetchCalendars: () => EMPTY });
}

test('the current calendar follows the active one', () => {
  const service = setUp();
  const current: unknown[] = [];
  service.currentCalendar.subscribe((value) => current.push(value));
  for (const uid of ['shared', '', 'gone']) service.setActiveCalendar(uid);
  // Three calls give two values: the empty uid is filtered out, and the unknown one gives null.
  expect(current).toEqual([shared, null]);
});

test('events can go to accepted calendars that the user may write to', () => {
  const lists: unknown[] = [];
  setUp().editableCalendars.subscribe((list) => lists.push(list));
  // `offered` is writable but not accepted yet, and `seen` is read-only.
  expect(lists).toEqual([[mine, shared]]);
});

test('a calendar is found by its uid, or the stream ends without one', async () => {
  // Without a default value, `lastValueFrom` would reject when the stream ends empty.
  const find = (uid: string) => lastValueFrom(setUp().getCalendarById(uid), { defaultValue: undefined });
  expect(await find('seen')).toBe(seen);
  expect(await find('gone')).toBeUndefined();
});
