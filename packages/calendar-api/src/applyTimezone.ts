// Making a formatter costs far more than using it.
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
 * A date whose local fields show what a clock in the zone shows at the instant. Volgograd keeps Moscow time,
 * which older devices do not know. A zone that the device does not know leaves the date as it is.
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
