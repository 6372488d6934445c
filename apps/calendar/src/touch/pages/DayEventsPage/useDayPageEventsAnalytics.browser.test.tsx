/*
 * Renders the hook with a spied logger and checks how often the count is sent while the day, the
 * loading flag and the sidebar change.
 */
import { CalendarType } from '@quillon/calendar-api';
import { afterEach, expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { toggleSidebar } from '../../../hooks/sidebar';
import { createTestWorld } from '../../../testing/testWorld';
import { useDayPageEventsAnalytics } from './useDayPageEventsAnalytics';

// The sidebar state lives outside the hook, so a sidebar left open would hold back the count in
// the next test.
afterEach(() => toggleSidebar(false));

const event = (type: CalendarType, uid: string = type) =>
  ({ calendar: { type, uid } }) as Parameters<typeof useDayPageEventsAnalytics>[0][number];

const events = [
  event(CalendarType.PERSONAL),
  event(CalendarType.SHARED),
  event(CalendarType.HOLIDAYS),
  event(CalendarType.HOLIDAYS, 'birthdays'),
];

test('events are counted once for each day, and again when the sidebar has closed', async () => {
  const { wrapper, logger } = createTestWorld();
  const send = vi.spyOn(logger, 'send');
  const counts = () => send.mock.calls.filter(([label]) => label === 'day_page_events_count');
  const { rerender, act } = await renderHook(
    ({ day, loading }: { day: number; loading: boolean } = { day: 1, loading: true }) =>
      useDayPageEventsAnalytics(events, loading, [day]),
    { wrapper },
  );
  expect(counts()).toHaveLength(0);

  await rerender({ day: 1, loading: false });
  // The birthdays calendar has the type HOLIDAYS but counts as personal, which makes 3 personal
  // events and 1 subscribed.
  await expect.poll(counts).toEqual([['day_page_events_count', { i: { personal: 3, subscribed: 1 } }]]);
  // Loading the same day again, as a refetch does, must not add a second count.
  await rerender({ day: 1, loading: true });
  await rerender({ day: 1, loading: false });
  expect(counts()).toHaveLength(1);

  await rerender({ day: 2, loading: false });
  expect(counts()).toHaveLength(2);
  // Opening the sidebar sends nothing by itself. It only makes the next closing count again.
  await act(() => toggleSidebar(true));
  expect(counts()).toHaveLength(2);
  await act(() => toggleSidebar(false));
  expect(counts()).toHaveLength(3);
});
