/*
 * Tests which calendars an event form offers, when it shows a select, and which option it starts
 * with. The shared list has one calendar for each reason to accept or refuse it, so changing an
 * entry can affect several expectations.
 */
import { Access, CalendarStatus, CalendarType } from '@quillon/calendar-api';
import { expect, test } from 'vitest';
import { filterCalendars, getSelectedCalendarOption, isSelectShown } from './calendars';

const user = { email: 'me' };
const { FULL, READ, WRITE } = Access;

/**
 * `fields` is spread last, so it can override the type and status set here.
 */
const makeCalendar = (uid: string, access: Access, email: string, fields = {}) => ({
  uid,
  title: uid,
  color: '',
  access,
  owner: { email, name: '' },
  type: CalendarType.PERSONAL,
  status: CalendarStatus.ACCEPTED,
  ...fields,
});
const own = makeCalendar('own', FULL, 'me');
const shared = makeCalendar('shared', WRITE, 'other');
const imported = makeCalendar('imported', READ, 'me');
const calendars = [
  own,
  shared,
  makeCalendar('readOnly', READ, 'other'),
  imported,
  makeCalendar('holidays', FULL, 'me', { type: CalendarType.HOLIDAYS }),
  makeCalendar('offered', WRITE, 'other', { status: CalendarStatus.NEEDS_ACTION }),
];

test('new events can go to any writable calendar, saved ones only move between the user’s own ones', () => {
  expect(filterCalendars(calendars, user, 'create')).toEqual([own, shared]);
  expect(filterCalendars(calendars, user, 'edit')).toEqual([own]);
  // Returns a pair, first for a new event, then for a saved one.
  const isShown = (calendar: typeof own | undefined, list = calendars) =>
    (['create', 'edit'] as const).map((formType) => isSelectShown(list, user, calendar, formType));
  expect(isShown(own)).toEqual([true, true]);
  expect(isShown(shared)).toEqual([true, false]);
  // There are enough accepted calendars here, but an imported one is read-only, so neither form
  // can move an event out of it.
  expect(isShown(imported)).toEqual([false, false]);
  expect(isShown(undefined)).toEqual([false, false]);
  // A calendar that the user hasn't accepted isn't an option.
  expect(isShown(own, [own, calendars.at(-1)!])).toEqual([false, false]);
});

test('a new form selects the last chosen calendar if it is among the options', () => {
  const options = [own, shared].map(({ uid }) => ({ text: uid, value: uid, color: '' }));
  const choose = (selected: typeof own | undefined, active: string | null) =>
    getSelectedCalendarOption(selected, options, active)?.value;
  // The remembered uid is used if it is an option, an unknown one falls back to the first option,
  // and the event's own calendar beats both.
  expect([choose(undefined, 'shared'), choose(undefined, 'gone'), choose(own, 'shared')]).toEqual([
    'shared',
    'own',
    'own',
  ]);
});
