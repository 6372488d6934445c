/*
 * Checks how a start date and a recurrence rule become the Russian choices of the form, and how
 * rules are turned into the shape that the legacy front end takes. The dates lie in March 2023, so
 * the expected weekdays and weeks of the month follow from that calendar. The choices are first
 * built from the defaults for a date, then an existing rule is put on top of them, and at the end
 * the legacy conversion is compared with literal results.
 */
import { RecurrenceFreq, WeekDayName } from '@quillon/calendar-api';
import { expect, test } from 'vitest';
import { RecurrenceNamesType as Names } from '../../helpers/recurrence/names';
import {
  makeRecurrence,
  makeWeekdays,
  type RecurrenceRule,
  WORK_WEEK_DAYS_ARRAY,
} from '../../helpers/recurrence/rule';
import { getLegacyEditRecurrence, getLegacyRecurrence } from './legacyRecurrence';
import {
  defaultRecurrenceOptions,
  getRecurrence,
  getRecurrenceOptionEdit,
  getRecurrenceOptions,
  getRecurrenceOptionText,
} from './options';

const { DAILY, WEEKLY, MONTHLY, YEARLY } = RecurrenceFreq;
/**
 * Months count from zero, so 2 is March. This day is the third Wednesday of its month, because the
 * 15th to the 21st are the third seven days.
 */
const wednesday = new Date(2023, 2, 15, 10);
const march = (day: number) => new Date(2023, 2, day);

test.each([
  [
    wednesday,
    [
      'Не повторять',
      'Ежедневно',
      'С понедельника по пятницу',
      'Еженедельно по средам',
      'Ежемесячно каждое 15 число',
      'Ежемесячно в третью среду',
      'Ежегодно каждое 15 марта',
    ],
  ],
  [
    march(25),
    [
      'Не повторять',
      'Ежедневно',
      'Еженедельно по субботам',
      'Ежемесячно каждое 25 число',
      'Ежемесячно в четвертую субботу',
      'Ежегодно каждое 25 марта',
    ],
  ],
])('the choices for %s', (date, texts) => {
  // The second date is a Saturday, so the Monday-to-Friday choice is left out. It is also the last
  // Saturday of March, yet the 22nd to the 28th count as the fourth week.
  expect(getRecurrenceOptions(defaultRecurrenceOptions, date, []).map(({ text }) => text)).toEqual(texts);
});

const days = makeWeekdays([WeekDayName.MO, WeekDayName.WE]);
const thirdWednesday = [{ day: WeekDayName.WE, offset: 3 }];

test.each<[text: string | undefined, rule: Partial<RecurrenceRule>]>([
  ['Раз в 3 дня', { freq: DAILY, interval: 3 }],
  ['Каждую вторую неделю по понедельникам и средам', { freq: WEEKLY, interval: 2, weekdays: days }],
  ['Каждую вторую неделю по средам', { freq: WEEKLY, interval: 2 }],
  ['По будням каждую неделю', { freq: WEEKLY, weekdays: [...WORK_WEEK_DAYS_ARRAY] }],
  ['Каждый двадцать пятый месяц 1, 5 и 20 числа', { freq: MONTHLY, interval: 25, monthdays: [1, 5, 20] }],
  ['Каждый второй месяц 15 числа', { freq: MONTHLY, interval: 2, weekdays: thirdWednesday }],
  ['Каждый второй год 15 марта', { freq: YEARLY, interval: 2 }],
  [undefined, { freq: WEEKLY, weekdays: makeWeekdays([WeekDayName.WE]) }],
])('an existing rule adds the choice "%s"', (text, rule) => {
  // The rule's own choice is expected after the defaults, so cutting off as many items as went in
  // leaves just what was added. A plain weekly rule on Wednesday adds nothing, because the default
  // weekly choice for this start already covers it.
  const currentRecurrenceOptions = [...defaultRecurrenceOptions];
  const recurrence = makeRecurrence(rule);
  const options = getRecurrenceOptionEdit({ recurrence, from: wednesday, currentRecurrenceOptions });
  expect(options.slice(currentRecurrenceOptions.length).map((option) => option.text)).toEqual(
    text ? [text] : [],
  );
});

test('a weekday from the 29th on is the last one of its month, and the texts are inflected', () => {
  const getText = (date: Date) => getRecurrenceOptionText({ key: Names.EVERYMONTHWEEKDAY, date });
  // 31 / 7 rounded up is 5, which is shown as the last week; 14 / 7 is exactly 2, so the 14th
  // still belongs to the second.
  expect(getText(march(31))).toBe('Ежемесячно в последнюю пятницу');
  expect(getText(march(14))).toBe('Ежемесячно во второй вторник');
  expect(getText(march(5))).toBe('Ежемесячно в первое воскресенье');
  const { weekdays } = getRecurrence({ key: Names.EVERYMONTHWEEKDAY, from: march(29) });
  expect(weekdays).toEqual([{ day: 'WE', offset: -1 }]);
});

test('the start can be a number, and can be missing if the text contains no day', () => {
  const yearly = { key: YEARLY, interval: 2, date: wednesday.getTime() };
  expect(getRecurrenceOptionText(yearly)).toBe('Каждый второй год 15 марта');
  expect(getRecurrenceOptionText({ key: DAILY, interval: 21 })).toBe('Раз в 21 день');
});

test('rules are converted to those that the legacy front end has always received', () => {
  const legacy = (rule: Partial<RecurrenceRule>) => getLegacyRecurrence(makeRecurrence(rule), wednesday);
  // Given by name, the choice becomes a weekly rule with an interval of 4, while the rule object
  // for the third Wednesday below gives an empty `freq`.
  expect(getLegacyRecurrence(Names.EVERYMONTHWEEKDAY, wednesday)).toEqual({
    freq: 'weekly',
    interval: 4,
    byday: ['WE'],
  });
  expect(legacy({ freq: WEEKLY })).toEqual({ freq: 'weekly', byday: ['WE'] });
  expect(legacy({ freq: MONTHLY, weekdays: thirdWednesday })).toEqual({ freq: '' });
  expect(legacy({ freq: DAILY }).byday).toHaveLength(7);
  const lastFriday = [{ day: WeekDayName.FR, offset: -1 }];
  // The offset and the day are joined into one string, so -1 and FR give "-1FR". The interval of 2
  // does not appear in the result.
  expect(
    getLegacyEditRecurrence(makeRecurrence({ freq: MONTHLY, interval: 2, weekdays: lastFriday })),
  ).toEqual({
    freq: 'monthly',
    byday: ['-1FR'],
  });
});
