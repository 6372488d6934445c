/*
 * Builds the Russian sentence that describes a recurrence rule. getRecurrenceText takes a base
 * text chosen by frequency, appends the end of the recurrence and capitalizes the whole, so the
 * parts are written in lower case. An interval of null or 0 counts as 1 and isn't mentioned.
 * Weekly and monthly rules that name no day take it from the event's start. The options of the
 * recurrence field are matched by this sentence, so a change of wording can change which rules
 * count as the same.
 */
import { RecurrenceFreq, type RecurrenceWeekday } from '@quillon/calendar-api';
import { format } from 'date-fns';
import { ru } from 'date-fns/locale/ru';
import { capitalize } from 'es-toolkit';
import { join } from '../../utils/join';
import { parseDate } from '../../utils/parseDate';
import { legacyNumToPhrase } from './legacyNumToPhrase';
import { getWeekday, type RecurrenceRule, SORTED_WEEKDAYS, sortWeekdays } from './rule';
import { MONTH_INTERVAL_TO_TEXT, OFFSET_TO_TEXT, WEEKDAYS_GENDERS, WEEKDAYS_NAMES } from './words';

/** Joins the non-empty parts of a sentence with spaces. */
const joinWords = (...parts: (string | number | false | null)[]): string => parts.filter(Boolean).join(' ');

/** "второй", "вторую"; in digits from 11 on. */
export const getIntervalNumberFromText = (num: number, gender: 'm' | 'f' = 'm'): string =>
  num < 11 ? legacyNumToPhrase(num, gender) : String(num);

export function getRecurrenceDailyText({ interval }: RecurrenceRule): string {
  const every = interval || 1;
  return joinWords('каждый', every !== 1 && getIntervalNumberFromText(every), 'день');
}

/** "с понедельника по пятницу" for three or more consecutive days, otherwise null. */
export function getRecurrenceWeeklyPeriodText(weekdays: readonly RecurrenceWeekday[]): string | null {
  if (weekdays.length < 3) return null;
  // Positions count from Monday as 0, and sorting them first lets the ends of the list stand for
  // the whole period.
  const positions = sortWeekdays(weekdays).map(({ day }) => SORTED_WEEKDAYS.indexOf(day));
  const [first, last] = [positions[0]!, positions[positions.length - 1]!];
  // Tuesday to Thursday is 1 to 3, and the difference of 2 fits three days. Saturday, Sunday and
  // Monday sort to 0, 5 and 6, and 6 is too far, so a period can't run over the end of the week.
  // The test presumes distinct days.
  if (last - first !== weekdays.length - 1) return null;
  const { genitiveSingle } = WEEKDAYS_NAMES[SORTED_WEEKDAYS[first]!];
  const { accusativeSingle } = WEEKDAYS_NAMES[SORTED_WEEKDAYS[last]!];
  // "Со вторника", "со среды".
  return joinWords(first === 1 || first === 2 ? 'со' : 'с', genitiveSingle, 'по', accusativeSingle);
}

export function getRecurrenceWeeklyText({ interval, weekdays }: RecurrenceRule, date: Date): string {
  const every = interval || 1;
  const weeks = every !== 1 && `каждую ${getIntervalNumberFromText(every, 'f')} неделю`;
  if (!weekdays?.length) return joinWords(weeks, 'по', WEEKDAYS_NAMES[getWeekday(date)].dativeMultiple);
  // Comes before the search for a period, which would otherwise describe all seven days as Monday
  // to Sunday.
  if (weekdays.length === 7) return joinWords('каждый день', weeks);
  const period = getRecurrenceWeeklyPeriodText(weekdays);
  if (period) return joinWords(weeks, period);
  // Two days stay in the order of the rule, so "по средам и вторникам" is possible.
  const days = weekdays.length > 2 ? sortWeekdays(weekdays) : weekdays;
  return joinWords(weeks, 'по', join(days.map(({ day }) => WEEKDAYS_NAMES[day].dativeMultiple)));
}

/** "первый понедельник" */
function getWeekdayOfMonthText({ day, offset }: RecurrenceWeekday): string {
  // Null and 0 mean the first week, and 5 or more is read as the last one.
  const week = offset || 1;
  const words = OFFSET_TO_TEXT[week >= 5 ? -1 : week];
  // A link can contain a week number that has no word.
  return joinWords(words ? words[WEEKDAYS_GENDERS[day]] : String(week), WEEKDAYS_NAMES[day].nominativeSingle);
}

export function getRecurrenceMonthlyText(
  { interval, weekdays, monthdays }: RecurrenceRule,
  date: Date,
): string {
  const every = interval || 1;
  // 2 gives "каждого второго месяца"; 12 has no word in the table and gives "каждого 12 месяца".
  const months = every !== 1 && `каждого ${MONTH_INTERVAL_TO_TEXT[every] ?? every} месяца`;
  if (monthdays?.length === 31) return joinWords('каждый день', months);
  // Days of the month take precedence over weekdays if a rule has both.
  if (monthdays?.length) return joinWords('каждое', join(monthdays), 'число', months);
  if (weekdays?.[0]) return joinWords(getWeekdayOfMonthText(weekdays[0]), months || 'месяца');
  return joinWords('каждое', date.getDate(), 'число', months);
}

/**
 * The day and the month come from the event's start; the rule's own monthdays and months aren't
 * read.
 */
export function getRecurrenceYearlyText({ interval }: RecurrenceRule, date: Date): string {
  const every = interval || 1;
  return joinWords(
    every !== 1 && `каждый ${getIntervalNumberFromText(every)} год`,
    'каждое',
    format(date, 'd MMMM', { locale: ru }),
  );
}

export function getRecurrenceCountWord(count: number): 'раз' | 'раза' {
  // For 112 the tens digit is 1, so its last digit 2 doesn't lead to "раза".
  const isTeen = Math.floor(count / 10) % 10 === 1;
  return !isTeen && [2, 3, 4].includes(count % 10) ? 'раза' : 'раз';
}

function getBaseText(rule: RecurrenceRule, date: Date): string {
  switch (rule.freq) {
    case RecurrenceFreq.DAILY:
      return getRecurrenceDailyText(rule);
    case RecurrenceFreq.WEEKLY:
      return getRecurrenceWeeklyText(rule, date);
    case RecurrenceFreq.MONTHLY:
      return getRecurrenceMonthlyText(rule, date);
    case RecurrenceFreq.YEARLY:
      return getRecurrenceYearlyText(rule, date);
    default:
      // The rule "never" ends up here.
      return 'не повторять';
  }
}

function getEndText({ count, until }: RecurrenceRule): string {
  // A count wins over an end date, and 0 is treated like null. The text brings its own comma or
  // space, since it is appended directly to the base text.
  if (count) return `, ${count} ${getRecurrenceCountWord(count)}`;
  const lastDate = until ? parseDate(until) : undefined;
  return lastDate ? ` до ${format(lastDate, 'dd MMMM yyyy', { locale: ru })}` : '';
}

/** Describes the recurrence of an event that starts on `date`: "Каждый второй день, 10 раз". */
export const getRecurrenceText = (rule: RecurrenceRule, date: Date): string =>
  capitalize(getBaseText(rule, date) + getEndText(rule));
