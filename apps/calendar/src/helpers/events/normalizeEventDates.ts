const ZERO_TZ = 'Etc/GMT';

type OptionalDate = Date | null | undefined;

interface EventDates<From extends OptionalDate, To extends OptionalDate> {
  from: From;
  to: To;
  /** Whether the dates change zone at all. */
  shouldCast: boolean;
  /** `fromZonedTime` takes the zone's wall time to an instant, `toZonedTime` takes the way back. */
  zoneFn: (date: Date, zone: string) => Date;
  /** Empty for "Etc/GMT". */
  tz: string;
}

/** Takes an event's dates from one zone to another. What full-day events need is in `fullDay`. */
export function normalizeEventDates<From extends OptionalDate, To extends OptionalDate>({
  from,
  to,
  shouldCast,
  zoneFn,
  tz,
}: EventDates<From, To>): { from: From | Date; to: To | Date } {
  if (!shouldCast) return { from, to };
  // Older devices do not know that Volgograd keeps Moscow time.
  const zone = tz === 'Europe/Volgograd' ? 'Europe/Moscow' : tz || ZERO_TZ;
  return { from: from && zoneFn(from, zone), to: to && zoneFn(to, zone) };
}
