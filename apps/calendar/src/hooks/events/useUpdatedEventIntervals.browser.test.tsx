/*
 * Pins down which part of a series gets marked for each recurrence range, and how marks of several
 * saves are added to and removed from the shared local state.
 */
import { RecurrenceRange } from '@quillon/calendar-api';
import { expect, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { createTestWorld } from '../../testing/testWorld';
import { getUpdateInterval, useUpdatedEventIntervals } from './useUpdatedEventIntervals';

/**
 * `recurrenceID` is the same moment as `start`, in compact notation, so the expected bounds also
 * check its parsing.
 */
const uri = { uid: 'A', calendar: 'C', recurrenceID: '20240305T070000Z' };
const start = new Date('2024-03-05T07:00:00Z');

test.each([
  ['a single event', { ...uri, recurrenceID: null }, null, {}],
  ['one occurrence', uri, RecurrenceRange.ONE, { from: start, to: start }],
  ['an occurrence and the following ones', uri, RecurrenceRange.FOLLOWING, { from: start }],
  ['the whole series', uri, RecurrenceRange.ALL, {}],
])('marks %s', (_, eventUri, recurrenceRange, bounds) => {
  expect(getUpdateInterval({ uri: eventUri, recurrenceRange })).toEqual({
    uid: 'A',
    calendarUid: 'C',
    ...bounds,
  });
});

test('keeps the intervals of saves that run side by side', async () => {
  const { wrapper } = createTestWorld();
  const { result, act } = await renderHook(() => useUpdatedEventIntervals(), { wrapper });
  const { addUpdateInterval } = result.current;
  const one = getUpdateInterval({ uri, recurrenceRange: RecurrenceRange.ONE });
  const all = getUpdateInterval({ uri, recurrenceRange: RecurrenceRange.ALL });
  let finishOne = () => {};
  await act(() => {
    finishOne = addUpdateInterval(one);
    addUpdateInterval(all);
    // A copy, equal to `one` but a different object. Removal compares by value, so `finishOne`
    // takes out both, and `[one, all, one]` becomes `[all]`.
    addUpdateInterval({ ...one });
  });
  expect(result.current.updatedEventIntervals).toEqual([one, all, one]);
  await act(() => finishOne());
  expect(result.current.updatedEventIntervals).toEqual([all]);
});
