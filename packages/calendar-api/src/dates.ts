import { parseDateTime } from './parseDateTime';
import { MINUTES_IN_HOUR } from './time';

export interface DateRange {
  from: Date;
  to: Date;
}

/** The interval record of the date library. */
export interface DateInterval {
  start: Date;
  end: Date;
}

/** Rewrites an ISO 8601 text, the older basic form included, as a UTC text with milliseconds. Throws on any other text. */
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

/** 00:00 UTC of the local calendar day on which the instant falls: where a full-day event of that day begins. */
export function startOfUtcDay(date: Date): Date {
  return new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()));
}

/** 23:59:59.999 UTC of the local calendar day on which the instant falls. */
export function endOfUtcDay(date: Date): Date {
  return new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), 23, 59, 59, 999));
}

/**
 * The next date with this day of the month, at the same time of day. A day that the month lacks rolls over
 * into the following month; the step to the next month stops at that month's last day.
 */
export function nextDate(date: Date, dayOfMonth: number): Date {
  const next = new Date(date);
  next.setDate(dayOfMonth);
  if (date.getDate() < dayOfMonth) return next;
  const lastDay = new Date(next.getFullYear(), next.getMonth() + 2, 0).getDate();
  next.setMonth(next.getMonth() + 1, Math.min(dayOfMonth, lastDay));
  return next;
}
