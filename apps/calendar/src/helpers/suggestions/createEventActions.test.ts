/*
 * Runs every suggestion card against three selected days, checking the suggested start and the
 * description. The payload then goes through the URL of the creation page and back, so a field
 * that the query parameters cannot carry makes the test fail.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getCreateEventPayload, getQueryParams } from '../deepLinks';
import { touchRoutes } from '../routes';
import { createEventActions } from './createEventActions';

beforeEach(() => {
  // The clock stands at Wednesday, 14 October 2026, 18:05 local time. Descriptions such as
  // "завтра" for the 15th depend on it.
  vi.useFakeTimers({ now: new Date(2026, 9, 14, 18, 5) });
});
afterEach(() => {
  // Restores the real clock so that the fixed date does not leak into later tests.
  vi.useRealTimers();
});

const october = (date: number, hours: number) => new Date(2026, 9, date, hours);

/** Wednesday the 14th, Saturday the 17th, Monday the 26th. */
test.each([
  ['birthday', october(14, 10), october(17, 10), october(26, 10), '10:00, ежегодно'],
  ['call', october(15, 12), october(18, 12), october(27, 12), '12:00, завтра'],
  ['remind_tomorrow', october(15, 12), october(18, 12), october(27, 12), '12:00, завтра'],
  ['full_day', october(15, 8), october(18, 8), october(27, 8), 'завтра'],
  ['plan_day', october(14, 10), october(19, 10), october(26, 10), '10:00, по будням'],
  ['every_week', october(19, 12), october(19, 12), new Date(2026, 10, 2, 12), '12:00, по понедельникам'],
  [
    'pay_bills',
    october(25, 18),
    october(25, 18),
    new Date(2026, 10, 25, 18),
    '18:00, 25 октября, каждый месяц',
  ],
  ['hobby', october(19, 20), october(19, 20), new Date(2026, 10, 2, 20), '20:00, по понедельникам'],
  ['morning_workout', october(15, 8), october(18, 8), october(27, 8), '8:00, каждый день'],
])('%s', (id, onWednesday, onSaturday, onMonday, description) => {
  const action = createEventActions.find((card) => card.id === id)!;
  // The days are passed in at midnight, so the hours in the results come from the card alone.
  expect([14, 17, 26].map((date) => action.getSuggestedDate(october(date, 0)))).toEqual([
    onWednesday,
    onSaturday,
    onMonday,
  ]);
  expect(action.getDescription(onWednesday)).toBe(description);

  // The creation page reads back what the card sends.
  const { search } = new URL(
    touchRoutes.create.getLocation(action.getCreateEventPayload(onWednesday)),
    'https://calendar.example',
  );
  // The title is left out of the comparison; the other fields, including the start and the
  // reminders, have to come back equal.
  const { title, ...payload } = action.getCreateEventPayload(onWednesday);
  expect(getCreateEventPayload(getQueryParams(search))).toMatchObject({ ...payload, queryParseError: false });
});
