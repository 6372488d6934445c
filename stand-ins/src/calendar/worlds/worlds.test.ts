/*
 * Queries the test backend's generated worlds and compares the answers with fixed titles, counts
 * and times. Each test sets its own `now` and user zone, so the results don't depend on the
 * machine's clock or zone. The identity test is the exception: it reads the world straight from
 * `buildWorld`, without a backend. The later tests first fetch events, then use the identifiers
 * found there as input for a second query.
 */
import {
  AttendeeStatus,
  FetchEventsQuery,
  FreebusyQuery,
  INBOX_EVENT_QUERY,
  IntersectingEventsQuery,
} from '@quillon/calendar-api';
import { describe, expect, it } from 'vitest';
import { createTestBackend } from '../testing';
import { buildWorld } from './buildWorld';

const day = 86_400_000;

describe.each(['Europe/Moscow', 'America/New_York', 'Pacific/Auckland'])('in %s', (name) => {
  // Close to clock changes, at the turn of the year and on a leap day.
  it.each(['2021-03-13T12:00:00Z', '2021-11-06T12:00:00Z', '2020-12-31T23:30:00Z', '2024-02-29T00:30:00Z'])(
    'the default world has its events around %s',
    async (text) => {
      const now = new Date(text);
      const { request } = createTestBackend({ now, user: { timezone: { name } } });
      // The calendar date in the tested zone. 2020-12-31T23:30Z is already 1 January in Moscow
      // (02:30), but still 31 December in New York (18:30).
      const today = (time: Date | string) => new Date(time).toLocaleDateString('en', { timeZone: name });
      const range = { from: new Date(now.getTime() - day), to: new Date(now.getTime() + day) };
      const { events } = await request(FetchEventsQuery, range);
      // The range reaches a day to either side, so neighbouring dates are dropped here. Only the
      // start counts: an event that began yesterday and runs past midnight is left out.
      const titles = events.filter(({ from, fullDay }) => !fullDay && today(from) === today(now));
      // Compares order as well as content, so another timed event today in the default world has
      // to be added here too.
      expect(titles.map(({ title }) => title)).toEqual([
        'Планёрка',
        'Обсуждение макетов',
        'Созвон с подрядчиком',
        'Обед с Никитой',
        'Собеседование: младший аналитик',
        'Вебинар по продажам',
        'Лекция: типографика',
        'Ужин у родителей',
      ]);
      const { inbox } = await request(INBOX_EVENT_QUERY, { firstAttendees: 2 });
      expect(inbox.events.connection.edges).toHaveLength(3);
    },
  );
});

it('the busy world has a hundred events today and tomorrow, the empty one none', async () => {
  const now = new Date('2021-03-01T08:00:00Z');
  const user = { timezone: { name: 'UTC' } };
  const count = async (set: 'busy' | 'empty', from: string, to: string) =>
    (await createTestBackend({ set, now, user }).request(FetchEventsQuery, { from, to })).events.length;
  // The two ranges meet at 05:00 UTC, and each covers 24 hours.
  const [today, tomorrow, later] = [
    '2021-03-01T05:00:00Z',
    '2021-03-02T05:00:00Z',
    '2021-03-03T05:00:00Z',
  ] as const;
  expect(await count('busy', today, tomorrow)).toBe(100);
  expect(await count('busy', tomorrow, later)).toBe(100);
  expect(await count('empty', today, later)).toBe(0);
});

it.each(['default', 'busy'] as const)('no two events of the %s world share an identity', (set) => {
  const { events } = buildWorld({ set }).world;
  // Events may share a `uid` if their `recurrenceID` differs. A null one becomes the text "null",
  // so two events with the same `uid` and no recurrence still collide.
  const identities = events.map(({ uid, recurrenceID }) => `${uid} ${recurrenceID}`);
  expect(new Set(identities).size).toBe(events.length);
});

it('shows who is busy, without declined events and the one being edited', async () => {
  const now = new Date('2021-03-01T08:00:00Z');
  const { request, backend } = createTestBackend({ now, user: { timezone: { name: 'UTC' } } });
  const range = { from: '2021-03-01T00:00:00Z', to: '2021-03-02T00:00:00Z' };
  const { events } = await request(FetchEventsQuery, range);
  // Lunch is picked from timed events in the user's own calendar that aren't declined, so that its
  // absence below can be put down to `excludeUID`.
  const own = events.filter(
    ({ fullDay, status, calendar }) =>
      !fullDay && status !== AttendeeStatus.DECLINED && calendar.owner.email === backend.userEmail,
  );
  const lunch = own.find(({ title }) => title === 'Обед с Никитой');
  const forUsers = [backend.userEmail, 'p.kozlov@example.com', 'stranger@example.org'];
  const { freebusy } = await request(FreebusyQuery, { ...range, forUsers, excludeUID: lunch?.uid });
  // The answer keeps the order of the request, which the destructuring below relies on.
  expect(freebusy.map(({ user }) => user)).toEqual(forUsers);
  const [mine, colleague, stranger] = freebusy.map((item) => item.freebusy);
  expect(mine).toContainEqual({ from: '2021-03-01T11:00:00.000Z', to: '2021-03-01T12:00:00.000Z' });
  expect(mine).not.toContainEqual({ from: lunch?.from, to: lunch?.to });
  expect(mine).not.toContainEqual({ from: '2021-03-01T17:00:00.000Z', to: '2021-03-01T18:30:00.000Z' });
  expect(colleague?.length).toBeGreaterThan(0);
  // An unknown address gets an empty list, not an error or a missing entry.
  expect(stranger).toEqual([]);
});

it('lists the events that intersect with each requested event', async () => {
  const now = new Date('2021-03-01T08:00:00Z');
  const { request } = createTestBackend({ now, user: { timezone: { name: 'UTC' } } });
  const { events } = await request(FetchEventsQuery, { from: now, to: new Date(now.getTime() + 2 * day) });
  const addresses = ['Разбор инцидентов', 'Поезд Москва — Казань'].map((title) => {
    const { uid, recurrenceID, calendar } = events.find((event) => event.title === title)!;
    return { uid, recurrenceID, calendar: calendar.uid };
  });
  const titles = async (onlyTimeReserved: boolean) => {
    const { intersectingEvents } = await request(IntersectingEventsQuery, {
      onlyTimeReserved,
      events: addresses,
    });
    // One list per address, in the order of `addresses`.
    return intersectingEvents.map((list) => list.map(({ title }) => title));
  };
  expect(await titles(true)).toEqual([['Планёрка с директором'], []]);
  // With unreserved time included, the first event gains the conference and the holiday.
  // `arrayContaining` leaves the order and further titles open.
  expect((await titles(false))[0]).toEqual(
    expect.arrayContaining(['Планёрка с директором', 'Конференция «Интерфейсы»', 'Отпуск: Пётр Козлов']),
  );
});
