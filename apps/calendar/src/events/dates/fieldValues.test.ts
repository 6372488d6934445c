/*
 * Checks how typed and picked field values are merged into an existing date, including invalid
 * texts and unchanged values. Expected dates are built from local parts, so they follow the
 * machine's time zone, except in the last test, which sets its own.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { parseInputDateValue, parseInputTimeValue } from './parseInputValues';
import { validateTimeInput } from './validateTimeInput';

afterEach(() => {
  vi.unstubAllEnvs();
});

const evening = new Date(2026, 0, 31, 23, 30);

it.each([
  ['9:5', new Date(2026, 0, 31, 9, 5)],
  ['00:00 ', new Date(2026, 0, 31)],
  ['24:00', undefined],
  ['12:60', undefined],
  ['9', undefined],
  ['930', undefined],
  ['9:30x', undefined],
  ['', undefined],
])('the typed text "%s" is read as %s', (text, expected) => {
  expect(validateTimeInput(text, evening)).toEqual(expected);
});

it('a picked date keeps the time, a picked time the date', () => {
  // Year, month and day must be set together: moving 31 January to February first would overflow
  // to 3 March.
  expect(parseInputDateValue(evening, '2026-02-28')).toEqual(new Date(2026, 1, 28, 23, 30));
  expect(parseInputDateValue(new Date(2024, 1, 29), '2025-03-31')).toEqual(new Date(2025, 2, 31));
  expect(parseInputTimeValue(evening, '00:15')).toEqual(new Date(2026, 0, 31, 0, 15));
  expect(() => parseInputDateValue(evening, '2026-02')).toThrow('Incorrect string passed');
});

it('an unchanged field keeps the later of two instants with the same local time', () => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  // This is 02:30 in Berlin after the clocks go back. 00:30 UTC also reads 02:30 there, and a
  // recomputed date would land on that earlier instant.
  const later = new Date('2026-10-25T01:30:00Z');
  expect([
    validateTimeInput('02:30', later),
    parseInputTimeValue(later, '02:30'),
    parseInputDateValue(later, '2026-10-25'),
  ]).toEqual([later, later, later]);
});
