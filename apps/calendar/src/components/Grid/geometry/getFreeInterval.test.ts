/*
 * Checks the interval that a tap proposes among a day's events and beside them, then the
 * conversion of pixels to fractions and the snapping of a dragged time. Times are written as
 * "HH:mm": helpers turn them into dates on one fixed day or into fractions of a day, and the
 * results back into text.
 */
import { lightFormat } from 'date-fns';
import Fraction from 'fraction.js';
import { afterEach, describe, expect, it } from 'vitest';
import { getFreeInterval, getFreeIntervalForTop } from './getFreeInterval';
import { getPartOfDay } from './inset';
import type { Interval } from './interval';
import { makeCells } from './makeCells';
import { makeAbsoluteOffset, makePoint } from './point';
import { roundCoord } from './roundCoord';

/**
 * 15:00 rather than midnight, so that a result that depended on the time of `day` would show.
 */
const DAY = new Date(2026, 4, 7, 15);

const toMinutes = (time: string) => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
};

const at = (time: string) => new Date(2026, 4, 7, 0, toMinutes(time));

const parse = (text: string): Interval => {
  const [from = '', to = ''] = text.split('-');
  return { from: at(from), to: at(to) };
};

const show = ({ from, to }: Interval) => `${lightFormat(from, 'HH:mm')}-${lightFormat(to, 'HH:mm')}`;

const tap = (time: string, left: number, ...events: string[]) => {
  const point = { left: new Fraction(left), top: getPartOfDay(toMinutes(time)) };
  return show(getFreeInterval(makeCells(events.map(parse), DAY, 15), point, DAY, 30, 15));
};

describe('getFreeInterval', () => {
  // For example, 10:44 gives the guess 10:30-11:00. The event above ends at 10:40, which moves the
  // slot to 10:40-11:10, and the event below cuts it at 11:00. The event 10:00-10:05 counts as 15
  // minutes long, so the slot after it starts at 10:15.
  it.each([
    ['10:20', [], '10:00-10:30'],
    ['10:20', ['09:00-10:10'], '10:10-10:40'],
    ['10:20', ['09:00-10:10', '10:25-11:00'], '10:10-10:25'],
    ['10:20', ['09:00-10:10', '10:40-11:00'], '10:10-10:40'],
    ['10:20', ['10:00-10:05'], '10:15-10:45'],
    ['10:35', ['10:45-11:30'], '10:30-10:45'],
    ['10:44', ['10:00-10:40', '11:00-12:00'], '10:40-11:00'],
    ['23:50', ['09:00-10:00'], '23:30-00:00'],
  ])('a tap at %s between %j proposes %s', (time, events, expected) => {
    expect(tap(time, 0.4, ...events)).toBe(expected);
  });

  it('ignores events that are neither above nor below the tap', () => {
    const events = ['09:00-11:00', '09:00-10:10'];
    // The longer event fills the left half and the shorter one the right half, so only the one
    // that ends at 10:10 is above this tap.
    expect(tap('10:20', 0.75, ...events)).toBe('10:10-10:40');
    // The border belongs to the left column, too, whose event covers the tap.
    expect(tap('10:20', 0.5, ...events)).toBe('10:00-10:30');
    // Both events have ended by 11:00, where the guess starts, so neither moves it.
    expect(tap('11:10', 0.25, ...events)).toBe('11:00-11:30');
    expect(tap('11:10', 0.75, ...events)).toBe('11:00-11:30');
  });
});

it.each([
  ['00:29', '00:00-00:30'],
  ['00:31', '00:30-01:00'],
  ['11:59', '11:30-12:00'],
  ['12:00', '12:00-12:30'],
  ['23:50', '23:30-00:00'],
])('a tap at %s beside the events proposes %s', (time, expected) => {
  expect(show(getFreeIntervalForTop(getPartOfDay(toMinutes(time)), DAY, 30))).toBe(expected);
});

describe('on a day that begins at 01:00', () => {
  const machineZone = process.env.TZ;
  // Assigning undefined to an environment variable would store the text "undefined", so a variable
  // that was unset has to be deleted.
  afterEach(() => {
    if (machineZone === undefined) delete process.env.TZ;
    else process.env.TZ = machineZone;
  });

  it('a tap proposes the time that it points at', () => {
    process.env.TZ = 'Africa/Cairo';
    const day = new Date(2026, 3, 24);
    // Confirms that midnight is skipped on this day. Counting 600 minutes from its first instant
    // would propose 11:00 instead of 10:00.
    expect(day.getHours()).toBe(1);
    expect(show(getFreeIntervalForTop(getPartOfDay(toMinutes('10:20')), day, 30))).toBe('10:00-10:30');
  });
});

it('makePoint accepts fractions of a pixel', () => {
  // (100.5 - 0.5) / 200 and (1224.25 - 0.25) / 2448 are both exactly 1/2.
  const point = makePoint([100.5, 1224.25], [0.5, 0.25], [200, 2448]);
  expect([point.left.toFraction(), point.top.toFraction()]).toEqual(['1/2', '1/2']);
  expect(makeAbsoluteOffset(point.top, 2448)).toBe(1224);
});

// The nearest candidate wins, be it a quarter hour or the initial time: 10:11 is 4 minutes from
// 10:15 but 8 from 10:03.
it.each([
  ['10:06', '10:03', '10:03'],
  ['10:11', '10:03', '10:15'],
  ['10:07', '10:00', '10:00'],
  ['10:13', '10:14', '10:14'],
])('%s, moved from %s, snaps to %s', (current, initial, expected) => {
  const [currentPart, initialPart] = [current, initial].map((time) => getPartOfDay(toMinutes(time)));
  expect(roundCoord(currentPart!, initialPart!, 15).mul(1440).valueOf()).toBe(toMinutes(expected));
});
