/*
 * Checks the state logic of the recurrence editor without rendering it. Most cases start from a
 * rule, apply a list of actions through the reducer and compare the resulting sentence or rule.
 * They cover the default rule, error messages, the mutually exclusive ends of a series and the
 * effect of changing the frequency.
 */
import { RecurrenceFreq, WeekDayName } from '@quillon/calendar-api';
import { expect, test } from 'vitest';
import { makeRecurrence, type RecurrenceRule } from '../../helpers/recurrence/rule';
import {
  ERecurrenceAction as Action,
  type CustomRecurrenceAction,
  EUntilType,
  getResultText,
  recurrenceInitializer,
  recurrenceReducer,
  toRecurrenceWithNever,
} from './customRecurrenceState';

const wednesday = new Date(2023, 2, 15, 10);
const daily = makeRecurrence({ freq: RecurrenceFreq.DAILY, count: 5 });

/**
 * Plays the actions in order on a fresh state. Without a rule, the initializer supplies the weekly
 * default for the given date, here Wednesday.
 */
const edit = (actions: CustomRecurrenceAction[], recurrence?: RecurrenceRule, date = wednesday) =>
  actions.reduce(recurrenceReducer, recurrenceInitializer({ recurrence, date }));

// The name of each case is the expected text. The date in the third case is the start, 15 March,
// plus three months.
test.each<[text: string, actions: CustomRecurrenceAction[], recurrence?: RecurrenceRule]>([
  ['По средам', []],
  ['По средам, 10 раз', [{ type: Action.SET_UNTIL_TYPE, payload: EUntilType.COUNT }]],
  ['По средам до 15 июня 2023', [{ type: Action.SET_UNTIL_TYPE, payload: EUntilType.DATE }]],
  ['Каждый день, 5 раз', [], daily],
  ['Каждый третий день, 5 раз', [{ type: Action.SET_INTERVAL, payload: 3 }], daily],
  [
    'Третья среда месяца',
    [
      { type: Action.SET_FREQ, payload: RecurrenceFreq.MONTHLY },
      { type: Action.SET_WEEKDAYS, payload: [{ day: WeekDayName.WE, offset: 3 }] },
    ],
  ],
  ['Выберите периодичность повтора', [{ type: Action.SET_INTERVAL, payload: null }]],
  [
    'Выберите периодичность и ограничение количества раз повтора',
    [
      { type: Action.SET_INTERVAL, payload: null },
      { type: Action.SET_COUNT, payload: null },
    ],
  ],
])('reads "%s"', (text, actions, recurrence) => {
  expect(getResultText(edit(actions, recurrence))).toBe(text);
});

test('a series ends in one way only', () => {
  // Starts at five repeats, raises them to seven and then switches to an end date, which must
  // discard the count.
  const state = edit(
    [
      { type: Action.SET_COUNT, payload: 7 },
      { type: Action.SET_UNTIL_TYPE, payload: EUntilType.DATE },
    ],
    daily,
    new Date(2023, 0, 31, 10),
  );
  // Three months after 31 January would be 31 April, which doesn't exist, so the last day of April
  // is expected. Months count from zero, so 3 is April.
  const until = new Date(2023, 3, 30, 10).toISOString();
  expect(toRecurrenceWithNever(state.recurrence)).toMatchObject({ count: null, until });
  const endless = recurrenceReducer(state, { type: Action.SET_UNTIL_TYPE, payload: EUntilType.INFINITY });
  expect(toRecurrenceWithNever(endless.recurrence)).toMatchObject({ count: null, until: null });
});

test('another frequency resets the selected days, the same one changes nothing', () => {
  const weekly = edit([]);
  // `toBe` compares identity: the reducer must return the very same object, not an equal copy.
  expect(recurrenceReducer(weekly, { type: Action.SET_FREQ, payload: RecurrenceFreq.WEEKLY })).toBe(weekly);
  // The interval survives the change of frequency, unlike the days.
  const monthly = recurrenceReducer(weekly, { type: Action.SET_FREQ, payload: RecurrenceFreq.MONTHLY });
  expect(monthly.recurrence).toMatchObject({ weekdays: null, monthdays: null, months: null, interval: 1 });
});
