/*
 * Checks that the cache, updated locally after a save, agrees with what the server would return.
 * The first two tests create an event, load it into the cache, send the built mutation, and pass
 * its outcome to `storeEventUpdate`; then they compare a cached read with a fresh one. The last
 * test needs no server and checks only the address that `getOutcome` derives from a request and a
 * response.
 */
import {
  AttendeeRole,
  CalendarsListQuery,
  CreateEventMutation,
  FetchEventsQuery,
  parseDateTime,
  RecurrenceFreq,
  RecurrenceRange,
} from '@quillon/calendar-api';
import { addDays, addHours } from 'date-fns';
import { expect, it, vi } from 'vitest';
import { EditFields } from '../../helpers/eventForm/EditFields';
import { toStoredDates } from '../../helpers/events/fullDay';
import { makeRecurrence } from '../../helpers/recurrence/rule';
import { stubPage } from '../../testing/stubPage';
import { createTestWorld } from '../../testing/testWorld';
import { buildEventUpdate } from './buildEventUpdate';
import { getOutcome, storeEventUpdate } from './storeEventUpdate';

stubPage();

// The clock changes in the night after the day.
it.each([
  ['America/New_York', 'March 9, 2024', false],
  ['America/New_York', 'March 9, 2024', true],
  ['America/New_York', 'November 2, 2024', false],
  ['Europe/Berlin', 'October 26, 2024', false],
  ['Europe/Berlin', 'October 26, 2024', true],
])(
  'the cache matches the server after a series in %s has moved to the day after %s (all-day: %s)',
  async (zone, day, fullDay) => {
    vi.stubEnv('TZ', zone);
    const from = new Date(`${day} ${fullDay ? '00' : '10'}:00`);
    const to = fullDay ? addDays(from, 1) : addHours(from, 1);
    const { client } = createTestWorld({ set: 'empty', now: from, user: { timezone: { name: zone } } });
    const calendar = (await client.query({ query: CalendarsListQuery })).data!.calendars[0]!.uid;
    // Occurrences are seven days apart, so the list holds those on days 0, 7 and 14 before the
    // move and on days 1, 8 and 15 after it.
    const recurrence = { ...makeRecurrence(), freq: RecurrenceFreq.DAILY, interval: 7 };
    const dates = { ...toStoredDates({ from, to, fullDay }), fullDay };
    const input = { uid: 'SERIES', title: 'Йога', calendar, recurrence, ...dates };
    await client.mutate({ mutation: CreateEventMutation, variables: { input } });

    const list = async (fetchPolicy: 'network-only' | 'cache-only') => {
      const variables = { from: addDays(from, -7), to: addDays(from, 20) };
      const { data } = await client.query({ query: FetchEventsQuery, variables, fetchPolicy });
      // The IDs are compared as dates, so two spellings of the same moment count as equal.
      return data!.events.map((event) => ({
        from: event.from,
        to: event.to,
        recurrenceID: parseDateTime(event.recurrenceID!),
      }));
    };
    const [opened] = await list('network-only');
    // The move keeps the local time, not the number of hours. In New York, 10:00 on March 9 is
    // 15:00 UTC, but 10:00 on March 10 is 14:00 UTC, 23 hours later. A later occurrence on March
    // 16 must still move by a full 24 hours, to 10:00 on March 17.
    const request = {
      uri: { uid: 'SERIES', calendar, recurrenceID: opened!.recurrenceID.toISOString() },
      event: { from: addDays(from, 1), to: addDays(to, 1), fullDay },
      recurrenceRange: RecurrenceRange.ALL,
      organizerEmail: '',
    };
    const update = buildEventUpdate(client.cache, request)!;
    // Without the cache, the response itself changes nothing there, so the comparison below tests
    // `storeEventUpdate` alone.
    const { data } = await client.mutate({ ...update, fetchPolicy: 'no-cache' });
    storeEventUpdate(client.cache, request, getOutcome(request, data!));

    // The cached list has to be read first, because the `network-only` query writes the server's
    // events to the cache.
    const stored = await list('cache-only');
    expect(stored).toHaveLength(3);
    expect(stored).toEqual(await list('network-only'));
  },
);

it('the cache has the same guests as the server after a change, whatever the letter case of e-mails', async () => {
  const from = new Date('2024-05-14T10:00:00Z');
  const { client } = createTestWorld({ set: 'empty', now: from, variants: ['capitals'] });
  const calendar = (await client.query({ query: CalendarsListQuery })).data!.calendars[0]!.uid;
  const toAttendee = (name: string) => ({ email: `${name}@example.com`, role: AttendeeRole.REQUIRED });
  const dates = { from, to: addHours(from, 1), fullDay: false };
  const input = { uid: 'EVENT', title: 'Йога', calendar, attendees: [toAttendee('old')], ...dates };
  await client.mutate({ mutation: CreateEventMutation, variables: { input } });
  const listGuests = async (fetchPolicy: 'network-only' | 'cache-only') => {
    const variables = { from, to: addHours(from, 1) };
    const { data } = await client.query({ query: FetchEventsQuery, variables, fetchPolicy });
    const { edges } = data!.events[0]!.attendeesConnection;
    return edges.map(({ node }) => node.user.email.toLowerCase());
  };
  // This query also fills the cache. The old guest has to be there, or the removal below would
  // prove nothing.
  expect(await listGuests('network-only')).toContain('old@example.com');

  const request = {
    uri: { uid: 'EVENT', calendar, recurrenceID: null },
    attendees: [toAttendee('new')],
    deletedAttendees: ['old@example.com'],
    organizerEmail: '',
  };
  const update = buildEventUpdate(client.cache, request)!;
  const { data } = await client.mutate({ ...update, fetchPolicy: 'no-cache' });
  const outcome = getOutcome(request, data!);
  storeEventUpdate(client.cache, request, outcome);
  const stored = await listGuests('cache-only');
  expect(stored).toEqual(await listGuests('network-only'));
  // The list from the server already contains the new guest.
  storeEventUpdate(client.cache, request, outcome);
  // A repeated update finds the new guest among those who stay and doesn't add a second entry.
  expect(await listGuests('cache-only')).toEqual(stored);
});

const [day, nextDay] = ['2024-05-14T10:00:00.000Z', '2024-05-15T10:00:00.000Z'];
const daily = makeRecurrence({ freq: RecurrenceFreq.DAILY });
it.each([
  ['is renamed with its series', day, { updatedFields: [EditFields.TITLE] }, day],
  ['moves with its series', day, { updatedFields: [EditFields.FROM] }, nextDay],
  ['begins to repeat', null, { updatedFields: [EditFields.RECURRENCE], recurrence: daily }, nextDay],
])('if the response describes the series, an event that %s still gets its own address', (...args) => {
  const [, recurrenceID, changes, expected] = args;
  // The request contains the next day's start in all three cases. When only the title is updated,
  // that start must not count as a move, so the address keeps `day`.
  const request = {
    uri: { uid: 'EVENT', calendar: 'HOME', recurrenceID },
    event: { from: new Date(nextDay), to: addHours(nextDay, 1), fullDay: false },
    recurrenceRange: recurrenceID ? RecurrenceRange.ALL : null,
    organizerEmail: '',
    ...changes,
  };
  // Without a `recurrenceID` in the response, `getOutcome` has to fall back on the request: on the
  // new start if the event moves, on the old ID if it is renamed, and on the start again if a rule
  // is added to an event that had no ID.
  const series = { uid: 'EVENT', calendar: { uid: 'HOME' }, recurrenceID: null };
  // May 1 is the start of the series, not of the open event, so an address taken from it would
  // match no expected value.
  const response = { event: { ...series, from: '2024-05-01T10:00:00Z' }, recurrence: series };
  expect(getOutcome(request, response).address.recurrenceID).toBe(expected);
});
