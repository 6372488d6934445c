/*
 * Runs table rows such as "10.02 10:00 - 10.02 11:00" through prepareDateValues and compares the
 * result as text. The apply helper parses the current dates, replaces the side that the input type
 * names, and formats what comes back in the same notation. The last test compares exact instants
 * instead, because local text can't tell the two passes of a repeated hour apart.
 */
import { addHours, format, startOfDay } from 'date-fns';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { type DateChange, prepareDateValues } from './prepareDateValues';

/** "10.02 15:00", or "10.02" for its midnight. */
function parse(text: string): Date {
  const [, day, month, hours, minutes] = /^(\d+)\.(\d+)(?: (\d+):(\d+))?$/.exec(text)!.map(Number);
  return new Date(2026, month! - 1, day, hours || 0, minutes || 0);
}

function apply(current: string, inputType: DateChange['inputType'], value: string): string {
  const [from, to] = current.split(' - ').map(parse) as [Date, Date];
  const fullDay = !current.includes(':');
  const side = inputType.endsWith('From') ? 'from' : 'to';
  // Only the changed side is replaced, so the two dates may be out of order here, as when a start
  // of 14:00 meets an end of 11:00.
  const change = { from, to, fullDay, inputType, [side]: parse(value) };
  const result = prepareDateValues(change, { from, to });
  expect(result.fullDay).toBe(fullDay);
  // The pattern for all-day events prints no time, so without this check an end at 01:00 would
  // pass as midnight.
  if (fullDay) expect([result.from, result.to]).toEqual([startOfDay(result.from), startOfDay(result.to)]);
  const pattern = fullDay ? 'dd.MM' : 'dd.MM HH:mm';
  return `${format(result.from, pattern)} - ${format(result.to, pattern)}`;
}

// In the row with a 44-hour event, the new end precedes the start, so the start goes back 44
// hours, from 10.02 15:00 to 08.02 19:00.
it.each([
  ['10.02 10:00 - 10.02 11:00', 'timeFrom', '10.02 14:00', '10.02 14:00 - 10.02 15:00'],
  ['10.02 23:30 - 11.02 00:30', 'dateFrom', '28.02 23:30', '28.02 23:30 - 01.03 00:30'],
  ['10.02 10:00 - 10.02 23:59', 'timeFrom', '10.02 09:00', '10.02 09:00 - 10.02 23:59'],
  ['10.02 10:00 - 10.02 23:59', 'timeFrom', '10.02 12:00', '10.02 12:00 - 11.02 23:59'],
  ['10.02 10:00 - 10.02 11:00', 'timeTo', '10.02 12:30', '10.02 10:00 - 10.02 12:30'],
  ['10.02 10:00 - 10.02 11:00', 'timeTo', '10.02 09:00', '10.02 10:00 - 10.02 11:00'],
  ['10.02 10:00 - 10.02 11:00', 'dateTo', '12.02 11:00', '10.02 10:00 - 12.02 11:00'],
  ['10.02 10:00 - 11.02 10:00', 'dateTo', '10.02 10:00', '10.02 10:00 - 10.02 10:30'],
  ['10.02 15:00 - 12.02 11:00', 'dateTo', '10.02 11:00', '08.02 19:00 - 10.02 11:00'],
  ['10.02 10:00 - 10.02 11:00', 'dateTo', '09.02 11:00', '09.02 10:00 - 09.02 11:00'],
] as const)('%s: %s %s gives %s', (current, inputType, value, expected) => {
  expect(apply(current, inputType, value)).toBe(expected);
});

/** The end is the day after the last one. */
const fullDays = [
  ['10.02 - 11.02', 'dateFrom', '11.02', '11.02 - 12.02'],
  ['10.02 - 13.02', 'dateFrom', '11.02', '11.02 - 14.02'],
  ['10.02 - 13.02', 'dateFrom', '13.02', '13.02 - 14.02'],
  ['10.02 - 13.02', 'dateTo', '15.02', '10.02 - 15.02'],
  ['10.02 - 13.02', 'dateTo', '10.02', '07.02 - 10.02'],
  ['10.02 - 11.02', 'dateTo', '08.02', '07.02 - 08.02'],
  // In one of the zones below, the clock changes around these dates.
  ['26.03 - 29.03', 'dateFrom', '28.03', '28.03 - 31.03'],
  ['07.03 - 10.03', 'dateFrom', '02.03', '02.03 - 05.03'],
  ['23.04 - 24.04', 'dateFrom', '24.04', '24.04 - 25.04'],
  ['24.10 - 27.10', 'dateFrom', '22.10', '22.10 - 25.10'],
  ['31.10 - 03.11', 'dateTo', '27.10', '24.10 - 27.10'],
] as const;

describe.each(['Europe/Berlin', 'America/New_York', 'Pacific/Auckland', 'Africa/Cairo'])(
  'all-day events in %s',
  (zone) => {
    const machineZone = process.env.TZ;
    beforeEach(() => {
      // The rows hold text, so their dates are parsed inside each test, after the zone is set.
      process.env.TZ = zone;
    });
    // Assigning undefined to an environment variable would store the text "undefined", so one that
    // was unset has to be deleted.
    afterEach(() => {
      if (machineZone === undefined) delete process.env.TZ;
      else process.env.TZ = machineZone;
    });

    it.each(fullDays)('%s: %s %s gives %s', (current, inputType, value, expected) => {
      expect(apply(current, inputType, value)).toBe(expected);
    });
  },
);

it('an end in the hour that is repeated by a clock change stays after the start', () => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  const start = { first: new Date('2026-10-25T00:15Z'), second: new Date('2026-10-25T01:15Z') };
  const getEnd = (from: Date) => {
    const current = { from, to: addHours(from, 3) };
    // Local 02:45 occurs twice that night, and the constructor picks the first, 00:45 UTC. That is
    // before the second start, 01:15 UTC, so the end is moved an hour on; otherwise the three-hour
    // length would put it at 04:15 UTC.
    const to = new Date(2026, 9, 25, 2, 45);
    return prepareDateValues({ from, to, fullDay: false, inputType: 'timeTo' }, current).to;
  };
  expect(getEnd(start.first)).toEqual(new Date('2026-10-25T00:45Z'));
  expect(getEnd(start.second)).toEqual(new Date('2026-10-25T01:45Z'));
  vi.unstubAllEnvs();
});
