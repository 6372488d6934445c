/*
 * Follows event data into and out of URLs: values are written as query text, decoded again,
 * validated, and turned into the payloads of the creation form or of an event to open. The clock
 * stands at 10:20 local time on 7 May 2026, because missing or unreadable dates are replaced with
 * times derived from now. Creation links report bad dates, rules and reminders through a flag,
 * whereas an event link without its identifiers throws.
 */
import { AttendeeStatus, RecurrenceFreq, ReminderType } from '@quillon/calendar-api';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { touchRoutes } from '../routes';
import {
  getCreateEventPayload,
  getOpenEventPayload,
  getQueryParams,
  getTouchQueryParams,
  setUrlParams,
} from '.';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 4, 7, 10, 20) });
});
afterEach(() => {
  vi.useRealTimers();
  // The all-day test stubs TZ, and without this its zone would carry over into whatever runs next.
  vi.unstubAllEnvs();
});

/**
 * Local time on a day of May 2026 (month index 4), by default the frozen today.
 */
const day = (hours: number, date = 7) => new Date(2026, 4, date, hours);

test('a link without values proposes the next full hour', () => {
  expect(getCreateEventPayload({})).toMatchObject({
    from: day(11),
    to: day(12),
    fullDay: false,
    emails: undefined,
    queryParseError: false,
  });
});

// An end at 14:00 precedes the start at 15:00, so it is dropped and becomes the start plus one
// hour. The unreadable start falls back to 11:00 today, but the end on the 8th is later than that
// and stays. A full day from the 8th to the 8th ends at midnight of the 9th.
test.each([
  [
    'ends before it starts',
    { from: '2026-05-08T15:00', to: '2026-05-08T14:00' },
    day(15, 8),
    day(16, 8),
    true,
  ],
  ['unreadable start', { from: '5', to: '2026-05-08T14:00' }, day(11), day(14, 8), true],
  [
    'full day',
    { from: '2026-05-08T00:00', to: '2026-05-08T00:00', fullDay: '1' },
    day(0, 8),
    day(0, 9),
    false,
  ],
  [
    'a date without a time is in UTC',
    { from: '2026-05-08', to: '2026-05-08T01:00Z' },
    new Date('2026-05-08T00:00Z'),
    new Date('2026-05-08T01:00Z'),
    false,
  ],
  [
    '"+" decoded as a space',
    { from: '2026-05-08T03:00:00 03:00' },
    new Date('2026-05-08T00:00Z'),
    new Date('2026-05-08T01:00Z'),
    false,
  ],
])('dates of a link: %s', (_, params, from, to, queryParseError) => {
  expect(getCreateEventPayload(params)).toMatchObject({ from, to, queryParseError });
});

// An unknown `createSource` is dropped silently; the incomplete rule and the list with a "fax"
// reminder raise the flag. The whole list goes, not just the bad entry.
test('valid e-mails of a link are kept, invalid parameters are dropped', () => {
  expect(
    getCreateEventPayload({
      title: 'Обед',
      emails: ' a@mail.example,nobody,a@mail.example',
      focus: 'title',
      createSource: 'elsewhere',
      recurrence: '{"freq":"DAILY"}',
      reminders: '[{"type":"push","interval":0},{"type":"fax","interval":0}]',
    }),
  ).toMatchObject({
    title: 'Обед',
    emails: ['a@mail.example'],
    focus: 'title',
    createSource: undefined,
    recurrence: undefined,
    reminders: undefined,
    queryParseError: true,
  });
  expect(getCreateEventPayload({ recurrence: 'no JSON' }).queryParseError).toBe(true);
});

test('an event is unchanged after it is written to the creation URL and parsed again', () => {
  // The title and the first address contain characters with a meaning in a query string, so a
  // missing encoding step would change them.
  const event = {
    title: 'Чай + кофе & "торт" 100%',
    from: day(15, 8),
    to: day(16, 8),
    emails: ['a+b@mail.example', 'c@mail.example'],
    reminders: [{ type: ReminderType.push, interval: 900 }],
    recurrence: {
      freq: RecurrenceFreq.DAILY,
      interval: 1,
      weekdays: null,
      monthdays: null,
      months: null,
      count: null,
      until: null,
    },
  };
  const { search } = new URL(touchRoutes.create.getLocation(event), 'https://calendar.example');
  expect(getCreateEventPayload(getTouchQueryParams(getQueryParams(search)))).toMatchObject({
    ...event,
    fullDay: false,
    queryParseError: false,
  });
});

test('an event URL must contain the event and its calendar', () => {
  // The text "null" stands for no recurrence, and the status matches in lower case because it is
  // converted to upper case first.
  const address = {
    uid: '1',
    calendar: '2',
    recurrenceId: 'null',
    reactStatus: 'tentative',
    openSource: 'x',
  };
  expect(getOpenEventPayload(address)).toEqual({
    uid: '1',
    calendar: '2',
    recurrenceId: undefined,
    reactStatus: AttendeeStatus.TENTATIVE,
    openSource: undefined,
  });
  expect(getOpenEventPayload({ ...address, reactStatus: 'maybe' }).reactStatus).toBeUndefined();
  expect(() => getOpenEventPayload({ uid: '1', calendar: '' })).toThrow('Incorrect open event action params');
});

// Of the two `x` values the last wins, with its "+" read as a space.
test('unknown values of launch parameters become undefined', () => {
  expect(
    getTouchQueryParams(getQueryParams('?theme=dark&mp=iOS&source=konvo&skip_tutorial=1&x=1&x=a+b')),
  ).toEqual({
    theme: 'dark',
    mp: undefined,
    source: 'konvo',
    skip_tutorial: true,
    sourceModule: undefined,
    view: undefined,
    x: 'a b',
  });
});

test('setUrlParams leaves out what has no value', () => {
  expect(setUrlParams('/create', { a: '', b: null, c: undefined })).toBe('/create');
  // Zero and false stay because emptiness is tested on their text, "0" and "false".
  expect(setUrlParams('/create', { a: 0, b: false, c: ['x y'] })).toBe(
    '/create?a=0&b=false&c=%5B%22x%20y%22%5D',
  );
});

test.each(['America/New_York', 'Asia/Tokyo'])('a link to an all-day event keeps its dates, in %s', (zone) => {
  vi.stubEnv('TZ', zone);
  // A bare date means 00:00 UTC, which is 20:00 on 7 May in New York, so using it directly would
  // start the event a day early there.
  const { from, to } = getCreateEventPayload({ from: '2026-05-08', to: '2026-05-09', fullDay: '1' });
  expect([from.getDate(), to.getDate()]).toEqual([8, 10]);
  // An event that starts late in the evening still lasts one day.
  const evening = getCreateEventPayload({ from: '2026-05-08T23:30', fullDay: '1' });
  // Without an end, a full day ends on its start date; adding the usual hour would reach 00:30 on
  // the 9th and stretch the event to two days.
  expect([evening.from.getDate(), evening.to.getDate()]).toEqual([8, 9]);
});
