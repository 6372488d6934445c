/*
 * Checks against a simulated server that `EventSaves` still knows the address of an open event
 * after a save that was refused or whose response never came. `setUp` provides the client, the
 * server and a daily series, and `openSingleEvent` adds an event that doesn't repeat. The tests
 * open an event, disturb the server through `isResponseLost`, `beforeRequest` or a replaced
 * `execute`, save, and then look at the settled address or at what the server holds. An event has
 * to be opened before the save under test, because it follows only the moves made after its
 * opening.
 */
import {
  CalendarsListQuery,
  CreateEventMutation,
  DeleteEventMutation,
  FetchEventQuery,
  FetchEventsQuery,
  parseDateTime,
  RecurrenceFreq,
  RecurrenceRange,
  type Time,
} from '@quillon/calendar-api';
import { addDays, addHours } from 'date-fns';
import { afterEach, expect, it, vi } from 'vitest';
import { EditFields } from '../../helpers/eventForm/EditFields';
import { makeRecurrence } from '../../helpers/recurrence/rule';
import { stubPage } from '../../testing/stubPage';
import { createTestWorld } from '../../testing/testWorld';
import type { UpdateEventRequest } from './buildEventUpdate';
import { EventSaves } from './EventSaves';

/**
 * Months count from zero, so this is 23 October at 10:00 local time.
 */
const start = new Date(2026, 9, 23, 10);

stubPage();
afterEach(() => void vi.useRealTimers());

/** Creates a calendar with a daily series that begins at `start`. */
async function setUp() {
  const { client, server, requests } = createTestWorld({ set: 'empty', now: start });
  // The constructor puts its own link in front of the client's, so the event queries below pass
  // through `EventSaves`.
  const saves = new EventSaves(client);
  const calendar = (await client.query({ query: CalendarsListQuery })).data!.calendars[0]!.uid;
  const dates = { from: start, to: addHours(start, 1), fullDay: false };
  const recurrence = { ...makeRecurrence(), freq: RecurrenceFreq.DAILY, count: 5 };
  const input = { uid: 'SERIES', title: 'Йога', calendar, recurrence, ...dates };
  await client.mutate({ mutation: CreateEventMutation, variables: { input } });

  const toUri = (recurrenceID: Time | null) => ({ uid: 'SERIES', calendar, recurrenceID });
  // Days count from the original start: `onDay(2)` is 25 October at 10:00. Once the series has
  // moved by a day, the same occurrence is found at `onDay(3)`.
  const onDay = (day: number) => toUri(addDays(start, day).toISOString());
  const nextDay = { from: addDays(dates.from, 1), to: addDays(dates.to, 1), fullDay: false };
  // Moves the whole series one day later. Null addresses the series as a whole, a start addresses
  // it through that occurrence.
  const moveSeries = (recurrenceID: Time | null) => {
    const uri = toUri(recurrenceID);
    const update = { uri, event: nextDay, recurrenceRange: RecurrenceRange.ALL, organizerEmail: '' };
    return saves.save(update, saves.open(uri));
  };
  const loadStarts = async () => {
    const variables = { from: start, to: addDays(start, 30) };
    // "no-cache" shows what the server holds. The query still passes through the link of
    // `EventSaves`, so it also makes it review any unsettled save.
    const { data } = await client.query({ query: FetchEventsQuery, variables, fetchPolicy: 'no-cache' });
    return data!.events.map(({ from }) => parseDateTime(String(from)));
  };
  return { client, server, requests, saves, calendar, toUri, onDay, moveSeries, loadStarts };
}

it.each([false, true])(
  'an open occurrence is still found after its whole series has moved (response lost: %s)',
  async (isLost) => {
    const { client, server, saves, calendar, onDay, moveSeries } = await setUp();
    const variables = { eventUID: 'SERIES', calendarUID: calendar, recurrentID: null };
    // Brings the series into the cache, where `save` looks up the start of a series that is open
    // as a whole. The distance from this old start to the new one tells how far the open
    // occurrence has moved.
    await client.query({ query: FetchEventQuery, variables });
    const opened = saves.open(onDay(2));
    server.isResponseLost = ({ operationName }) => isLost && operationName === 'UpdateEvent';
    // With a lost response the save rejects although the server has carried it out. The address
    // then has to come from a review instead of the response.
    await moveSeries(null).catch(() => {});
    expect(await opened.getSettledAddress()).toEqual(onDay(3));
  },
);

/** Creates and opens an event that doesn't repeat. `repeatDaily` saves a rule for it. */
async function openSingleEvent() {
  const { client, server, requests, saves, calendar } = await setUp();
  const event = { title: 'Обед', from: start, to: addHours(start, 1), fullDay: false };
  const uri = { uid: 'LUNCH', calendar, recurrenceID: null };
  await client.mutate({
    mutation: CreateEventMutation,
    variables: { input: { uid: uri.uid, calendar, ...event } },
  });
  const opened = saves.open(uri);
  const recurrence = makeRecurrence({ freq: RecurrenceFreq.DAILY });
  const save = (changes: Partial<UpdateEventRequest>) =>
    saves.save({ uri, event, organizerEmail: '', ...changes }, opened);
  const fetchEvent = async () => {
    const variables = { eventUID: uri.uid, calendarUID: calendar, recurrentID: null };
    const { data } = await client.query({ query: FetchEventQuery, variables, fetchPolicy: 'no-cache' });
    return data!.event;
  };
  // The update keeps the address without a `recurrenceID`, as a form opened before the event
  // repeated would send it.
  const repeatDaily = () => save({ recurrence });
  return { server, requests, event, uri, opened, save, repeatDaily, fetchEvent };
}

it('an event that begins to repeat is addressed as the first occurrence, even if the response was lost', async () => {
  const { server, requests, uri, opened, save, repeatDaily } = await openSingleEvent();
  server.isResponseLost = ({ operationName }) => operationName === 'UpdateEvent';
  await expect(repeatDaily()).rejects.toThrow();
  expect(await opened.getSettledAddress()).toEqual({ ...uri, recurrenceID: start.toISOString() });

  // Later changes apply to all occurrences, and the event can stop repeating.
  await expect(save({})).rejects.toThrow();
  // The caller gave no range. `send` chose ALL because the current address has a `recurrenceID`
  // and the one in the update has none.
  expect(requests.at(-1)?.variables).toMatchObject({ recurrenceRange: RecurrenceRange.ALL });
  await expect(save({ recurrence: null, keepsOccurrences: true, updatedFields: [] })).rejects.toThrow();
  expect(await opened.getSettledAddress()).toEqual(uri);
});

it('an event that has begun to repeat gets its old title back if the user reverts it and changes the rule', async () => {
  const { server, event, save, fetchEvent } = await openSingleEvent();
  server.isResponseLost = ({ operationName }) => operationName === 'UpdateEvent';
  const recurrence = makeRecurrence({ freq: RecurrenceFreq.DAILY });
  await expect(save({ recurrence, event: { ...event, title: 'Ужин' } })).rejects.toThrow();

  server.isResponseLost = () => false;
  const weekly = makeRecurrence({ freq: RecurrenceFreq.WEEKLY });
  // Although only the rule is listed as changed, `send` drops that list for a series that gets its
  // own rule, so the title from the form is sent as well and replaces "Ужин".
  await save({ recurrence: weekly, updatedFields: [EditFields.RECURRENCE] });
  expect(await fetchEvent()).toMatchObject({ title: 'Обед', recurrence: { freq: RecurrenceFreq.WEEKLY } });
});

it('a retry sends the rule of an event again if only another device has made the event repeat', async () => {
  const { server, uri, repeatDaily, fetchEvent } = await openSingleEvent();
  const query = `mutation ($uri: EventURI!) {
    updateEventRecurrence(uri: $uri, input: { recurrence: { freq: YEARLY } }) { uid }
  }`;
  // Goes straight to the server, so the client doesn't learn of it. The frequency must differ from
  // DAILY, since the review takes an equal frequency as proof that the save was carried out.
  await server.execute({ query, variables: { uri } });

  // The update fails before the server can carry it out, unlike with `isResponseLost`.
  server.beforeRequest = async ({ operationName }) => {
    if (operationName === 'UpdateEvent') throw new Error('Network Error');
  };
  await expect(repeatDaily()).rejects.toThrow();
  server.beforeRequest = async () => {};
  // The review finds YEARLY instead of DAILY, so the failed save doesn't count as done and the
  // same update is sent again. Had it counted as done, `save` would have resolved without sending
  // anything.
  await repeatDaily();
  expect((await fetchEvent()).recurrence?.freq).toBe(RecurrenceFreq.DAILY);
});

it('a series keeps its recurrence rule if the occurrence that was open no longer exists', async () => {
  const { client, saves, onDay, loadStarts } = await setUp();
  const event = { ...onDay(2), recurrenceRange: RecurrenceRange.ONE };
  await client.mutate({ mutation: DeleteEventMutation, variables: { event } });
  const before = await loadStarts();
  const recurrence = makeRecurrence({ freq: RecurrenceFreq.WEEKLY });
  const update = { uri: onDay(2), recurrence, recurrenceRange: RecurrenceRange.ALL, organizerEmail: '' };
  // `send` looks up the occurrence before it changes a whole series, and throws if it is gone, so
  // the update never leaves the client.
  await expect(saves.save(update, saves.open(update.uri))).rejects.toThrow('not found');
  expect(await loadStarts()).toEqual(before);
});

const respondWithError = async () => ({
  status: 200,
  body: { data: null, errors: [{ message: 'internal' }] },
});
const loseConnection = () => Promise.reject(new Error('Network Error'));

it.each([
  ['a server error', [respondWithError]],
  ['two network errors', [loseConnection, loseConnection]],
])('an occurrence is found after its series moved without a response, despite %s', async (_, failures) => {
  const { server, saves, onDay, moveSeries, loadStarts } = await setUp();
  const opened = saves.open(onDay(2));
  server.isResponseLost = ({ operationName }) => operationName === 'UpdateEvent';
  await expect(moveSeries(onDay(0).recurrenceID)).rejects.toThrow();
  const { execute } = server;
  // Replaced only after the move, so the failures hit the lookups of the review. Each one is used
  // once, then the server answers normally.
  server.execute = (request) => {
    const fail = request.operationName === 'FetchEvent' && failures.shift();
    return fail ? fail() : execute(request);
  };
  // Loading a list triggers the review. The list itself may fail here, as only the address found
  // afterwards counts.
  await loadStarts().catch(() => {});
  expect(await opened.getSettledAddress()).toEqual(onDay(3));
});

it('an event whose move was refused keeps its address, even if the other calendar contains a copy', async () => {
  const { server, saves, calendar, toUri } = await setUp();
  const opened = saves.open(toUri(null));
  const { execute } = server;
  // Every other query is redirected to the real calendar, so a lookup in "COPIES" finds the event
  // too. The address stays right only because the review looks in the old calendar first.
  server.execute = async (request) =>
    request.operationName === 'UpdateEvent'
      ? respondWithError()
      : execute({ ...request, variables: { ...request.variables, calendarUID: calendar } });
  const update = { uri: toUri(null), newCalendar: 'COPIES', organizerEmail: '' };
  await expect(saves.save(update, opened)).rejects.toThrow();
  expect(await opened.getSettledAddress()).toEqual(toUri(null));
});

it('lists load even if the outcome of a save stays unknown, but the open event can no longer be changed', async () => {
  const { server, saves, onDay, moveSeries, loadStarts } = await setUp();
  const opened = saves.open(onDay(2));
  server.isResponseLost = ({ operationName }) => operationName === 'UpdateEvent';
  await expect(moveSeries(onDay(0).recurrenceID)).rejects.toThrow();
  // Lookups now hang until their timeout. This is set after the move, which needs lookups of its
  // own.
  server.beforeRequest = async ({ operationName }) => operationName === 'FetchEvent' && new Promise(() => {});
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  let starts: Date[] | undefined;
  loadStarts().then((loaded) => {
    starts = loaded;
  });
  // Each round moves the fake clock on by 10 seconds, until the review has timed out and the list
  // is let through.
  await vi.waitUntil(async () => {
    await vi.advanceTimersByTimeAsync(10_000);
    return starts;
  });
  expect(starts?.[0]).toEqual(addDays(start, 1));
  await expect(opened.getSettledAddress()).rejects.toThrow('not found');
  // Giving up affects only events opened before it. One opened now starts from its own address,
  // and no unsettled save holds it back.
  expect(await saves.open(onDay(2)).getSettledAddress()).toEqual(onDay(2));
});
