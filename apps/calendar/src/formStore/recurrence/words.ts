import { WeekDayName } from '@quillon/calendar-api';
import { WEEKDAYS_NAMES } from '../../helpers/recurrence/words';

const SUNDAY_FIRST = [
  WeekDayName.SU,
  WeekDayName.MO,
  WeekDayName.TU,
  WeekDayName.WE,
  WeekDayName.TH,
  WeekDayName.FR,
  WeekDayName.SA,
];

/** "в среду", indexed by `getDay()`. */
export const weekDays: readonly string[] = SUNDAY_FIRST.map((day) => WEEKDAYS_NAMES[day].accusativeSingle);

/** "по средам", indexed by `getDay()`. */
export const weekDaysWeekly: readonly string[] = SUNDAY_FIRST.map(
  (day) => WEEKDAYS_NAMES[day].dativeMultiple,
);

export const weekdaysMap = Object.fromEntries(
  SUNDAY_FIRST.map((day) => [day, WEEKDAYS_NAMES[day].dativeMultiple]),
) as Readonly<Record<WeekDayName, string>>;

/** By the week of the month, then by the weekday's gender: 0 masculine, 1 feminine, 2 neuter. */
export const weekNumber: Readonly<Record<number, readonly [string, string, string]>> = {
  1: ['в первый', 'в первую', 'в первое'],
  2: ['во второй', 'во вторую', 'во второе'],
  3: ['в третий', 'в третью', 'в третье'],
  4: ['в четвертый', 'в четвертую', 'в четвертое'],
  [-1]: ['в последний', 'в последнюю', 'в последнее'],
};

/** Matches the last item of a list, which is replaced with " и $1". */
export const replaceRegex = /, (\S+)$/;
