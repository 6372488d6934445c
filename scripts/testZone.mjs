// Where most people live who use the calendar. Setting TZ tries another zone.
process.env.TZ ??= 'Europe/Moscow';

/** The zone in which the tests run, for the browser as well. */
export const timezoneId = new Intl.DateTimeFormat().resolvedOptions().timeZone;
