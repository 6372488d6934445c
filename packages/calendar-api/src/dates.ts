import { parseDateTime } from './parseDateTime';
import { MINUTES_IN_HOUR } from './time';

export interface DateRange {
  from: Date;
  to: Date;
}

/** An interval as date-fns defines it. */
export interface DateInterval {
  start: Date;
  end: Date;
}

/** Converts ISO 8601 text, including the basic format, to UTC text with milliseconds. Throws on any other text. */
export function oldDateTimeDecoder(text: string): string {
  return parseDateTime(text).toISOString();
}

export function toDateInterval({ from, to }: DateRange): DateInterval {
  return { start: from, end: to };
}

export function fromDateInterval({
  start,
  end,
}: {
  start: Date | number | string;
  end: Date | number | string;
}): DateRange {
  const toDate = (value: Date | number | string) => (value instanceof Date ? value : new Date(value));
  return { from: toDate(start), to: toDate(end) };
}

/** The minutes from midnight to a time of day. */
export function hoursMinutes(hours: number, minutes = 0): number {
  return hours * MINUTES_IN_HOUR + minutes;
}

/** 00:00 UTC of the local calendar day on which the instant falls, i.e. the start of an all-day event on that day. */
export function startOfUtcDay(date: Date): Date {
  return new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()));
}

/** 23:59:59.999 UTC of the local calendar day on which the instant falls. */
export function endOfUtcDay(date: Date): Date {
  return new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), 23, 59, 59, 999));
}

/**
 * Returns the next date with this day of the month, at the same time of day. If the current month is too short, the
 * date rolls over into the next one. If the next month is too short, the date is that month's last day.
 */
export function nextDate(date: Date, dayOfMonth: number): Date {
  const next = new Date(date);
  next.setDate(dayOfMonth);
  if (date.getDate() < dayOfMonth) return next;
  const lastDay = new Date(next.getFullYear(), next.getMonth() + 2, 0).getDate();
  next.setMonth(next.getMonth() + 1, Math.min(dayOfMonth, lastDay));
  return next;
}
