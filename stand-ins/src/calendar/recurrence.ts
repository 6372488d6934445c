import { MILLISEC_IN_DAY, RecurrenceFreq, type WeekDayName, WeekDayNumber } from '@quillon/calendar-api';

/** A recurrence rule as stored by the back end: times are numbers. */
export interface Rule {
  freq: RecurrenceFreq;
  interval?: number | null;
  weekdays?: { day: WeekDayName; offset?: number | null }[] | null;
  monthdays?: number[] | null;
  months?: number[] | null;
  count?: number | null;
  until?: number | null;
}

const weekdayOf = (day: number) => new Date(day).getUTCDay();
const startOfDay = (wall: number) => wall - (((wall % MILLISEC_IN_DAY) + MILLISEC_IN_DAY) % MILLISEC_IN_DAY);

function weekdayNumbers(weekdays: NonNullable<Rule['weekdays']>): number[] {
  return weekdays.map(({ day }) => WeekDayNumber[day]);
}

/** The days of one month on which the rule falls. */
function daysInMonth(rule: Rule, year: number, month: number, startDay: number): number[] {
  const length = new Date(Date.UTC(year, month + 1, 0)).getUTCDate();
  const days = Array.from({ length }, (_, index) => Date.UTC(year, month, index + 1));
  const isIncluded = (day: number, index: number): boolean => {
    if (rule.monthdays?.length) return rule.monthdays.includes(index + 1);
    if (!rule.weekdays?.length) return index + 1 === startDay;
    return rule.weekdays.some(({ day: name, offset }) => {
      if (WeekDayNumber[name] !== weekdayOf(day)) return false;
      if (!offset) return true;
      return offset > 0
        ? Math.ceil((index + 1) / 7) === offset
        : Math.ceil((length - index) / 7) === Math.abs(offset);
    });
  };
  return days.filter(isIncluded);
}

/** The days on which the rule falls in the n-th period (day, week, month or year), counted from the start. */
function daysInPeriod(rule: Rule, start: number, period: number): number[] {
  const date = new Date(start);
  const [year, month, startDay] = [date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate()];
  const firstDay = startOfDay(start);
  switch (rule.freq) {
    case RecurrenceFreq.DAILY: {
      const day = firstDay + period * MILLISEC_IN_DAY;
      const allowed = rule.weekdays?.length ? weekdayNumbers(rule.weekdays) : [weekdayOf(day)];
      return allowed.includes(weekdayOf(day)) ? [day] : [];
    }
    case RecurrenceFreq.WEEKLY: {
      const monday = firstDay - ((weekdayOf(firstDay) + 6) % 7) * MILLISEC_IN_DAY;
      const weekdays = rule.weekdays?.length ? weekdayNumbers(rule.weekdays) : [weekdayOf(firstDay)];
      const week = Array.from({ length: 7 }, (_, index) => monday + (period * 7 + index) * MILLISEC_IN_DAY);
      return week.filter((day) => weekdays.includes(weekdayOf(day)));
    }
    case RecurrenceFreq.MONTHLY: {
      const first = new Date(Date.UTC(year, month + period, 1));
      return daysInMonth(rule, first.getUTCFullYear(), first.getUTCMonth(), startDay);
    }
    case RecurrenceFreq.YEARLY: {
      const months = rule.months?.length ? [...rule.months].sort((a, b) => a - b) : [month];
      return months.flatMap((item) => daysInMonth(rule, year + period, item, startDay));
    }
  }
}

/** Whether the rule includes the start of its series, which `recurrenceStarts` returns in any case. */
export const fallsOn = (rule: Rule, wall: number): boolean =>
  daysInPeriod(rule, wall, 0).includes(startOfDay(wall));

/** Adds an explicit day to a yearly rule that would otherwise use the day on which its series starts. */
export function addExplicitDay(rule: Rule, wall: number): Rule {
  if (rule.freq !== RecurrenceFreq.YEARLY || rule.monthdays?.length || rule.weekdays?.length) return rule;
  const day = new Date(wall);
  return { ...rule, monthdays: [day.getUTCDate()], months: [day.getUTCMonth()] };
}

/**
 * Returns the starts of a series up to and including `end`, all in wall time. The series' own start is always its first
 * occurrence, even if the rule doesn't include it.
 */
export function recurrenceStarts(rule: Rule, start: number, end: number): number[] {
  const last = Math.min(end, rule.until ?? end);
  const limit = rule.count || Number.POSITIVE_INFINITY;
  const timeOfDay = start - startOfDay(start);
  const starts = start <= last ? [start] : [];
  const step = Math.max(1, rule.interval ?? 1);
  for (let period = 0; starts.length > 0 && starts.length < limit; period += step) {
    const days = daysInPeriod(rule, start, period);
    for (const day of days) {
      const next = day + timeOfDay;
      if (next <= start) continue;
      if (next > last || starts.length >= limit) return starts;
      starts.push(next);
    }
    if (startOfPeriod(rule.freq, start, period) > last) return starts;
  }
  return starts;
}

function startOfPeriod(freq: RecurrenceFreq, start: number, period: number): number {
  const date = new Date(start);
  switch (freq) {
    case RecurrenceFreq.DAILY:
      return start + period * MILLISEC_IN_DAY;
    case RecurrenceFreq.WEEKLY:
      return start + (period - 1) * 7 * MILLISEC_IN_DAY;
    case RecurrenceFreq.MONTHLY:
      return Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + period, 1);
    case RecurrenceFreq.YEARLY:
      return Date.UTC(date.getUTCFullYear() + period, 0, 1);
  }
}

export const nearest = (times: number[], target: number): number =>
  times.reduce(
    (best, time) => (Math.abs(time - target) < Math.abs(best - target) ? time : best),
    times[0] ?? target,
  );

/** Returns the day's week in its month. The last week is -1 if `isFromEnd` is set or if it is the fifth. */
function weekOfMonth(date: Date, isFromEnd: boolean): number {
  const week = Math.ceil(date.getUTCDate() / 7);
  const isLast = new Date(date.getTime() + 7 * MILLISEC_IN_DAY).getUTCMonth() !== date.getUTCMonth();
  return isLast && (isFromEnd || week === 5) ? -1 : week;
}

/**
 * Returns the rule and start of a series after one of its occurrences was moved, all in wall time. For example, a
 * weekly series on Mondays becomes one on Tuesdays.
 */
export function moveRule(rule: Rule, start: number, from: number, to: number): { rule: Rule; start: number } {
  const days = (startOfDay(to) - startOfDay(from)) / MILLISEC_IN_DAY;
  const shifted = start + to - from;
  if (days === 0) return { rule, start: shifted };

  const [old, next] = [new Date(from), new Date(to)];
  const turn = (value: number, length: number) => (((value + days) % length) + length) % length;
  const names = Object.keys(WeekDayNumber) as WeekDayName[];
  const weekdays = rule.weekdays?.map(({ day, offset }) => ({
    day: names.find((name) => WeekDayNumber[name] === turn(WeekDayNumber[day], 7)) ?? day,
    offset: offset ? weekOfMonth(next, offset < 0) : offset,
  }));
  if (rule.freq === RecurrenceFreq.DAILY || rule.freq === RecurrenceFreq.WEEKLY) {
    return { rule: { ...rule, weekdays }, start: shifted };
  }

  // Months differ in length, so a rule without an explicit day could miss the occurrence that was moved.
  const monthdays = rule.monthdays?.length ? rule.monthdays : [old.getUTCDate()];
  const months = rule.months?.length ? rule.months : [old.getUTCMonth()];
  const moveDay = (day: number) => (day === old.getUTCDate() ? next.getUTCDate() : turn(day - 1, 31) + 1);
  const moveMonth = (month: number) => (month === old.getUTCMonth() ? next.getUTCMonth() : month);
  const moved: Rule = {
    ...rule,
    weekdays,
    monthdays: weekdays?.length ? rule.monthdays : monthdays.map(moveDay),
    months: rule.freq === RecurrenceFreq.YEARLY ? months.map(moveMonth) : rule.months,
  };
  // The first occurrence always exists, even if the rule doesn't include it.
  if (from === start) return { rule: moved, start: to };
  const year = 366 * MILLISEC_IN_DAY;
  const everyPeriod = { ...moved, interval: 1, count: null, until: null };
  const [, ...starts] = recurrenceStarts(everyPeriod, shifted - year, shifted + year);
  return { rule: moved, start: nearest(starts, shifted) };
}
