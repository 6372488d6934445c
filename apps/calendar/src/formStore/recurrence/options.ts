/*
 * Converts between recurrence options, the rules behind them and their Russian texts. An option's
 * key and the event's start give a rule, and a rule can give a custom option where the predefined
 * ones don't cover it. For a new start the list is rebuilt: predefined options are filtered and
 * get new texts, while custom ones are turned into rules and back. A list that has options but no
 * "never" is taken for that of an existing series, so removing this option elsewhere changes how
 * the list is treated.
 */
import { RecurrenceFreq, type RecurrenceWeekday } from '@quillon/calendar-api';
import { format, isWeekend } from 'date-fns';
import { ru } from 'date-fns/locale';
import { isEqual } from 'es-toolkit';
import { legacyNumToPhrase } from '../../helpers/recurrence/legacyNumToPhrase';
import { RecurrenceNamesType } from '../../helpers/recurrence/names';
import {
  FULL_WEEK_DAYS_ARRAY,
  getWeekday,
  makeRecurrence,
  type RecurrenceRule,
  WORK_WEEK_DAYS_ARRAY,
} from '../../helpers/recurrence/rule';
import { WEEKDAYS_GENDERS } from '../../helpers/recurrence/words';
import { pluralize } from '../../utils/pluralize';
import { replaceRegex, weekDays, weekDaysWeekly, weekdaysMap, weekNumber } from './words';

const Names = RecurrenceNamesType;

/** A recurrence option in the store's form. Custom options contain their own interval and days. */
export interface RecurrenceOption {
  key: RecurrenceNamesType;
  /** The same as the key. */
  value: RecurrenceNamesType;
  text?: string;
  /**
   * Zero or absent counts as 1 when a rule is built.
   */
  interval?: number;
  weekdays?: RecurrenceWeekday[];
  monthdays?: number[];
}

const makeOption = (key: RecurrenceNamesType, rest: Partial<RecurrenceOption> = {}): RecurrenceOption => ({
  key,
  value: key,
  ...rest,
});

/** The texts of the last option, and of those without a text, are generated from the event's start. */
export const defaultRecurrenceOptions: readonly RecurrenceOption[] = [
  makeOption(Names.NEVER, { text: 'Не повторять' }),
  makeOption(Names.EVERYDAY, { text: 'Ежедневно' }),
  makeOption(Names.WEEKDAYS, { text: 'С понедельника по пятницу' }),
  makeOption(Names.EVERYWEEK),
  makeOption(Names.EVERYMONTH),
  makeOption(Names.EVERYMONTHWEEKDAY),
  makeOption(Names.EVERYYEAR, { text: 'Ежегодно каждое ' }),
];

export const isNever = ({ key }: RecurrenceOption): boolean => key === Names.NEVER;

/** Returns 1 to 4, or -1 from the 29th on, because not every month has a fifth week. */
export const getWeekOfMonth = (date: Date): number =>
  date.getDate() > 28 ? -1 : Math.ceil(date.getDate() / 7);

/** Returns the recurrence rule of an option. */
export function getRecurrence({
  key,
  from,
  selectedOption,
}: {
  key: RecurrenceNamesType;
  /**
   * Matters only for EVERYMONTHWEEKDAY; the other rules leave the day to the event's start or take
   * it from the option.
   */
  from: Date;
  selectedOption?: RecurrenceOption;
}): RecurrenceRule {
  const { DAILY, WEEKLY, MONTHLY, YEARLY } = RecurrenceFreq;
  const interval = selectedOption?.interval || 1;
  // Rules use null for days that aren't specified, while options leave them out.
  const { weekdays = null, monthdays = null } = selectedOption ?? {};
  switch (key) {
    case Names.EVERYDAY:
    case Names.DAILYCUSTOM:
      return makeRecurrence({ freq: DAILY, interval });
    case Names.WEEKDAYS:
      // The list is copied so that a change to the rule's array can't alter the shared constant.
      // The weekday objects in it remain shared.
      return makeRecurrence({ freq: WEEKLY, weekdays: [...WORK_WEEK_DAYS_ARRAY], interval: 1 });
    case Names.EVERYWEEK:
      return makeRecurrence({ freq: WEEKLY, interval: 1 });
    case Names.EVERYMONTH:
      return makeRecurrence({ freq: MONTHLY, interval: 1 });
    case Names.EVERYMONTHWEEKDAY: {
      // For Wednesday the 15th the offset is ceil(15 / 7) = 3, the third Wednesday. On the 30th it
      // is -1, the last one.
      const weekday = { day: getWeekday(from), offset: getWeekOfMonth(from) };
      return makeRecurrence({ freq: MONTHLY, weekdays: [weekday], interval: 1 });
    }
    case Names.EVERYYEAR:
    case Names.EVERYYEARCUSTOM:
      return makeRecurrence({ freq: YEARLY, interval });
    case Names.WEEKLYDAILYCUSTOM:
      return makeRecurrence({ freq: WEEKLY, interval, weekdays: [...FULL_WEEK_DAYS_ARRAY] });
    case Names.WEEKDAYCUSTOM:
      return makeRecurrence({ freq: WEEKLY, interval, weekdays: [...WORK_WEEK_DAYS_ARRAY] });
    case Names.WEEKLYCUSTOM:
      return makeRecurrence({ freq: WEEKLY, interval, weekdays });
    case Names.EVERYMONTHCUSTOM:
      return makeRecurrence({ freq: MONTHLY, interval, monthdays });
    // NEVER ends up here too and gets the defaults of makeRecurrence.
    default:
      return makeRecurrence();
  }
}

/**
 * Custom daily, monthly and yearly options are described by their frequency, weekly ones by their
 * option key.
 */
interface OptionText {
  /** An option, or the frequency of an existing rule. */
  key: RecurrenceNamesType | RecurrenceFreq;
  /** The event's start. Not needed if the text contains no day. */
  date?: Date | number | string;
  interval?: number;
  weekdays?: readonly RecurrenceWeekday[] | null;
  monthdays?: readonly number[] | null;
  text?: string;
}

/**
 * Relies on a capturing group in replaceRegex: $1 puts the captured text back after "и".
 */
const enumerate = (items: readonly (string | number)[]): string =>
  items.join(', ').replace(replaceRegex, ' и $1');

/**
 * The column of a gender's form in the rows of weekNumber.
 */
const genderIndex = { m: 0, f: 1, s: 2 } as const;

/** Returns the text of an option for an event that starts on the given date. */
export function getRecurrenceOptionText({
  key,
  date,
  interval = 1,
  weekdays,
  monthdays,
  text,
}: OptionText): string {
  // Without a date both numbers fall back to 0, which also means Sunday for getDay(). Callers must
  // therefore pass a date for each text that names a day.
  const start = date === undefined ? null : new Date(date);
  const weekday = start?.getDay() ?? 0;
  const day = start?.getDate() ?? 0;
  const dayAndMonth = () => (start ? format(start, 'd MMMM', { locale: ru }) : '');
  // An interval of 1 is left out together with its space, as in "Каждый месяц 15 числа".
  const every = (gender: 'm' | 'f') => (interval > 1 ? `${legacyNumToPhrase(interval, gender)} ` : '');
  switch (key) {
    case Names.EVERYWEEK:
      return `Еженедельно по ${weekDaysWeekly[weekday]}`;
    case Names.EVERYMONTH:
      return `Ежемесячно каждое ${day} число`;
    case Names.EVERYMONTHWEEKDAY: {
      if (!start) return text ?? '';
      const gender = genderIndex[WEEKDAYS_GENDERS[getWeekday(start)]];
      // The week picks the row, 1 to 4 or -1, and the weekday's gender the column, so that the
      // ordinal agrees with the noun.
      return `Ежемесячно ${weekNumber[getWeekOfMonth(start)]?.[gender]} ${weekDays[weekday]}`;
    }
    case Names.EVERYYEAR:
      return `Ежегодно каждое ${dayAndMonth()}`;
    case RecurrenceFreq.DAILY:
      return `Раз в ${interval} ${pluralize(interval, 'день', 'дня', 'дней')}`;
    case RecurrenceFreq.MONTHLY:
      return `Каждый ${every('m')}месяц ${monthdays?.length ? enumerate(monthdays) : day} числа`;
    case RecurrenceFreq.YEARLY:
      return `Каждый ${every('m')}год ${dayAndMonth()}`;
    case Names.WEEKLYDAILYCUSTOM:
      return `Ежедневно каждую ${every('f')}неделю`;
    case Names.WEEKDAYCUSTOM:
      return `По будням каждую ${every('f')}неделю`;
    case Names.WEEKLYCUSTOM: {
      // The two word lists have different keys: weekdaysMap takes the API's day names,
      // weekDaysWeekly the numbers of getDay().
      const days = weekdays
        ? enumerate(weekdays.map((item) => weekdaysMap[item.day]))
        : weekDaysWeekly[weekday];
      return `Каждую ${every('f')}неделю по ${days}`;
    }
    default:
      return text ?? '';
  }
}

/**
 * The texts of these options name a weekday or a date, so they are outdated as soon as the start
 * moves.
 */
const dateDependentKeys: readonly RecurrenceNamesType[] = [
  Names.EVERYWEEK,
  Names.EVERYMONTH,
  Names.EVERYMONTHWEEKDAY,
  Names.EVERYYEAR,
];

/** Returns the options for a new start. A series keeps its custom option, and still has no option "never". */
export function getRecurrenceOptions(
  options: readonly RecurrenceOption[],
  date: Date,
  currentState: readonly RecurrenceOption[],
): RecurrenceOption[] {
  // An empty list counts as a new event, so "never" is offered.
  const isSeries = currentState.length > 0 && !currentState.some(isNever);
  // Starts from the full options instead of the current list. The workdays option, dropped for a
  // Saturday, thus returns when the start moves to a Monday.
  const predefinedOptions = options
    .filter((option) => !(isSeries && isNever(option)))
    .filter(({ key }) => key !== Names.WEEKDAYS || !isWeekend(date))
    .map((option) =>
      dateDependentKeys.includes(option.key)
        ? { ...option, text: getRecurrenceOptionText({ key: option.key, date }) }
        : option,
    );
  // A key that isn't among the given options marks a custom one. The way through its rule renews a
  // text that contains the start's day and keeps the interval and the listed days.
  const custom = currentState
    .filter(({ key }) => !options.some((option) => option.key === key))
    .map((option) =>
      getCustomOption(getRecurrence({ key: option.key, from: date, selectedOption: option }), date),
    );
  return [...predefinedOptions, ...custom.filter((option) => option !== null)];
}

/** Returns the custom option for a weekly rule, or null if the rule needs none. */
function getWeekly(
  interval: number,
  weekdays: RecurrenceWeekday[] | null,
  date: Date,
): RecurrenceOption | null {
  // The days in rest go into both the text and the option, so the two can't disagree.
  const make = (key: RecurrenceNamesType, rest: Partial<RecurrenceOption> = {}) =>
    makeOption(key, { interval, text: getRecurrenceOptionText({ key, date, interval, ...rest }), ...rest });
  if (!weekdays) return make(Names.WEEKLYCUSTOM);
  // Every day of every week is the same as a daily rule and needs no option of its own. With an
  // interval of 2 it does.
  if (weekdays.length === 7) return interval > 1 ? make(Names.WEEKLYDAILYCUSTOM) : null;
  // The comparison depends on order and offsets: the same five days in another order become a
  // WEEKLYCUSTOM option.
  if (isEqual(weekdays, WORK_WEEK_DAYS_ARRAY)) return make(Names.WEEKDAYCUSTOM);
  // An empty list gives no option, whereas null above stands for the start's weekday.
  return weekdays.length ? make(Names.WEEKLYCUSTOM, { weekdays }) : null;
}

/**
 * Apart from the weekly case, this doesn't judge whether an option is needed; the callers decide
 * that.
 */
function getCustomOption(rule: RecurrenceRule, date: Date): RecurrenceOption | null {
  const interval = rule.interval || 1;
  switch (rule.freq) {
    case RecurrenceFreq.DAILY:
      return makeOption(Names.DAILYCUSTOM, {
        text: getRecurrenceOptionText({ key: rule.freq, date, interval }),
        interval,
      });
    case RecurrenceFreq.WEEKLY:
      return getWeekly(interval, rule.weekdays, date);
    case RecurrenceFreq.MONTHLY:
      return makeOption(Names.EVERYMONTHCUSTOM, {
        text: getRecurrenceOptionText({ key: rule.freq, date, interval, monthdays: rule.monthdays }),
        interval,
        monthdays: rule.monthdays ?? undefined,
      });
    case RecurrenceFreq.YEARLY:
      return makeOption(Names.EVERYYEARCUSTOM, {
        text: getRecurrenceOptionText({ key: rule.freq, date, interval }),
        interval,
      });
    // A rule without one of these frequencies doesn't repeat in a way that an option could show.
    default:
      return null;
  }
}

/** Whether a rule has several weekdays or days of the month, and therefore gets a custom option. */
const isCustomRecurrence = ({ freq, weekdays, monthdays }: RecurrenceRule): boolean =>
  (freq === RecurrenceFreq.WEEKLY && (weekdays?.length ?? 0) > 1) ||
  (freq === RecurrenceFreq.MONTHLY && (monthdays?.length ?? 0) > 1);

/** Returns the current options, and a custom one if the rule has several days or an interval other than 1. */
export function getRecurrenceOptionEdit({
  recurrence,
  from,
  currentRecurrenceOptions,
}: {
  recurrence: RecurrenceRule;
  from: Date;
  currentRecurrenceOptions: RecurrenceOption[];
}): RecurrenceOption[] {
  // A weekly rule for Monday alone is covered at interval 1. Monday with Thursday, or an interval
  // of 2, is not.
  const isCovered = (recurrence.interval || 1) === 1 && !isCustomRecurrence(recurrence);
  // If the list is empty, even a covered rule goes on to get an option, as there is no predefined
  // one to show it.
  if (isCovered && currentRecurrenceOptions.length) return currentRecurrenceOptions;
  const option = getCustomOption(recurrence, from);
  return option ? [...currentRecurrenceOptions, option] : currentRecurrenceOptions;
}
