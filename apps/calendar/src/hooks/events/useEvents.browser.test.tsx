/*
 * Tests how a range of events is loaded, polled, reloaded, skipped and replaced by another,
 * against a simulated server. `showDay` renders the hook for a day relative to today and records
 * every render, so the tests can also check states that last for one render only. Most scenarios
 * first let the initial loads settle, then hold back or reject requests through
 * `server.beforeRequest`, and finally poll, reload or navigate. Deletions sent with `no-cache`
 * stand for changes made on another device, which the hook can learn of only by loading again.
 */
import { DeleteEventMutation, FetchEventsQuery } from '@quillon/calendar-api';
import { addDays, endOfDay, startOfDay } from 'date-fns';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { createTestWorld } from '../../testing/testWorld';
import { loadEvents } from './loadEvents';
import { EMPTY_EVENTS_STUB, useEvents } from './useEvents';

/**
 * Taken once, so that all day offsets in the file refer to the same day.
 */
const today = new Date();
const dayRange = (day: number) => {
  const date = addDays(today, day);
  return { from: startOfDay(date), to: endOfDay(date) };
};

/** Renders the hook for a day, and records the result of every render. */
async function showDay(world = createTestWorld(), options: Partial<Parameters<typeof useEvents>[0]> = {}) {
  const renders: ReturnType<typeof useEvents>[] = [];
  const hook = await renderHook(
    ({ day = 0, ...changes }: { day?: number; skip?: boolean } = {}) => {
      // The props of a rerender come last and win over `options`, so `rerender({ skip: false })`
      // ends a skip set at the start. A rerender without `day` goes back to today.
      const result = useEvents({ ...dayRange(day), ...options, ...changes });
      renders.push(result);
      return result;
    },
    { wrapper: world.wrapper },
  );
  const settled = () => expect.poll(() => hook.result.current.loading).toBe(false);
  /** The loads so far: the first and last day, relative to today, and the value of the `x-force-readonly` header. */
  const loads = () =>
    world.requests
      .filter(({ operationName }) => operationName === 'FetchEvents')
      .map(({ variables: { from, to }, headers }) => {
        // Rounding evens out days of 23 or 25 hours when the clocks change: 71 hours are 2.96 days
        // and count as 3. An end of day gives the same number as its start.
        const day = (time: unknown) =>
          Math.round(
            (startOfDay(new Date(String(time))).getTime() - startOfDay(today).getTime()) / 86_400_000,
          );
        return [day(from), day(to), headers['x-force-readonly']];
      });
  const titles = () => hook.result.current.events.map(({ title }) => title);
  return { ...hook, ...world, renders, settled, loads, titles };
}

/** Mocks only the intervals, which the tests advance themselves. Requests and renders use real time. */
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Advances the mocked clock by exactly one polling interval.
 */
const poll = () => vi.advanceTimersByTime(30_000);

test('loads the days around and the day itself, then polls; only a forced reload asks for fresh events', async () => {
  const { result, renders, settled, loads, requests, act } = await showDay();
  expect(renders[0]).toMatchObject({ loading: true, firstLoaded: false, error: null });
  // Compares the reference, since values derived from the empty list rely on it staying the same.
  expect(renders[0]!.events).toBe(EMPTY_EVENTS_STUB);
  await settled();
  expect(loads()).toEqual([
    [-3, 3, 'false'],
    [0, 0, 'false'],
  ]);
  expect(requests[0]!.variables.firstAttendees).toBe(100);
  expect(result.current.firstLoaded).toBe(true);
  expect(result.current.events.length).toBeGreaterThan(3);

  // A poll, a forced reload and another poll each send one request for all seven days. Only the
  // header tells them apart: `'true'` for polls, `'false'` for the forced reload.
  await act(poll);
  await settled();
  await act(() => result.current.refetch());
  await act(poll);
  await settled();
  expect(loads().slice(2)).toEqual([
    [-3, 3, 'true'],
    [-3, 3, 'false'],
    [-3, 3, 'true'],
  ]);
});

test.each([3, 0])(
  'unmounting aborts all loads except a forced reload (gap %i)',
  async (cacheUpdateDaysGap) => {
    const world = createTestWorld();
    // No request ever ends, so all three are still running at the time of unmounting.
    world.server.beforeRequest = () => new Promise(() => {});
    const { result, unmount } = await showDay(world, { cacheUpdateDaysGap });
    // Not awaited, because it would never resolve. The next line waits until its request has been
    // sent, as it must exist before the unmount.
    result.current.refetch();
    await expect.poll(() => world.requests.length).toBe(3);
    await unmount();
    expect(world.requests.map(({ signal }) => signal.aborted)).toEqual([true, true, false]);
  },
);

test('a poll updates only events that were changed elsewhere, and a failed poll changes nothing', async () => {
  const onError = vi.fn();
  const { result, client, server, settled, titles, renders, act } = await showDay(undefined, { onError });
  await settled();
  const before = result.current.events;
  // A single event organized by the user: its deletion removes exactly one entry from the list.
  const { uid, calendar } = before.find(({ isOrganizer, recurrence }) => isOrganizer && !recurrence)!;
  renders.length = 0;
  // Bypasses the cache of this client, like a change on another device.
  await client.mutate({
    mutation: DeleteEventMutation,
    variables: { event: { uid, calendar: calendar.uid } },
    fetchPolicy: 'no-cache',
  });
  await act(poll);
  await expect.poll(() => result.current.events).toHaveLength(before.length - 1);
  // The remaining events must be the same objects as before, not equal copies.
  expect(result.current.events.every((event) => before.includes(event))).toBe(true);
  // The shortest list of any render is one event shorter than before, so the list was never
  // emptied while the poll was running.
  expect(Math.min(...renders.map(({ events }) => events.length))).toBe(before.length - 1);

  const shown = titles();
  server.beforeRequest = () => Promise.reject(new Error('Network Error'));
  await act(poll);
  await expect.poll(() => onError.mock.calls.length).toBe(1);
  await settled();
  expect(titles()).toEqual(shown);
  expect(result.current.error).toMatchObject({ message: 'Network Error' });
});

test('the next day is shown from the cache in its first render', async () => {
  const { rerender, settled, renders, server, act } = await showDay();
  await settled();
  // So far, perhaps only the day itself has been loaded. A poll also loads the days around it.
  await act(poll);
  await settled();
  // From here on requests hang, so whatever the next day shows must come from the cache.
  server.beforeRequest = () => new Promise(() => {});
  renders.length = 0;
  await rerender({ day: 1 });
  expect(renders[0]!.events.map(({ title }) => title)).toContain('Защита проекта');
});

test('fast navigation still shows the cached days, even if only requests for single days succeed', async () => {
  const { rerender, settled, server, renders, act } = await showDay();
  await settled();
  await act(poll);
  await settled();
  server.beforeRequest = async ({ variables: { from, to } }) => {
    // For one day, `from` plus two days lies after `to`. For the range from day -2 to 4 it is day
    // 0, which lies before `to`, so that request hangs.
    const isSingleDay = addDays(new Date(String(from)), 2) > new Date(String(to));
    if (!isSingleDay) await new Promise(() => {});
  };
  await rerender({ day: 1 });
  await settled();
  renders.length = 0;
  // Day 2 was cached by the poll around today. The wide load for day 1 never ended, and must not
  // have cost the page those events.
  await rerender({ day: 2 });
  expect(renders[0]!.events.map(({ title }) => title)).toContain('Без названия');
});

test('if only the request for the shown day succeeds, that day is updated and the next one stays cached', async () => {
  const world = createTestWorld();
  const { client, server } = world;
  // Fills the cache like an earlier page.
  const variables = { from: dayRange(-3).from, to: dayRange(3).to, firstAttendees: 100 };
  const { events } = (await loadEvents(client, { query: FetchEventsQuery, variables }))!;
  const { uid, calendar } = events.find((event) => event.title === 'Обед с Никитой')!;
  await client.mutate({
    mutation: DeleteEventMutation,
    variables: { event: { uid, calendar: calendar.uid } },
    fetchPolicy: 'no-cache',
  });
  server.beforeRequest = async ({ variables: { to } }) => {
    // The load of the surrounding days ends on day 3, so it hangs, and only the request for today
    // gets through.
    if (to !== dayRange(0).to.toISOString()) await new Promise(() => {});
  };
  const { rerender, titles, renders } = await showDay(world);
  await expect.poll(titles).not.toContain('Обед с Никитой');
  renders.length = 0;
  // Updating today alone must leave the rest of the cached week in place, including tomorrow.
  await rerender({ day: 1 });
  expect(renders[0]!.events.map(({ title }) => title)).toContain('Защита проекта');
});

test('a forced reload that ends after navigation does not remove the events on screen', async () => {
  const { result, rerender, settled, server, titles } = await showDay();
  await settled();
  let respond = () => {};
  server.beforeRequest = () => new Promise<void>((resolve) => (respond = resolve));
  const reloading = result.current.refetch();
  server.beforeRequest = async () => undefined;
  // With three days on either side, day 7 covers days 4 to 10 and shares none with the days -3 to
  // 3 being reloaded.
  await rerender({ day: 7 });
  await expect.poll(() => titles().length).toBeGreaterThan(0);
  await settled();
  const shown = titles();
  respond();
  await reloading;
  expect(titles()).toEqual(shown);
});

test('a range counts as loading from its first render, even if loads of the previous range end', async () => {
  const { result, rerender, settled, server, renders, requests, act } = await showDay();
  await settled();
  const pendingResponses: (() => void)[] = [];
  server.beforeRequest = () => new Promise<void>((resolve) => pendingResponses.push(resolve));
  await act(poll);
  const reloading = result.current.refetch();
  // One request belongs to the poll and one to the forced reload, both for the range that is about
  // to be left.
  await expect.poll(() => pendingResponses).toHaveLength(2);

  renders.length = 0;
  await rerender({ day: 20 });
  // `splice(0)` also empties the array, so that afterwards it holds only requests of the new
  // range.
  for (const respond of pendingResponses.splice(0)) respond();
  await act(() => reloading);
  // The surrounding days would start at day 17, so a request from day 20 is the one for the day
  // itself. By then the old loads have ended, and none of the renders may have stopped loading.
  await expect.poll(() => requests.at(-1)!.variables.from).toBe(dayRange(20).from.toISOString());
  expect(renders.filter(({ loading }) => !loading)).toEqual([]);

  for (const respond of pendingResponses) respond();
  await settled();
  expect(result.current.events.length).toBeGreaterThan(0);
});

test('a save elsewhere on the page reloads only the day on screen, and waits for it', async () => {
  const { result, renders, settled, loads, server } = await showDay();
  await settled();
  renders.length = 0;
  await reloadEvents();
  // Just the day on screen is requested, and without the header that polls and forced reloads
  // send.
  expect(loads().slice(2)).toEqual([[0, 0, undefined]]);
  server.beforeRequest = () => Promise.reject(new Error('Network Error'));
  // Such a reload stays in the background: if it fails, the promise still resolves, and neither
  // `loading` nor `error` changes.
  await reloadEvents();
  expect(renders.some(({ loading }) => loading)).toBe(false);
  expect(result.current.error).toBeNull();
});

test('no requests are sent while the range is skipped', async () => {
  const { rerender, settled, loads, act, renders } = await showDay(undefined, { skip: true });
  await act(poll);
  await reloadEvents();
  // Neither mounting, nor a poll, nor a reload from elsewhere may send a request, and a skipped
  // range doesn't count as loading.
  expect([renders[0]!.loading, loads()]).toEqual([false, []]);
  await rerender({ skip: false });
  await settled();
  expect(loads()).toEqual([[0, 0, 'false']]);
});

test('a range that was skipped for a while shows the changes from that time', async () => {
  const { result, rerender, settled, client } = await showDay();
  await settled();
  const before = result.current.events;
  const { uid, calendar } = before.find(({ isOrganizer, recurrence }) => isOrganizer && !recurrence)!;
  await rerender({ skip: true });
  await client.mutate({
    mutation: DeleteEventMutation,
    variables: { event: { uid, calendar: calendar.uid } },
    fetchPolicy: 'no-cache',
  });
  // The day is still cached with the deleted event, so the list gets shorter only if the end of
  // the skip starts a new load.
  await rerender({ skip: false });
  await expect.poll(() => result.current.events).toHaveLength(before.length - 1);
});

test('a response from before a change does not undo the change if it arrives later', async () => {
  const { result, settled, client, act } = await showDay();
  await settled();
  const load = client.query.bind(client);
  let release = () => {};
  const isChanged = new Promise<void>((resolve) => {
    release = resolve;
  });
  const queryDone = new Promise<void>((resolve) => {
    // Replaces a single call, the one made by the next poll. It fetches a real response and then
    // holds it back, while later calls go through as usual.
    vi.spyOn(client, 'query').mockImplementationOnce(async (options) => {
      const response = await load(options);
      resolve();
      await isChanged;
      return response as never;
    });
  });
  await act(poll);
  // Ensures that the held response was produced before the deletion, and therefore still contains
  // the event.
  await queryDone;
  const { uid, calendar } = result.current.events.find(
    ({ isOrganizer, recurrence }) => isOrganizer && !recurrence,
  )!;
  await client.mutate({
    mutation: DeleteEventMutation,
    variables: { event: { uid, calendar: calendar.uid } },
    fetchPolicy: 'no-cache',
  });
  await reloadEvents();
  const hasEvent = () => result.current.events.some((event) => event.uid === uid);
  expect(hasEvent()).toBe(false);
  // The outdated response arrives last. If the latest arrival simply won, the event would
  // reappear.
  release();
  await settled();
  expect(hasEvent()).toBe(false);
});
