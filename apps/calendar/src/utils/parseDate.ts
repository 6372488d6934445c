/**
 * Reads an ISO 8601 text from outside: a date alone means midnight UTC, a date and time without an offset
 * local time. Other texts are refused, since web views read them differently.
 */
export function parseDate(text: string): Date | undefined {
  // "+03:00" written into an address without encoding arrives with a blank for the "+".
  const date = new Date(text.replace(/(T\S+) (\d\d:?\d\d)$/, '$1+$2'));
  return /^\d{4}-\d\d/.test(text) && !Number.isNaN(date.getTime()) ? date : undefined;
}
