/**
 * Formats dates in one fixed locale and shares formatters between calls with equal options.
 */
const LOCALE = 'ru';

/** Formatters by their options, cached because creating one is slow. */
const formatters = new Map<string, Intl.DateTimeFormat>();

export const intlConfig = {
  locale: LOCALE,
  defaultLocale: LOCALE,
  formatDate(date: Date | number, options: Intl.DateTimeFormatOptions = {}): string {
    // Property order matters: the same options written in another order get a separate formatter.
    const key = JSON.stringify(options);
    let formatter = formatters.get(key);
    if (!formatter) {
      formatter = new Intl.DateTimeFormat(LOCALE, options);
      formatters.set(key, formatter);
    }
    return formatter.format(date);
  },
};
