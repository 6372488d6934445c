/*
 * Checks how the web front end reads its URLs: the query selects one action with a payload or an
 * error flag, the path gives a view and a day, and handled action parameters are removed.
 */
import { expect, test } from 'vitest';
import { getParsedQueryParams, getParsedUrlParams, resetQueryActionParams } from './webFrontEnd';

// The name "toString" is inherited by plain objects, so finding actions by key in one would
// wrongly accept it.
test.each([
  [{ selectedDate: '1' }, {}],
  [{ action: 'openEvent', uid: '1' }, { openEventParseError: true }],
  [{ action: 'openEvent', uid: '1', calendar: '2' }, { openEventPayload: { uid: '1', calendar: '2' } }],
  [
    { action: 'createEvent', from: 'x' },
    { createEventPayload: { fullDay: false }, createEventParseError: true },
  ],
  [{ action: 'openCalendar' }, { openCalendarParseError: true }],
  [{ action: 'openImportCalendarLinkForm' }, { openImportLinkFormPayload: true }],
  [{ action: 'toString' }, { actionParseError: true }],
])('the deep link %j', (query, expected) => {
  const parsed = getParsedQueryParams(query);
  expect(parsed).toMatchObject(expected);
  // The match above ignores extra keys, so this one rules out a second payload or flag.
  expect(Object.keys(parsed)).toEqual(Object.keys(expected));
});

test('a path is parsed into a view and a date, each null if it is invalid', () => {
  expect(getParsedUrlParams({ view: 'week', year: '2023', month: '2', day: '28' })).toEqual({
    view: 'week',
    date: new Date(2023, 1, 28),
  });
  // Date rolls 29 February 2023 over to 1 March, and the changed month reveals the invalid day.
  expect(getParsedUrlParams({ view: 'year', year: '2023', month: '2', day: '29' })).toEqual({
    view: null,
    date: null,
  });
  expect(getParsedUrlParams({})).toEqual({ view: null, date: null });
});

test('removing the parameters of a deep link keeps the rest of the query', () => {
  expect(resetQueryActionParams({ action: 'openEvent', uid: '1', selectedDate: '5', theme: 'dark' })).toEqual(
    {
      selectedDate: '5',
      theme: 'dark',
    },
  );
});
