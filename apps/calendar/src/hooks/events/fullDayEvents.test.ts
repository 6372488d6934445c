/*
 * Creates one full-day event in each listed time zone, loads the events around it, and reads five
 * days one by one from the cache. Nothing is fetched for a single day: each read depends on the
 * one wider load before it, so the test covers the stored dates, the cached ranges and the day
 * filter together.
 */
import { CalendarsListQuery, CreateEventMutation, FetchEventsQuery } from '@quillon/calendar-api';
import { addDays, endOfDay, startOfDay } from 'date-fns';
import { expect, it, vi } from 'vitest';
import { filterFullDayEventsForToday } from '../../helpers/events/dayEvents';
import { toStoredDates } from '../../helpers/events/fullDay';
import { stubPage } from '../../testing/stubPage';
import { createTestWorld } from '../../testing/testWorld';
import { getNearestInterval } from './getNearestInterval';
import { loadEvents } from './loadEvents';

stubPage();

it.each([
  ['Europe/Moscow', [2024, 2, 5]],
  ['America/New_York', [2024, 2, 5]],
  ['Pacific/Auckland', [2024, 2, 5]],
  // The clock changes on the day itself, on the next day, and on the day before.
  ['America/New_York', [2024, 2, 10]],
  ['Pacific/Auckland', [2024, 3, 6]],
  ['Europe/Berlin', [2024, 9, 28]],
  // No midnight on this day.
  ['Africa/Cairo', [2024, 3, 26]],
] as const)(
  'a full-day event created in %s on %j is shown only on that day',
  async (zone, [year, month, date]) => {
    vi.stubEnv('TZ', zone);
    // Months count from zero, so `[2024, 3, 26]` is April 26. Starting at noon avoids naming a
    // midnight that the zone may skip.
    const day = startOfDay(new Date(year, month, date, 12));
    const { client } = createTestWorld({ set: 'empty', now: day });
    const calendar = (await client.query({ query: CalendarsListQuery })).data!.calendars[0]!.uid;
    // `addDays` keeps the local time, so after a day that begins at 01:00 it alone would give
    // 01:00. The second `startOfDay` brings the end back to midnight.
    const dates = { from: day, to: startOfDay(addDays(day, 1)) };
    await client.mutate({
      mutation: CreateEventMutation,
      variables: {
        input: {
          uid: 'A',
          title: 'Full day',
          calendar,
          fullDay: true,
          ...toStoredDates({ ...dates, fullDay: true }),
        },
      },
    });

    const range = (distance: number) => ({
      from: startOfDay(addDays(day, distance)),
      to: endOfDay(addDays(day, distance)),
    });
    await loadEvents(client, { query: FetchEventsQuery, variables: getNearestInterval(range(0), 3) });
    const daysWithEvent = [-2, -1, 0, 1, 2].filter((distance) => {
      const { from, to } = range(distance);
      const { events } = client.readQuery({ query: FetchEventsQuery, variables: { from, to } })!;
      const shown = events.filter((event) => filterFullDayEventsForToday(event, from));
      // The cache must not return an event that the filter then hides, or a wrong range would go
      // unnoticed.
      expect(shown).toHaveLength(events.length);
      return shown.length > 0;
    });
    expect(daysWithEvent).toEqual([0]);
  },
);
