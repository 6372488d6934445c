/*
 * Checks the exact URLs that touchRoutes builds, then checks that getLastPathParam recovers a
 * parameter from such a URL.
 */
import { expect, test } from 'vitest';
import { getLastPathParam } from './getLastPathParam';
import { touchRoutes } from './touchRoutes';

const { agenda, create, dayEvents, edit, editCalendar, importCalendar, inbox, tutorial } = touchRoutes;

// Months of Date count from zero, so new Date(2023, 2, 5) is 5 March and gives /day/2023/3/5.
test.each([
  [dayEvents.getLocation(new Date(2023, 2, 5), 'dark'), '/day/2023/3/5?theme=dark&source=superapp'],
  [agenda.getLocation(5), '/agenda/5?source=superapp'],
  [agenda.getLocation(5, undefined, null), '/agenda/5'],
  [tutorial.getLocation(false), '/tutorial?settings=false'],
  [inbox.getLocation(), '/inbox'],
  [
    edit.getLocation({ source: 'touch', uid: 'a b', calendar: 'c' }),
    '/edit?uid=a%20b&calendar=c&source=touch',
  ],
  [
    create.getLocation({ title: '', fullDay: false, from: new Date(0) }),
    '/create?from=1970-01-01T00%3A00%3A00.000Z',
  ],
])('%s', (location, expected) => {
  expect(location).toBe(expected);
});

// "%2F" is the case that catches double decoding: it is written as "%252F", and a second decoding
// would turn it into "/".
test.each(['plain-uid', 'a/b?c=d#e', '100%', '%2F'])('a page reads back the parameter "%s"', (param) => {
  for (const location of [editCalendar.getLocation(param, 'dark'), importCalendar.getLocation(param)]) {
    // The locations are relative, so URL needs a base; pathname then drops the theme query but
    // keeps the percent encoding.
    const { pathname } = new URL(location, 'https://calendar.example');
    expect(getLastPathParam(pathname)).toBe(param);
  }
});
