import { expect, test } from 'vitest';
import { getDefaultFormState } from '../../helpers/eventForm/EventFormState';
import { keepShownDates } from './keepShownDates';

const inTokyo = (day: number, hours = 0) => new Date(Date.UTC(2026, 4, day, hours - 9));
const here = (day: number, hours = 0) => new Date(2026, 4, day, hours);

type Dates = [from: Date, to: Date];

test.each<[name: string, uid: string, fullDay: boolean, opened: Dates, edited: Dates, expected: Dates]>([
  [
    'a new event',
    '',
    false,
    [inTokyo(20, 10), inTokyo(20, 11)],
    [inTokyo(20, 15), inTokyo(20, 16)],
    [here(20, 15), here(20, 16)],
  ],
  [
    'an event that keeps its time',
    'a',
    false,
    [inTokyo(20, 10), inTokyo(20, 11)],
    [inTokyo(20, 10), inTokyo(20, 11)],
    [inTokyo(20, 10), inTokyo(20, 11)],
  ],
  [
    'an event that was made longer',
    'a',
    false,
    [inTokyo(20, 10), inTokyo(20, 11)],
    [inTokyo(20, 10), inTokyo(20, 12)],
    [here(20, 10), here(20, 12)],
  ],
  ['a full day', 'a', true, [inTokyo(20), inTokyo(21)], [inTokyo(20), inTokyo(21)], [here(20), here(21)]],
])('%s that was begun in Tokyo', (_, uid, fullDay, opened, edited, expected) => {
  const make = ([from, to]: Dates) => ({ ...getDefaultFormState(), uid, fullDay, from, to });
  const { initialFormState, currentFormState } = keepShownDates(
    { initialFormState: make(opened), currentFormState: make(edited) },
    'Asia/Tokyo',
  );
  expect([currentFormState.from, currentFormState.to]).toEqual(expected);
  // What is no change stays none.
  if (opened[1].getTime() === edited[1].getTime()) expect(initialFormState).toEqual(currentFormState);
});
