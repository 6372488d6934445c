/*
 * Checks how source events become agenda items at three levels: the attendee summary, the row of a
 * single event and the list of days. Cases override single fields of one default event, so what
 * differs from the default explains the expected result. The code under test reads the real clock,
 * so dates are built relative to now or to the start of today instead of being fixed.
 */
import { Access, AttendeeStatus, CalendarType } from '@quillon/calendar-api';
import { addDays, addHours, addWeeks, set, startOfToday } from 'date-fns';
import { describe, expect, it } from 'vitest';
import { toAgendaAttendees } from './agendaAttendees';
import { toAgendaEvent } from './agendaEvents';
import type { AgendaSourceEvent } from './agendaItems';
import { getAgendaDays } from './getAgendaDays';

const today = startOfToday();
const user = { email: 'anna@example.com' };
/**
 * Returns the e-mail itself as the image URL, so that expected avatars can be derived from plain
 * names.
 */
const pictures = { getUrl: (email: string) => email };
const calendar = { uid: 'work', color: '#000000', type: CalendarType.PERSONAL };
const holidays = { ...calendar, type: CalendarType.HOLIDAYS };

/**
 * The defaults meet every condition for the call button: the event began at midnight today, ends
 * an hour from now, is accepted and has a call.
 */
const makeEvent = (changes: Partial<AgendaSourceEvent> = {}): AgendaSourceEvent => ({
  uid: 'uid',
  recurrenceID: null,
  title: 'Встреча',
  from: today,
  to: addHours(new Date(), 1),
  fullDay: false,
  status: AttendeeStatus.ACCEPTED,
  call: 'https://calls.example.com/1',
  isVirtual: false,
  access: Access.FULL,
  attendeesCount: 0,
  calendar,
  location: null,
  attendeesConnection: { edges: [] },
  ...changes,
});

describe('toAgendaAttendees', () => {
  // A count of two is the special case in which nobody is cut off, so two others give two avatars.
  // With three, one avatar is shown and `more` is 3 - 1 = 2, which includes the user.
  it.each([
    ['nobody', [], 0, null],
    ['only the user', ['anna'], 1, { avatars: [], more: 0 }],
    ['two people', ['anna', 'ivan'], 2, { avatars: ['ivan'], more: 0 }],
    ['two others', ['olga', 'ivan'], 2, { avatars: ['olga', 'ivan'], more: 0 }],
    ['three people', ['anna', 'ivan', 'olga'], 3, { avatars: ['ivan'], more: 2 }],
  ])('shows %s', (_who, names, count, summary) => {
    const edges = names.map((name) => ({ node: { user: { email: `${name}@example.com` } } }));
    // A null summary is passed on as it is, because no attendees means no summary rather than an
    // empty one.
    expect(toAgendaAttendees(edges, count, user, pictures)).toEqual(
      summary && { ...summary, avatars: summary.avatars.map((name) => `${name}@example.com`) },
    );
  });
});

describe('toAgendaEvent', () => {
  const unanswered = { status: AttendeeStatus.NEEDS_ACTION };
  // The last two columns are `showCallButton` and `showReactButtons`.
  it.each([
    ['a call today', {}, true, false],
    ['a call that is over', { to: addHours(new Date(), -1) }, false, false],
    ['a call tomorrow', { from: addDays(today, 1), to: addDays(today, 2) }, false, false],
    ['no call', { call: '' }, false, false],
    ['an invitation', unanswered, false, true],
    ['a read-only invitation', { ...unanswered, access: Access.READ }, false, false],
    ['a holiday', { calendar: holidays }, false, false],
    ['an unanswered holiday', { ...unanswered, calendar: holidays }, false, false],
  ])('%s', (_name, changes, showCallButton, showReactButtons) => {
    expect(toAgendaEvent(makeEvent(changes), user)).toMatchObject({ showCallButton, showReactButtons });
  });
});

describe('getAgendaDays', () => {
  // Joins past and current rows, so that the expected titles don't depend on the time at which the
  // tests run.
  const getDays = (from: Date, ...events: AgendaSourceEvent[]) =>
    getAgendaDays(events, { from, to: addWeeks(from, 1) }, user).map((day) => ({
      ...day,
      rows: [...day.pastEvents, ...day.currentAndFutureEvents].map(({ title }) => title),
      fullDay: day.fullDayEvents.map(({ title }) => title),
    }));
  const tomorrow = addDays(today, 1);
  // Ends exactly at midnight, which still counts as touching the next day. That is why the tests
  // below expect it on two days.
  const evening = { from: set(tomorrow, { hours: 23 }), to: addDays(tomorrow, 1) };

  it('keeps the first day, even without events', () => {
    expect(getDays(today)).toMatchObject([{ date: today, isEmpty: true, isSelectedDay: true }]);
    expect(getDays(today, makeEvent(evening)).map(({ isEmpty }) => isEmpty)).toEqual([true, false, false]);
  });

  it('lists an event on each day that it touches, in order of time', () => {
    const night = makeEvent({ ...evening, title: 'Ночь' });
    const morning = makeEvent({ from: addHours(tomorrow, 9), to: addHours(tomorrow, 10), title: 'Утро' });
    // The night event is passed first, so the expected order can only come from sorting.
    expect(getDays(tomorrow, night, morning).map(({ rows }) => rows)).toEqual([['Утро', 'Ночь'], ['Ночь']]);
  });

  it('lists an event of 24 hours among the all-day events', () => {
    // Starts at noon and isn't marked `fullDay`, so its length alone has to move it out of the
    // timed rows.
    const from = addHours(tomorrow, 12);
    const [day] = getDays(tomorrow, makeEvent({ from, to: addHours(from, 24) }));
    expect(day).toMatchObject({ rows: [], fullDay: ['Встреча'] });
  });

  it('folds past events only in a list that begins today', () => {
    const yesterday = addDays(today, -1);
    const past = makeEvent({ from: addHours(yesterday, 1), to: addHours(yesterday, 2) });
    expect(getDays(yesterday, past)[0]).toMatchObject({
      isPastEventsVisible: true,
      pastEvents: [{ title: 'Встреча' }],
    });
    expect(getDays(today)[0]).toMatchObject({ isPastEventsVisible: false });
  });
});
