/*
 * Checks applyDateRules with one table of changes in four time zones. Each row gives the stored
 * dates, the input that was used, the dates entered and the expected outcome, all as short texts
 * in local time. The test turns the texts into dates, applies the rules and turns the result back
 * into text, so the same expectations fit every zone.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import type { DateInputType } from './actions';
import { applyDateRules } from './applyDateRules';

/** "5 10:00" is 10:00 on 5 March 2023. */
function at(text: string): Date {
  const [day, hours, minutes] = text.split(/[ :]/).map(Number);
  return new Date(2023, 2, day, hours, minutes);
}
/**
 * The reverse of `at`. It uses local getters, so an hour gained or lost at a clock change shows up
 * in the text.
 */
const say = (date: Date) =>
  `${date.getDate()} ${String(date.getHours()).padStart(2, '0')}:${String(date.getMinutes()).padStart(2, '0')}`;

type Row = [
  what: string,
  stored: [from: string, to: string, fullDay?: boolean],
  input: DateInputType,
  entered: [from: string, to: string],
  result: [from: string, to: string, fullDay: boolean],
];

afterEach(() => {
  // Restores TZ, so that the zone of one test doesn't carry over to the next.
  vi.unstubAllEnvs();
});

/** In the first two the clock changes on 12 and 26 March. */
const zones = ['America/New_York', 'Europe/Berlin', 'UTC', 'Pacific/Auckland'];

describe.each(zones)('%s', (zone) => {
  // The rows hold texts instead of dates because the table is built before a test sets its zone.
  // Dates created here would belong to the zone of the machine.
  test.each<Row>([
    [
      'a moved start',
      ['5 10:00', '5 11:00'],
      'timeFrom',
      ['5 11:00', '5 11:00'],
      ['5 11:00', '5 12:00', false],
    ],
    [
      'an end before the start',
      ['5 10:00', '5 11:30'],
      'timeTo',
      ['5 10:00', '5 09:00'],
      ['5 10:00', '5 11:30', false],
    ],
    ['a later end', ['5 10:00', '5 11:00'], 'timeTo', ['5 10:00', '5 15:00'], ['5 10:00', '5 15:00', false]],
    [
      'an end at 23:59',
      ['5 20:00', '5 23:59'],
      'timeFrom',
      ['5 21:00', '5 23:59'],
      ['5 21:00', '6 23:59', false],
    ],
    [
      'a full day on another date',
      ['5 00:00', '6 00:00', true],
      'dateFrom',
      ['10 00:00', '6 00:00'],
      ['10 00:00', '11 00:00', true],
    ],
    [
      'an end date set back',
      ['10 10:00', '10 11:00'],
      'dateTo',
      ['10 10:00', '9 11:00'],
      ['9 10:00', '9 11:00', false],
    ],
    [
      'a full day set back over a clock change',
      ['27 00:00', '28 00:00', true],
      'dateTo',
      ['27 00:00', '26 00:00'],
      ['25 00:00', '26 00:00', true],
    ],
    [
      'full days set back over a clock change',
      ['13 00:00', '15 00:00', true],
      'dateTo',
      ['13 00:00', '12 00:00'],
      ['11 00:00', '12 00:00', true],
    ],
    [
      'full days moved over a clock change',
      ['10 00:00', '12 00:00', true],
      'dateFrom',
      ['11 00:00', '12 00:00'],
      ['11 00:00', '13 00:00', true],
    ],
    [
      'an event over midnight',
      ['11 23:00', '12 01:00'],
      'timeFrom',
      ['11 22:00', '12 01:00'],
      ['11 22:00', '12 00:00', false],
    ],
  ])('%s keeps the event in order', (_what, stored, inputType, entered, result) => {
    // Must come before the first call of `at`, which builds its dates in the current zone.
    vi.stubEnv('TZ', zone);
    const [from, to, fullDay = false] = stored;
    const storedDates = { from: at(from), to: at(to), fullDay };
    // `at` creates new objects, so applyDateRules treats the entered dates as changed even where
    // the texts are equal, and sets full days to the start of the day.
    const change = { from: at(entered[0]), to: at(entered[1]), fullDay, inputType };
    // This is elapsed time, which full days can't rely on. The event of 10 to 12 March lasts 48
    // hours, but in New York the 12th has only 23, so 48 hours after 11 March 00:00 is 13 March
    // 01:00. The expected 00:00 shows that days are counted instead.
    const duration = storedDates.to.getTime() - storedDates.from.getTime();
    const dates = applyDateRules({ change, stored: storedDates, duration });
    expect([say(dates.from), say(dates.to), dates.fullDay]).toEqual(result);
  });
});
