/** Zone of full-day events: their dates travel as UTC midnights. */
export const ZERO_TZ = 'Etc/GMT';

type OptionalDate = Date | null | undefined;

interface EventDates<From extends OptionalDate, To extends OptionalDate> {
  from: From;
  to: To;
  /** Whether the dates change zone at all. */
  shouldCast: boolean;
  /**
   * What is sent takes wall time to an instant (`fromZonedTime`): the 00:00 that the device shows leaves as 00:00 UTC.
   * What comes in takes the way back.
   */
  zoneFn: (date: Date, zone: string) => Date;
  /** Empty for the zone of full-day events. */
  tz: string;
}

/**
 * Takes an event's dates from one zone to another. The back end cuts the time off full-day dates, so a local midnight
 * sent as it is would be stored on the day before wherever the day begins earlier than in UTC.
 */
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
