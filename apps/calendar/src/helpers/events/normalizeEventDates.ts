const ZERO_TZ = 'Etc/GMT';

type OptionalDate = Date | null | undefined;

interface EventDates<From extends OptionalDate, To extends OptionalDate> {
  from: From;
  to: To;
  /** If false, the dates are returned unchanged. */
  shouldCast: boolean;
  /** `fromZonedTime` converts from the zone's wall time, `toZonedTime` converts to it. */
  zoneFn: (date: Date, zone: string) => Date;
  /** An empty string means "Etc/GMT". */
  tz: string;
}

/** Converts an event's dates between time zones. For all-day events, see `fullDay.ts`. */
export function normalizeEventDates<From extends OptionalDate, To extends OptionalDate>({
  from,
  to,
  shouldCast,
  zoneFn,
  tz,
}: EventDates<From, To>): { from: From | Date; to: To | Date } {
  if (!shouldCast) return { from, to };
  // Older devices don't know that Volgograd uses Moscow time.
  const zone = tz === 'Europe/Volgograd' ? 'Europe/Moscow' : tz || ZERO_TZ;
  return { from: from && zoneFn(from, zone), to: to && zoneFn(to, zone) };
}
