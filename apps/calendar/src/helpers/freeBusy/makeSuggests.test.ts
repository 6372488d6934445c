/*
 * Checks the search for free slots against a fixed clock, Friday 8 May at noon. The suggest helper
 * fills in defaults around a one-hour meeting on Tuesday, runs makeSuggests and returns the slots
 * as text such as "12 9:00-10:00", where 12 is the day. Separate tests cover times outside working
 * hours, a search that begins today, and the parsing of busy times.
 */
import { type UserFreeBusy, WeekDayName } from '@quillon/calendar-api';
import { addDays, format } from 'date-fns';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createIsHoliday, dateIntervalEncoder, freeBusyDecoder } from './intervals';
import { getStart, makeSuggests } from './makeSuggests';

const { MO, TU, WE, TH, FR } = WeekDayName;
const workingDays = [MO, TU, WE, TH, FR];
const office = { from: '09:00', to: '18:00' };
const HOUR = 3600;

/** A time in May 2026, which begins on a Friday. */
const at = (day: number, hours: number, minutes = 0) => new Date(2026, 4, day, hours, minutes);
const slot = (day: number, hours: number, minutes = 0, seconds = HOUR) => {
  const from = at(day, hours, minutes);
  return { from, to: new Date(from.getTime() + seconds * 1000) };
};
const tuesdayMeeting = slot(12, 10);

interface Request {
  event?: { from: Date; to: Date };
  busy?: { from: Date; to: Date }[];
  hours?: { from: string; to: string };
  holidays?: string[];
  days?: WeekDayName[];
  duration?: number;
  limit?: number;
}

const suggest = ({
  event = tuesdayMeeting,
  busy = [],
  hours = office,
  holidays = [],
  days = workingDays,
  duration = HOUR,
  limit,
}: Request) => {
  const isHoliday = createIsHoliday(
    holidays.map((date) => ({ date })),
    days,
  );
  return makeSuggests(event, busy, hours, isHoliday, duration, limit).map(
    ({ from, to }) => `${format(from, 'd H:mm')}-${format(to, 'H:mm')}`,
  );
};

// The search depends on the clock: for the Tuesday meeting it begins at 9:00, but for the event on
// Friday the 8th, which is today, at 12:00.
beforeEach(() => {
  vi.useFakeTimers({ now: at(8, 12) });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Four candidates are tried at a time: of those from 9:00 to 10:30, only 9:00 avoids the meeting
 * at 10:00, and the next four begin at 11:00. That makes five free slots, cut to the default limit
 * of 4.
 */
const nearby = ['12 9:00-10:00', '12 11:00-12:00', '12 11:30-12:30', '12 12:00-13:00'];
const allDay = { from: at(12, 0), to: at(13, 0) };

// Empty results have different causes. With no working days, the search passes over days off until
// more than 12 days have gone by. For a night shift, unknown hours or an invalid event, it doesn't
// begin, because the start of work doesn't compare as earlier than its end.
test.each<[string, Request, string[]]>([
  ['the event itself counts as busy', {}, nearby],
  ['a slot may touch a busy interval', { busy: [slot(12, 10), slot(12, 13)] }, nearby],
  [
    'a busy interval that ends before it starts is ignored',
    { busy: [{ from: at(12, 13), to: at(12, 9) }] },
    nearby,
  ],
  [
    'slots end with the working day',
    { busy: [{ from: at(12, 8), to: at(12, 16, 30) }], limit: 3 },
    ['12 16:30-17:30', '12 17:00-18:00', '13 9:00-10:00'],
  ],
  ['a busy day is skipped', { busy: [allDay], limit: 1 }, ['13 9:00-10:00']],
  [
    'a weekend is skipped',
    { event: slot(8, 17), busy: [slot(8, 9, 0, 9 * HOUR)], limit: 1 },
    ['11 9:00-10:00'],
  ],
  ['a holiday is skipped on its local date', { holidays: ['2026-05-12'], limit: 1 }, ['13 9:00-10:00']],
  ['an event of 20 hours gets a slot', { event: slot(12, 0, 0, 20 * HOUR), limit: 1 }, ['13 9:00-10:00']],
  ['an event longer than 20 hours gets none', { event: slot(12, 0, 0, 20 * HOUR + 60) }, []],
  ['no working days', { days: [] }, []],
  ['a night shift', { hours: { from: '22:00', to: '06:00' } }, []],
  ['unknown working hours', { hours: { from: '', to: '' } }, []],
  ['an invalid event', { event: { from: new Date(Number.NaN), to: at(12, 10) } }, []],
  ['a limit of 0', { limit: 0 }, []],
  ['busy for weeks', { busy: [{ from: at(1, 0), to: addDays(at(1, 0), 60) }] }, []],
])('free slots: %s', (_name, request, expected) => {
  expect(suggest(request)).toEqual(expected);
});

// Once seven full days have passed, working hours no longer matter, so the first free start on
// Wednesday the 20th is accepted although work ends at 18:00.
test('after a week without free slots, times outside working hours count', () => {
  const busy = [{ from: at(1, 0), to: at(20, 19) }];
  expect(suggest({ busy, limit: 1 })).toEqual(['20 19:00-20:00']);
});

// At 8:40 the clock rounds to 8:30, so the start of work wins; at 10:45 it rounds up to 60
// minutes, which carries over to 11:00.
test.each([
  ['8:40', '9:00'],
  ['10:14', '10:00'],
  ['10:15', '10:30'],
  ['10:44', '10:30'],
  ['10:45', '11:00'],
])('today at %s the search begins at %s', (now, start) => {
  const [hours = 0, minutes = 0] = now.split(':').map(Number);
  vi.setSystemTime(at(12, hours, minutes));
  expect(format(getStart(at(12, 15), office), 'H:mm')).toBe(start);
});

test('busy times are parsed in both ISO formats, and null means none', () => {
  const busy = { from: '20260512T100000Z', to: '2026-05-12T11:00:00Z' };
  const read = (freebusy: unknown) =>
    freeBusyDecoder({ user: 'a', freebusy } as UserFreeBusy).freebusy.map(dateIntervalEncoder);
  const hour = { from: new Date('2026-05-12T10:00:00Z'), to: new Date('2026-05-12T11:00:00Z') };
  expect([[busy], null].map(read)).toEqual([[hour], []]);
});
