/**
 * Parses an untrusted ISO 8601 string. A date alone means midnight UTC; a date and time without an offset are local
 * time. Returns undefined for other formats, because web views parse them differently.
 */
export function parseDate(text: string): Date | undefined {
  // An unencoded "+03:00" in a URL arrives with a space instead of the "+".
  const date = new Date(text.replace(/(T\S+) (\d\d:?\d\d)$/, '$1+$2'));
  return /^\d{4}-\d\d/.test(text) && !Number.isNaN(date.getTime()) ? date : undefined;
}
