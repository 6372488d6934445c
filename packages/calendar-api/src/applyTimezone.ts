// Cached, because creating a formatter is much more expensive than using it.
const formatters = new Map<string, Intl.DateTimeFormat>();

function zoneFormatter(zone: string): Intl.DateTimeFormat {
  let formatter = formatters.get(zone);
  if (!formatter) {
    formatter = new Intl.DateTimeFormat('en-US', {
      timeZone: zone,
      hourCycle: 'h23',
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
      second: 'numeric',
    });
    formatters.set(zone, formatter);
  }
  return formatter;
}

/**
 * Returns a date whose local fields match the wall clock in the zone at the given instant. Volgograd is treated as
 * Moscow, because older devices don't know that it uses Moscow time. If a zone is unknown, returns the same date.
 */
export function applyTimezone(date: Date, zone: string): Date {
  if (Number.isNaN(date.getTime())) return date;
  let parts: Intl.DateTimeFormatPart[];
  try {
    parts = zoneFormatter(zone === 'Europe/Volgograd' ? 'Europe/Moscow' : zone).formatToParts(date);
  } catch {
    return date;
  }
  const field = (type: Intl.DateTimeFormatPartTypes) =>
    Number(parts.find((part) => part.type === type)?.value);
  return new Date(
    field('year'),
    field('month') - 1,
    field('day'),
    field('hour'),
    field('minute'),
    field('second'),
    date.getMilliseconds(),
  );
}
