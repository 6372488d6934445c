// The time zone of most users. Set TZ to run the tests in another one.
process.env.TZ ??= 'Europe/Moscow';

/** The time zone of the tests, which the browser must use as well. */
export const timezoneId = new Intl.DateTimeFormat().resolvedOptions().timeZone;
