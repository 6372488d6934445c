import { WeekDayName } from '@quillon/calendar-api';

export type Gender = 'm' | 'f' | 's';

interface WeekdayForms {
  nominativeSingle: string;
  accusativeSingle: string;
  dativeMultiple: string;
  genitiveSingle: string;
}

export const WEEKDAYS_NAMES: Readonly<Record<WeekDayName, WeekdayForms>> = {
  MO: {
    nominativeSingle: 'понедельник',
    accusativeSingle: 'понедельник',
    dativeMultiple: 'понедельникам',
    genitiveSingle: 'понедельника',
  },
  TU: {
    nominativeSingle: 'вторник',
    accusativeSingle: 'вторник',
    dativeMultiple: 'вторникам',
    genitiveSingle: 'вторника',
  },
  WE: {
    nominativeSingle: 'среда',
    accusativeSingle: 'среду',
    dativeMultiple: 'средам',
    genitiveSingle: 'среды',
  },
  TH: {
    nominativeSingle: 'четверг',
    accusativeSingle: 'четверг',
    dativeMultiple: 'четвергам',
    genitiveSingle: 'четверга',
  },
  FR: {
    nominativeSingle: 'пятница',
    accusativeSingle: 'пятницу',
    dativeMultiple: 'пятницам',
    genitiveSingle: 'пятницы',
  },
  SA: {
    nominativeSingle: 'суббота',
    accusativeSingle: 'субботу',
    dativeMultiple: 'субботам',
    genitiveSingle: 'субботы',
  },
  SU: {
    nominativeSingle: 'воскресенье',
    accusativeSingle: 'воскресенье',
    dativeMultiple: 'воскресеньям',
    genitiveSingle: 'воскресенья',
  },
};

export const WEEKDAYS_GENDERS: Readonly<Record<WeekDayName, Gender>> = {
  MO: 'm',
  TU: 'm',
  WE: 'f',
  TH: 'm',
  FR: 'f',
  SA: 'f',
  SU: 's',
};

/** The week of the month, in the gender of the weekday that follows; -1 is the last. */
export const OFFSET_TO_TEXT: Readonly<Record<number, Record<Gender, string>>> = {
  1: { m: 'первый', f: 'первая', s: 'первое' },
  2: { m: 'второй', f: 'вторая', s: 'второе' },
  3: { m: 'третий', f: 'третья', s: 'третье' },
  4: { m: 'четвертый', f: 'четвертая', s: 'четвертое' },
  5: { m: 'пятый', f: 'пятая', s: 'пятое' },
  [-1]: { m: 'последний', f: 'последняя', s: 'последнее' },
};

export const MONTH_DAYS: readonly number[] = Array.from({ length: 31 }, (_, index) => index + 1);

/** "каждого второго месяца"; longer intervals are written in digits. */
export const MONTH_INTERVAL_TO_TEXT: Readonly<Record<number, string>> = {
  2: 'второго',
  3: 'третьего',
  4: 'четвертого',
  5: 'пятого',
  6: 'шестого',
  7: 'седьмого',
  8: 'восьмого',
  9: 'девятого',
  10: 'десятого',
};

const SUNDAY_FIRST = [
  WeekDayName.SU,
  WeekDayName.MO,
  WeekDayName.TU,
  WeekDayName.WE,
  WeekDayName.TH,
  WeekDayName.FR,
  WeekDayName.SA,
];

/** "в среду", by the number that `Date` gives a weekday. */
export const weekDays: readonly string[] = SUNDAY_FIRST.map((day) => WEEKDAYS_NAMES[day].accusativeSingle);

/** "по средам", by the number that `Date` gives a weekday. */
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
  5: ['в последний', 'в последнюю', 'в последнее'],
};

/** The last item of a list, to be replaced by " и $1". */
export const replaceRegex = /, (\S+)$/;
