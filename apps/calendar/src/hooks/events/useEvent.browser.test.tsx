/*
 * Runs the hooks that read, delete and mark single events as spam in a real browser, against a
 * simulated server. Each test begins with `setUp`, which loads today's list into the cache, so the
 * hooks and checks have events to work with. The tests then let requests fail or lose their
 * responses through `server`, and compare the cached list, the recorded counters and the
 * rejections with what a user should end up with.
 */
import {
  Access,
  AttendeesFragment,
  CalendarType,
  type Event,
  type EventURI,
  FetchEventsQuery,
  gql,
  RecurrenceRange,
} from '@quillon/calendar-api';
import { addDays, startOfDay } from 'date-fns';
import { expect, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { registerEventsLoader } from '../../common/graphql/reloadEvents';
import { createTestWorld } from '../../testing/testWorld';
import { getEventFragment } from './getEventFragment';
import { loadEvents } from './loadEvents';
import { useDeleteEvent } from './useDeleteEvent';
import { useEvent } from './useEvent';
import { useMarkEventSpam } from './useMarkEventSpam';

const from = startOfDay(new Date());
const today = { from, to: addDays(from, 1) };

async function setUp() {
  const world = createTestWorld();
  await loadEvents(world.client, { query: FetchEventsQuery, variables: { ...today, firstAttendees: 100 } });
  // Reads the cache anew on each call, so it shows the changes made since. A list that isn't
  // cached counts as empty.
  const readEvents = () =>
    world.client.readQuery({ query: FetchEventsQuery, variables: today })?.events ?? [];
  return { ...world, readEvents };
}

test('an event of the list is shown at once, and stays while the server fails; every answer is counted', async () => {
  const { wrapper, readEvents, server, counters, requests } = await setUp();
  const event = readEvents().find(({ recurrenceID }) => recurrenceID === null)!;
  const shown: unknown[] = [];
  const { result, act } = await renderHook(
    () => {
      // Without `recurrentID` the hook asks for `null`, which fits because the chosen event has no
      // `recurrenceID`.
      const state = useEvent({ eventUID: event.uid, calendarUID: event.calendar.uid });
      shown.push([state.event?.title, state.loading]);
      return state;
    },
    { wrapper },
  );
  // The very first render must already have the title from the list, while the request is still
  // running.
  expect(shown[0]).toEqual([event.title, true]);
  await expect.poll(() => counters).toEqual(['event_fetch_success']);
  expect(requests.at(-1)!.variables.recurrentID).toBeNull();
  await act(() => result.current.refetch());
  expect(counters).toHaveLength(2);

  // `refetch` rejects when the server fails, hence the `catch` below. The failure must add exactly
  // one counter, and the event must stay next to the error.
  server.beforeRequest = () => Promise.reject(new Error('Network Error'));
  await act(() => result.current.refetch().catch(() => {}));
  expect(counters.slice(2)).toEqual(['event_fetch_failed']);
  expect(result.current).toMatchObject({
    event: { title: event.title },
    error: { message: 'Network Error' },
  });
});

test('a deletion waits for the reloaded lists only when asked to, and a failed one rejects', async () => {
  const { wrapper, readEvents, client, counters } = await setUp();
  const reloads: string[] = [];
  registerEventsLoader(async () => {
    await loadEvents(client, { query: FetchEventsQuery, variables: today });
    // Recorded only after the load has ended, so a deletion that didn't wait for the reload would
    // find `reloads` still empty.
    reloads.push('done');
  });
  const { result } = await renderHook(() => [useDeleteEvent(), useMarkEventSpam()] as const, { wrapper });
  const [deleteEvent, markSpam] = result.current;
  const [occurrence] = readEvents().filter((event) => event.recurrenceID && event.access === Access.FULL);
  const { uid, recurrenceID, calendar } = occurrence!;
  const input = { uid, recurrenceID, calendar: calendar.uid, recurrenceRange: RecurrenceRange.ONE };

  await deleteEvent(input);
  expect(reloads).toEqual([]);
  // All occurrences of a series share one `uid`, so this check needs today's list to hold just the
  // deleted one.
  expect(readEvents().map((event) => event.uid)).not.toContain(uid);
  const [other] = readEvents().filter((event) => !event.recurrenceID && event.access === Access.FULL);
  // With no `recurrenceRange`, the hook treats the deletion as one of all occurrences when it
  // updates the cache.
  await deleteEvent({ uid: other!.uid, calendar: other!.calendar.uid }, true);
  expect(reloads).toEqual(['done']);
  expect(readEvents().map((event) => event.uid)).not.toContain(other!.uid);

  // No earlier deletion of this event is unconfirmed, so "not found" remains an error. The hook
  // throws before it reaches the reload, which keeps the count at 1 despite `true`.
  await expect(deleteEvent({ uid: 'none', calendar: 'none' }, true)).rejects.toThrow();
  expect(reloads).toHaveLength(1);
  expect(counters).toEqual(['event_delete_success', 'event_delete_success', 'event_delete_failed']);

  const invitation = readEvents().find(
    ({ isOrganizer, calendar }) => !isOrganizer && calendar.type === CalendarType.PERSONAL,
  )!;
  await markSpam({ uid: invitation.uid, calendar: invitation.calendar.uid }, true);
  // Marking as spam waits for the second reload, but adds no counter to the three of the
  // deletions.
  expect([reloads.length, counters.length]).toEqual([2, 3]);
});

test('repeating a deletion whose response was lost succeeds, unless it includes more occurrences', async () => {
  const { wrapper, readEvents, server } = await setUp();
  const { result } = await renderHook(() => useDeleteEvent(), { wrapper });
  const [{ uid, recurrenceID, calendar }] = readEvents().filter(
    (event) => event.recurrenceID && event.access === Access.FULL,
  ) as [Event];
  const remove = (recurrenceRange: RecurrenceRange) =>
    result.current({ uid, recurrenceID, calendar: calendar.uid, recurrenceRange });
  // The server carries out the deletion, but the client sees a network error without GraphQL
  // errors. That makes the hook remember the input as unconfirmed.
  server.isResponseLost = () => true;
  await expect(remove(RecurrenceRange.ONE)).rejects.toThrow('Network Error');
  server.isResponseLost = () => false;
  // The remembered deletion covered one occurrence and this one covers the following ones too, so
  // "not found" doesn't prove that they are gone. The rejection leaves both the cache and the
  // remembered input as they were, which lets the next call with `ONE` succeed.
  await expect(remove(RecurrenceRange.FOLLOWING)).rejects.toThrow('not found');
  expect(readEvents().map((event) => event.uid)).toContain(uid);
  await remove(RecurrenceRange.ONE);
  expect(readEvents().map((event) => event.uid)).not.toContain(uid);
});

test('the cached fields of an event can be read without a request', async () => {
  const { client, readEvents } = await setUp();
  const { uid, recurrenceID, calendar, attendeesCount } = readEvents().find((event) => event.recurrenceID)!;
  const uri = { uid, recurrenceID, calendar: calendar.uid };
  const read = (eventUri: EventURI) => getEventFragment(eventUri, client.cache, AttendeesFragment);
  expect(read(uri)).toMatchObject({ attendeesCount });
  // The occurrence is cached only under its own `recurrenceID`, so the same `uid` with `null`
  // finds nothing.
  expect(read({ ...uri, recurrenceID: null })).toBeNull();
  const unknownField = gql<{ nickname: string }>('fragment Nickname on Event { nickname }');
  expect(getEventFragment(uri, client.cache, unknownField)).toBeNull();
});
