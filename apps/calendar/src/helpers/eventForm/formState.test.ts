/*
 * Checks how form states are built from loaded events and links, which fields count as changed
 * between two states, and when two recurrence rules are equal. The comparison tests start from an
 * initial form state and patch single fields, so that a reported field can only come from the
 * patch. The recurrence cases call `isRecurrenceEqual` directly, with a fixed start date that
 * gives the omitted parts of a rule their meaning.
 */
import {
  AttendeeRole,
  AttendeeStatus,
  type Event,
  type EventAttach,
  RecurrenceFreq,
  type ReminderRecord,
  ReminderType,
  WeekDayName,
} from '@quillon/calendar-api';
import { beforeEach, expect, test, vi } from 'vitest';
import { makeNoNameAttendee } from '../attendees/FormAttendee';
import { defaultEvent } from '../events/defaultEvent';
import { isRecurrenceEqual } from '../recurrence/isRecurrenceEqual';
import { makeRecurrence, type RecurrenceRule } from '../recurrence/rule';
import { compareForms, hasFormChanged } from './compareForms';
import type { EventFormState } from './EventFormState';
import { getFormStateFromEvent, getInitialFormState } from './formStateBuilders';

// Gives every test an empty `window`. Vitest runs the returned function after each test, so the
// stub doesn't leak into the next one.
beforeEach(() => {
  vi.stubGlobal('window', {});
  return () => vi.unstubAllGlobals();
});

/**
 * The stub avatar source returns an empty URL, so attendees made here differ only by what follows
 * from their e-mail.
 */
const attendee = (email: string) => makeNoNameAttendee(email, { getUrl: () => '' });
const reminder = (interval: number, type = ReminderType.email): ReminderRecord => ({ interval, type });

// `__typename` is put at several depths, including `geo` inside `location`. Searching the
// serialized state finds it at any level, which a check of the top-level keys would not.
test('the form state of a loaded event has no __typename, which the server rejects in inputs', () => {
  const __typename = 'Any';
  // The name is empty, so the form is expected to show the e-mail instead.
  const node = {
    user: { email: 'a@example.com', name: '' },
    role: AttendeeRole.REQUIRED,
    status: AttendeeStatus.NEEDS_ACTION,
  };
  // The organizer has the same e-mail as the only attendee, which is what makes `isOrganizer` true
  // in the expected state.
  const event = {
    ...defaultEvent,
    organizer: { ...defaultEvent.organizer, email: 'a@example.com' },
    attendeesConnection: { edges: [{ node, cursor: 'X' }], pageInfo: { hasNextPage: true } },
    reminders: [{ ...reminder(60, ReminderType.notify), __typename } as ReminderRecord],
    recurrence: { ...makeRecurrence({ freq: RecurrenceFreq.DAILY }), __typename },
    location: { description: 'Дом', geo: { latitude: 1, longitude: 2, __typename }, __typename },
    attaches: [{ url: 'u', filename: 'f', size: 1, __typename } as EventAttach],
    call: 'https://calls.example.com/1',
  } as Event;
  // With `false`, notify reminders are filtered out. The event's only reminder is of that type, so
  // the list ends up empty, but not undefined.
  const state = getFormStateFromEvent(event, false);
  expect(JSON.stringify(state)).not.toContain('__typename');
  expect(state).toMatchObject({
    attendees: [{ name: 'a@example.com', status: 'needs-action', isOrganizer: true, cursor: 'X' }],
    hasMoreAttendees: true,
    // The user has chosen reminders, even if none of them can be shown.
    reminders: [],
    cloudAttaches: [{ filename: 'f' }],
    callStage: 'complete',
  });
  // This event has no reminders and no call, so both fall back to their defaults.
  expect(getFormStateFromEvent(defaultEvent)).toMatchObject({ reminders: undefined, callStage: 'default' });
});

// A link without e-mails keeps the default count of 1, while an empty list gives 0, because `??`
// replaces only null and undefined.
test.each([
  [undefined, 0, 1],
  [[], 0, 0],
  [['a@example.com', 'b@example.com'], 2, 2],
])('a link with the e-mails %j invites %i', (emails, length, attendeesCount) => {
  const dates = { from: new Date(), to: new Date(), fullDay: false };
  const state = getInitialFormState({ ...dates, emails, queryParseError: false });
  expect(state).toMatchObject({ attendees: { length }, attendeesCount });
});

// Each row patches the same initial state twice. The order of the expected fields matters, and it
// follows the keys in `compareForms`: the second row sets the title first, yet expects it after
// the description.
test.each<[what: string, prev: Partial<EventFormState>, next: Partial<EventFormState>, fields: string[]]>([
  ['no change', {}, {}, []],
  [
    'several fields at once',
    {},
    { title: 'T', description: 'D', fullDay: true, cloudAttaches: [{ url: '', filename: '', size: 1 }] },
    ['fullDay', 'description', 'title', 'attaches'],
  ],
  ['undefined reminders become an empty list', { reminders: undefined }, { reminders: [] }, []],
  [
    'the order of reminders',
    { reminders: [reminder(900), reminder(0)] },
    { reminders: [reminder(0), reminder(900)] },
    [],
  ],
  [
    'one of two equal reminders',
    { reminders: [reminder(900), reminder(900)] },
    { reminders: [reminder(900), reminder(0)] },
    ['reminder'],
  ],
  [
    'the order of attendees',
    { attendees: ['a', 'b'].map(attendee) },
    { attendees: ['b', 'a'].map(attendee) },
    [],
  ],
  [
    'an attendee who was listed twice',
    { attendees: ['a', 'a'].map(attendee) },
    { attendees: [attendee('a')] },
    [],
  ],
  ['one attendee for another', { attendees: [attendee('a')] }, { attendees: [attendee('b')] }, ['attendees']],
  [
    'the same location entered again',
    { location: { description: 'A', geo: { latitude: 1, longitude: 2 } } },
    { location: { description: 'A', geo: { latitude: 1, longitude: 2 } } },
    [],
  ],
  [
    'a place on the map',
    {},
    { location: { description: '', geo: { latitude: 0, longitude: 0 } } },
    ['location'],
  ],
])('updated fields after this change: %s', (_, prev, next, fields) => {
  // Both sides must share one state. Each call of `getInitialFormState` reads the clock, so two
  // calls could differ in `from` and `to` and report changes that no row describes.
  const state = getInitialFormState();
  const [previous, changed] = [
    { ...state, ...prev },
    { ...state, ...next },
  ];
  expect(compareForms(previous, changed)).toEqual(fields);
  expect(hasFormChanged(previous, changed)).toBe(fields.length > 0);
});

test('selecting the first calendar of a new form is not a change, selecting another calendar is', () => {
  const state = getInitialFormState();
  // Replaces only the uid, the one part of a calendar that `compareForms` looks at.
  const inCalendar = (uid: string) => ({ ...state, calendar: { ...state.calendar, uid } });
  expect(compareForms(state, inCalendar('A'))).toEqual([]);
  expect(compareForms(inCalendar('A'), inCalendar('B'))).toEqual(['calendar']);
});

const { DAILY, WEEKLY, MONTHLY, YEARLY } = RecurrenceFreq;
/**
 * Months count from 0, so this is 31 January 2023. It is both a Tuesday and the last day of its
 * month, so one date serves the weekday, month day and month cases.
 */
const lastTuesday = new Date(2023, 0, 31);
const tuesday = (offset: number | null) => [{ day: WeekDayName.TU, offset }];

// Most rows compare a bare rule with one that spells out a detail. They are equal if the start
// date already implies it: monthly equals `monthdays: [31]`, and yearly equals `months: [0]` but
// not `[1]`, which is February. A weekday with offset 0 matches the bare weekly rule, one with a
// null offset does not.
test.each<[Partial<RecurrenceRule>, Partial<RecurrenceRule>, boolean]>([
  [{ freq: DAILY, interval: null, count: 0 }, { freq: DAILY, interval: 1, count: null }, true],
  // The second rule ends after its first occurrence.
  [{ freq: DAILY }, { freq: DAILY, count: 1 }, false],
  [{ freq: WEEKLY }, { freq: WEEKLY, weekdays: tuesday(0) }, true],
  [{ freq: WEEKLY }, { freq: WEEKLY, weekdays: tuesday(null) }, false],
  [{ freq: MONTHLY }, { freq: MONTHLY, weekdays: tuesday(-1) }, false],
  [{ freq: MONTHLY }, { freq: MONTHLY, monthdays: [31] }, true],
  [{ freq: YEARLY }, { freq: YEARLY, months: [0] }, true],
  [{ freq: YEARLY }, { freq: YEARLY, months: [1] }, false],
])('on 31 January, a Tuesday, %j and %j are the same: %s', (one, other, expected) => {
  expect(isRecurrenceEqual(makeRecurrence(one), makeRecurrence(other), lastTuesday)).toBe(expected);
});
