/*
 * Checks how invitations are reduced to dates; the samples start a week from now, so none can pass
 * for the fallback to today.
 */
import { addDays, addHours, isToday, startOfToday } from 'date-fns';
import { expect, it } from 'vitest';
import { getUniqDates } from './getUniqDates';

const monday = addHours(addDays(startOfToday(), 7), 9);
const tuesday = addDays(monday, 1);
const wednesday = addDays(monday, 2);
const at = (from: Date, hours = 1, fullDay = false) => ({ from, to: addHours(from, hours), fullDay });

it('has one start for each date, in order of time', () => {
  const invitations = [at(wednesday), at(monday), at(addHours(monday, 2)), at(tuesday, 24, true)];
  expect(getUniqDates(invitations)).toEqual([monday, wednesday]);
});

it('returns today if there are no timed invitations', () => {
  // The second one is not marked as full-day, but its 30 hours also keep it from counting as
  // timed.
  const dates = getUniqDates([at(monday, 24, true), at(tuesday, 30)]);
  expect(dates.map((date) => isToday(date))).toEqual([true]);
});
