/*
 * Checks the order of steps in a save: the event is marked while the request is pending, the
 * ranges reload after the answer, and the mark goes when that reload ends. `setUp` takes an event
 * from a test world and registers a loader whose promise stays pending until the test calls
 * `finishReload`. Tests hold back or reject requests through `server.beforeRequest`.
 */
import { type Event, FetchEventsQuery } from '@quillon/calendar-api';
import { addDays, startOfDay } from 'date-fns';
import { expect, onTestFinished, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { registerEventsLoader } from '../../common/graphql/reloadEvents';
import { EditFields } from '../../helpers/eventForm/EditFields';
import { createTestWorld } from '../../testing/testWorld';
import { useUpdatedEventIntervals } from './useUpdatedEventIntervals';
import { useUpdateEventRequest } from './useUpdateEventRequest';

async function setUp() {
  const world = createTestWorld();
  const from = startOfDay(new Date());
  const { data } = await world.client.query({
    query: FetchEventsQuery,
    variables: { from, to: addDays(from, 1) },
  });
  const event = (data!.events as Event[]).find(({ title }) => title === 'Обед с Никитой')!;
  const { result } = await renderHook(
    () => ({ save: useUpdateEventRequest(), marks: useUpdatedEventIntervals().updatedEventIntervals }),
    { wrapper: world.wrapper },
  );
  let finishReload = () => {};
  const reloads: string[] = [];
  const load = () =>
    new Promise<void>((resolve) => {
      reloads.push('started');
      finishReload = resolve;
    });
  // Registering returns the function that undoes it, so the loader doesn't outlive its test.
  onTestFinished(registerEventsLoader(load));
  const request = {
    uri: { uid: event.uid, calendar: event.calendar.uid, recurrenceID: null },
    event: { from: event.from, to: event.to, fullDay: false, title: 'Обед' },
    organizerEmail: event.organizer.email,
  };
  const countMarks = () => result.current.marks.length;
  // `load` replaces `finishReload` when a reload starts, so the wrapper looks it up at call time.
  // Returning the variable itself would hand out the initial function that does nothing.
  return { ...world, result, request, reloads, countMarks, finishReload: () => finishReload() };
}

test('an event is marked until the ranges are reloaded, but the promise does not wait for that', async () => {
  const { result, request, reloads, countMarks, finishReload, server } = await setUp();
  let respond = () => {};
  server.beforeRequest = () =>
    new Promise<void>((resolve) => {
      respond = resolve;
    });
  const saved = result.current.save(request);
  await expect.poll(countMarks).toBe(1);
  expect(reloads).toEqual([]);
  await expect
    .poll(() => {
      // Repeated on each poll, because `respond` does nothing until the request has reached
      // `beforeRequest`.
      respond();
      return reloads;
    })
    .toEqual(['started']);
  expect((await saved)?.data?.event).toMatchObject({ title: 'Обед' });
  // The save has resolved while the reload is still pending, so the mark must still be there.
  expect(countMarks()).toBe(1);
  finishReload();
  await expect.poll(countMarks).toBe(0);
});

test('a failed save rejects, and leaves neither a mark nor a reload', async () => {
  const { result, request, reloads, countMarks, server } = await setUp();
  server.beforeRequest = () => Promise.reject(new Error('Network Error'));
  await expect(result.current.save(request)).rejects.toThrow('Network Error');
  await expect.poll(countMarks).toBe(0);
  expect(reloads).toEqual([]);
});

test.each([
  ['nothing changed', { updatedFields: [] }, 0],
  ['nothing changed, but a reload is wanted', { updatedFields: [], refetchAnyway: true }, 1],
  ['attendees changed, but there is none to add or remove', { updatedFields: [EditFields.ATTENDEES] }, 1],
])('no request is sent when %s', async (_, options, reloadCount) => {
  const { result, request, reloads, requests, countMarks, finishReload } = await setUp();
  // The query in `setUp` comes before this count, so the difference covers only what `save` sends.
  const sent = requests.length;
  expect(await result.current.save({ ...request, ...options })).toBeUndefined();
  expect([requests.length - sent, reloads.length]).toEqual([0, reloadCount]);
  // A mark lasts as long as its reload, so both counts agree: 0 if `save` returns early, otherwise
  // 1 until `finishReload` is called.
  await expect.poll(countMarks).toBe(reloadCount);
  finishReload();
  await expect.poll(countMarks).toBe(0);
});
