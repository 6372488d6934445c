/** Where the static server keeps the icons of public calendars. */
const FOLDER = 'calendar/public-calendars/';

export const publicCalendarIcon = (image: string): string | undefined =>
  window.BASE_STATIC_URL && image ? `${window.BASE_STATIC_URL}${FOLDER}${image}` : undefined;
