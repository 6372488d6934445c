/*
 * Checks the recurrence sentences from the rule to the final text, then the two helpers behind
 * them that count, and finally the options built on top. The options are compared by their text,
 * so the expected strings here also decide which preset a rule selects. Most rows use one fixed
 * Wednesday as the start of the event, because rules without a day of their own take it from
 * there.
 */
import { RecurrenceFreq, WeekDayName } from '@quillon/calendar-api';
import { expect, test } from 'vitest';
import { getRecurrenceDefaultOptions, getRecurrenceOptions } from './recurrenceOptions';
import { getRecurrenceCountWord, getRecurrenceText } from './recurrenceText';
import { getWeekNum, makeRecurrence, makeWeekdays, type RecurrenceRule } from './rule';

const { DAILY, WEEKLY, MONTHLY, YEARLY } = RecurrenceFreq;
const { MO, TU, WE, TH, FR, SA, SU } = WeekDayName;
/**
 * Months count from 0, so this is 15 March, the third Wednesday of the month.
 */
const wednesday = new Date(2023, 2, 15);
const on = (...days: WeekDayName[]) => makeWeekdays(days);
const nth = (offset: number | null, day = MO) => [{ day, offset }];
/**
 * The complete list is what turns a monthly rule into "Каждый день".
 */
const allMonthdays = Array.from({ length: 31 }, (_, index) => index + 1);

// Rows name just the fields they are about, and makeRecurrence sets the others to null. A count of
// 0 gives way to the end date, while a count of 2 wins over it. Two days keep the order of the
// rule; three consecutive ones become a period in any order. Saturday, Sunday and Monday are no
// period, because the week starts on Monday.
test.each<[Partial<RecurrenceRule>, string]>([
  [{}, 'Не повторять'],
  [{ freq: DAILY, interval: 1, count: 10 }, 'Каждый день, 10 раз'],
  [{ freq: DAILY, interval: 10 }, 'Каждый десятый день'],
  [{ freq: DAILY, interval: 11 }, 'Каждый 11 день'],
  [{ freq: DAILY, interval: -3 }, 'Каждый -3 день'],
  [{ freq: DAILY, count: 0, until: '2023-03-05T12:00:00' }, 'Каждый день до 05 марта 2023'],
  [{ freq: WEEKLY, count: 2, until: '2023-03-05T12:00:00' }, 'По средам, 2 раза'],
  [{ freq: WEEKLY, interval: 3, weekdays: on(MO, WE) }, 'Каждую третью неделю по понедельникам и средам'],
  [
    { freq: WEEKLY, interval: 3, weekdays: on(MO, TU, WE, TH, FR, SA, SU) },
    'Каждый день каждую третью неделю',
  ],
  [{ freq: WEEKLY, weekdays: on(TU, WE) }, 'По вторникам и средам'],
  [{ freq: WEEKLY, weekdays: on(WE, TU) }, 'По средам и вторникам'],
  [{ freq: WEEKLY, weekdays: on(TH, TU, WE) }, 'Со вторника по четверг'],
  [{ freq: WEEKLY, weekdays: on(SA, SU, MO) }, 'По понедельникам, субботам и воскресеньям'],
  [{ freq: WEEKLY, weekdays: on(FR, SA, SU) }, 'С пятницы по воскресенье'],
  [{ freq: MONTHLY, monthdays: allMonthdays }, 'Каждый день'],
  [{ freq: MONTHLY, interval: 12, monthdays: [1] }, 'Каждое 1 число каждого 12 месяца'],
  [{ freq: MONTHLY, monthdays: [1, 15], weekdays: nth(1) }, 'Каждое 1 и 15 число'],
  [{ freq: MONTHLY, interval: 2, weekdays: nth(2, SU) }, 'Второе воскресенье каждого второго месяца'],
  [{ freq: MONTHLY, weekdays: nth(5, FR) }, 'Последняя пятница месяца'],
  [{ freq: MONTHLY, weekdays: nth(0) }, 'Первый понедельник месяца'],
  [{ freq: MONTHLY, weekdays: nth(-2) }, '-2 понедельник месяца'],
  [{ freq: YEARLY, interval: 2 }, 'Каждый второй год каждое 15 марта'],
])('%j: %s', (rule, text) => {
  expect(getRecurrenceText(makeRecurrence(rule), wednesday)).toBe(text);
});

test('the word after a count has the right grammatical form', () => {
  // 12 and 112 end in 2 but are teens, so they take "раз", unlike 22.
  const counts = [1, 3, 5, 12, 21, 22, 112];
  expect(counts.map(getRecurrenceCountWord)).toEqual(['раз', 'раза', 'раз', 'раз', 'раз', 'раза', 'раз']);
});

// A week after 22 March is still in March, so the number is 22 / 7 rounded up, 4. A week after 25
// March is 1 April, which makes it the last Saturday, -1, although it is the fourth one too.
test.each([
  [new Date(2023, 2, 5), 1],
  [new Date(2023, 2, 22), 4],
  [new Date(2023, 2, 25), -1],
  [new Date(2023, 1, 28), -1],
])('the week number of %s in its month is %i', (date, week) => {
  expect(getWeekNum(date)).toBe(week);
});

// The second date is a Sunday, so the preset for working days becomes one for the weekend, and the
// week of the month is the last.
test.each([
  [
    wednesday,
    ['С понедельника по пятницу', 'По средам', 'Каждое 15 число', 'Третья среда месяца', 'Каждое 15 марта'],
  ],
  [
    new Date(2023, 2, 26),
    [
      'По субботам и воскресеньям',
      'По воскресеньям',
      'Каждое 26 число',
      'Последнее воскресенье месяца',
      'Каждое 26 марта',
    ],
  ],
])('the preset rules depend on the start of the event: %s', (date, texts) => {
  const all = ['Не повторять', 'Каждый день', ...texts];
  expect(getRecurrenceDefaultOptions(date).map(({ text }) => text)).toEqual(all);
});

test('a rule with the text of a preset selects it; any other is the last option or needs the custom editor', () => {
  // The preset has null for both the interval and the weekdays, yet this rule reads the same, "По
  // средам", and so selects it.
  const everyWednesday = makeRecurrence({ freq: WEEKLY, interval: 1, weekdays: on(WE) });
  expect(getRecurrenceOptions(everyWednesday, wednesday, true)).toMatchObject({
    options: { length: 7 },
    activeOption: { testId: 'everyweek' },
  });
  const custom = makeRecurrence({ freq: DAILY, count: 3 });
  const { options, activeOption } = getRecurrenceOptions(custom, wednesday, false);
  // The seven presets take indexes 0 to 6, so the added rule is at 7.
  expect([options?.length, options?.[7]]).toEqual([8, activeOption]);
  // The caller's rule itself is passed on, not a copy.
  expect(activeOption.value).toBe(custom);
  expect(getRecurrenceOptions(custom, wednesday, true).options).toBeNull();
});
