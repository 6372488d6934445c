/*
 * Checks the date helpers, the ISO 8601 parser and the conversion to another time zone. Results
 * that depend on the device's zone are checked by switching `TZ` while the test runs. Other
 * expected values are mostly built from local fields, so they hold on a machine in any zone.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { applyTimezone } from './applyTimezone';
import { endOfUtcDay, hoursMinutes, nextDate, oldDateTimeDecoder, startOfUtcDay } from './dates';
import { parseDateTime } from './parseDateTime';

const machineZone = process.env.TZ;

afterEach(() => {
  // Assigning undefined to an environment variable would store the text "undefined", so an unset
  // one has to be deleted.
  if (machineZone === undefined) delete process.env.TZ;
  else process.env.TZ = machineZone;
});

/** Runs a check as if the device were in the given time zone. */
function inZone(zone: string, check: () => void) {
  // Stays in force after the check, until `afterEach` restores the machine's zone.
  process.env.TZ = zone;
  check();
}

/**
 * Takes months from 1, unlike `Date`.
 */
const local = (year: number, month: number, day: number, hours = 0) => new Date(year, month - 1, day, hours);

describe('the UTC bounds of a local day', () => {
  it.each([
    'Europe/Moscow',
    'America/New_York',
    'Pacific/Auckland',
    'Pacific/Honolulu',
    'Europe/Berlin',
    'UTC',
  ])('have the local date in %s, in summer and in winter', (zone) => {
    inZone(zone, () => {
      for (const [month, text] of [
        [1, '2021-01-05'],
        [7, '2021-07-05'],
      ] as const) {
        // Near the ends of the day, the UTC date differs from the local one. 14:00 on the 5th in
        // Honolulu is already 00:00 UTC on the 6th, and 00:00 on 5 January in Auckland is still
        // 11:00 UTC on the 4th.
        for (const hours of [0, 14, 23]) {
          const date = local(2021, month, 5, hours);
          expect(startOfUtcDay(date).toISOString()).toBe(`${text}T00:00:00.000Z`);
          expect(endOfUtcDay(date).toISOString()).toBe(`${text}T23:59:59.999Z`);
        }
      }
    });
  });
});

describe('nextDate', () => {
  // The same day doesn't count as later, so the 25th leads to the next month. From 31 January, day
  // 30 has passed and February has no 30th, so its last day is used. From 10 February 2021, day 30
  // is still ahead and rolls over to 2 March.
  it.each([
    ['a later day of the same month', local(2021, 1, 20, 18), 25, local(2021, 1, 25, 18)],
    ['the same day of the next month', local(2021, 1, 25, 18), 25, local(2021, 2, 25, 18)],
    ['the last day of a shorter month', local(2021, 1, 31), 30, local(2021, 2, 28)],
    ['the last day of February in a leap year', local(2024, 1, 31), 30, local(2024, 2, 29)],
    ['a day in the next month if the current one is too short', local(2021, 2, 10), 30, local(2021, 3, 2)],
    ['a day in the next year', local(2021, 12, 31), 25, local(2022, 1, 25)],
  ])('finds %s', (_, date, day, expected) => {
    expect(nextDate(date, day)).toEqual(expected);
  });
});

describe('oldDateTimeDecoder', () => {
  // Offsets are subtracted to get UTC: 12:00 at -05:30 is 17:30. The hour 24:00 means midnight at
  // the end of the day, here the start of the next year.
  it.each([
    ['20200814T173000Z', '2020-08-14T17:30:00.000Z'],
    ['2020-08-14T17:30:00.25Z', '2020-08-14T17:30:00.250Z'],
    ['2020-08-14T20:30:00+03:00', '2020-08-14T17:30:00.000Z'],
    ['20200814T120000-0530', '2020-08-14T17:30:00.000Z'],
    ['2020-12-31T24:00:00Z', '2021-01-01T00:00:00.000Z'],
  ])('reads %s', (text, expected) => {
    expect(oldDateTimeDecoder(text)).toBe(expected);
  });

  it('reads a text without a zone as local time', () => {
    for (const text of ['2021-07-05T14:00:00', '20210705T140000']) {
      expect(parseDateTime(text)).toEqual(local(2021, 7, 5, 14));
    }
  });

  it.each([
    '',
    'tomorrow',
    '2021-13-01T00:00:00Z',
    '2021-02-30T00:00:00Z',
    '2021-02-03T25:00:00Z',
    '1613000000',
  ])('refuses "%s"', (text) => {
    expect(() => oldDateTimeDecoder(text)).toThrow(RangeError);
  });
});

describe('applyTimezone', () => {
  it('returns the wall clock time of the zone, whatever the time zone of the device', () => {
    // In Moscow, three hours ahead of UTC, this is 01:30 on the next day, so the date has to
    // change along with the hour.
    const instant = new Date('2021-03-05T22:30:15.250Z');
    for (const device of ['America/New_York', 'Asia/Tokyo']) {
      inZone(device, () => {
        expect(applyTimezone(instant, 'Europe/Moscow')).toEqual(new Date(2021, 2, 6, 1, 30, 15, 250));
        expect(applyTimezone(instant, 'Etc/GMT')).toEqual(new Date(2021, 2, 5, 22, 30, 15, 250));
      });
    }
  });

  it('uses Moscow time for Volgograd, even in the years when they differed', () => {
    // Volgograd was at UTC+4 then and Moscow at UTC+3, so the two zones would give different hours
    // without the special case.
    const instant = new Date('2019-07-01T00:00:00Z');
    expect(applyTimezone(instant, 'Europe/Volgograd')).toEqual(applyTimezone(instant, 'Europe/Moscow'));
  });

  it('leaves the date alone when the zone is unknown', () => {
    const instant = new Date('2021-03-05T22:30:00Z');
    expect(applyTimezone(instant, '')).toEqual(instant);
  });
});

it('hoursMinutes counts from midnight', () => {
  expect([hoursMinutes(9), hoursMinutes(18, 30)]).toEqual([540, 1110]);
});
