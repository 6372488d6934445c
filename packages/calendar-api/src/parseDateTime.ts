const isoDateTime =
  /^(\d{4})-?(\d\d)-?(\d\d)(?:T(\d\d)(?::?(\d\d)(?::?(\d\d)(?:[.,](\d+))?)?)?(?:(Z)|([+-])(\d\d)(?::?(\d\d))?)?)?$/;

/**
 * Parses ISO 8601 text in the extended or the basic format ("20200814T173000Z"). The `Date` constructor doesn't support
 * the latter. Text without a zone is local time. Returns an invalid date for any other text.
 */
export function parseDateTime(text: string): Date {
  const match = isoDateTime.exec(text);
  if (!match) return new Date(Number.NaN);
  const [year, month, day, hours, minutes, seconds] = match.slice(1, 7).map((part) => Number(part ?? 0)) as [
    number,
    number,
    number,
    number,
    number,
    number,
  ];
  const milliseconds = Math.floor(Number(`0.${match[7] ?? 0}`) * 1000);
  const daysInMonth = new Date(Date.UTC(year, month, 0)).getUTCDate();
  const isEndOfDay = hours === 24 && minutes + seconds + milliseconds === 0;
  if (month < 1 || month > 12 || day < 1 || day > daysInMonth) return new Date(Number.NaN);
  if ((hours > 23 && !isEndOfDay) || minutes > 59 || seconds > 59) return new Date(Number.NaN);

  const [isUtc, sign, zoneHours, zoneMinutes] = [match[8], match[9], match[10], match[11]];
  if (!isUtc && !sign) return new Date(year, month - 1, day, hours, minutes, seconds, milliseconds);
  const offset = (Number(zoneHours ?? 0) * 60 + Number(zoneMinutes ?? 0)) * (sign === '-' ? -1 : 1);
  return new Date(Date.UTC(year, month - 1, day, hours, minutes - offset, seconds, milliseconds));
}
