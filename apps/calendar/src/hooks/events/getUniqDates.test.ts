import { addDays, addHours, startOfToday } from 'date-fns';
import { expect, it } from 'vitest';
import { getUniqDates } from './getUniqDates';

const monday = addHours(startOfToday(), 9);
const wednesday = addDays(monday, 2);
const at = (from: Date, fullDay = false) => ({ from, fullDay });

it('has one start for each date, in order of time', () => {
  expect(
    getUniqDates([at(wednesday), at(monday), at(addHours(monday, 2)), at(addDays(monday, 1), true)]),
  ).toEqual([monday, wednesday]);
  expect(getUniqDates([at(monday, true)])).toHaveLength(1);
});
