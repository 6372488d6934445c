/*
 * Moves a mocked clock to check that `useAgenda` regroups its events as time passes.
 */
import { addMinutes, addWeeks, startOfDay } from 'date-fns';
import { afterEach, expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { createTestWorld } from '../../../testing/testWorld';
import { useAgenda } from './useAgenda';

afterEach(() => {
  // Also restores the real date, which would otherwise stay mocked for later tests.
  vi.useRealTimers();
});

test('an event that ends while the list is open becomes a past one', async () => {
  const morning = new Date(2026, 2, 3, 9);
  vi.setSystemTime(morning);
  // Created outside the hook callback, so that the dates stay the same objects on each render.
  const range = { from: startOfDay(morning), to: addWeeks(startOfDay(morning), 1) };
  const { wrapper } = createTestWorld({ now: morning });
  const { result, act } = await renderHook(() => useAgenda({ ...range, onNewDay: () => {} }), { wrapper });
  const getToday = () => result.current.days[0]!;
  await expect.poll(() => getToday().currentAndFutureEvents.length).toBeGreaterThan(1);
  expect(getToday().pastEvents).toEqual([]);

  const [first] = getToday().currentAndFutureEvents;
  // An event counts as ended only if `to` is before the current time. One that ends at 10:00 is
  // checked at 10:01, which raises `endedCount` and so rebuilds `days`.
  vi.setSystemTime(addMinutes(first!.initialEvent.to, 1));
  // The current time is updated when the page becomes visible again.
  await act(() => document.dispatchEvent(new Event('visibilitychange')));
  expect(getToday().pastEvents.map(({ title }) => title)).toContain(first!.title);
});
