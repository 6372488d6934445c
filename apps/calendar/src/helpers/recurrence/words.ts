/*
 * Holds the Russian word forms from which the recurrence texts are put together. Weekdays are
 * keyed by their codes, and each has a gender that selects the matching ordinal for the week of
 * the month. The tables of ordinals cover few numbers; a lookup outside them gives undefined, and
 * the texts then use digits.
 */
import type { WeekDayName } from '@quillon/calendar-api';

/**
 * "s" is the neuter in OFFSET_TO_TEXT, but selects the cardinals in legacyNumToPhrase.
 */
export type Gender = 'm' | 'f' | 's';

interface WeekdayForms {
  /**
   * Follows an ordinal: "третья среда".
   */
  nominativeSingle: string;
  /**
   * Ends a period: "по пятницу".
   */
  accusativeSingle: string;
  /**
   * Names a repeated day: "по средам".
   */
  dativeMultiple: string;
  /**
   * Starts a period: "с пятницы".
   */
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

/**
 * Makes the ordinal agree with the weekday: "последняя пятница", but "последнее воскресенье".
 */
export const WEEKDAYS_GENDERS: Readonly<Record<WeekDayName, Gender>> = {
  MO: 'm',
  TU: 'm',
  WE: 'f',
  TH: 'm',
  FR: 'f',
  SA: 'f',
  SU: 's',
};

/** Ordinals for the week of the month, in the gender of the weekday after them; -1 is the last week. */
export const OFFSET_TO_TEXT: Readonly<Record<number, Record<Gender, string>>> = {
  1: { m: 'первый', f: 'первая', s: 'первое' },
  2: { m: 'второй', f: 'вторая', s: 'второе' },
  3: { m: 'третий', f: 'третья', s: 'третье' },
  4: { m: 'четвертый', f: 'четвертая', s: 'четвертое' },
  5: { m: 'пятый', f: 'пятая', s: 'пятое' },
  [-1]: { m: 'последний', f: 'последняя', s: 'последнее' },
};

/**
 * The numbers 1 to 31; indexes start at 0, hence the added 1.
 */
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
