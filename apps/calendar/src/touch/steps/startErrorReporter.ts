import { initErrorReporter } from '../../common/errorReporter/errorReporter';
import { settings } from '../../settings';
import { buildValues } from '../../utils/buildOptions';
import { urlParams } from '../../utils/urlParams';

/** Starts reporting errors to the page's own domain. If no DSN is set, errors aren't reported. */
export function startErrorReporter(): void {
  if (!settings.sentryDsn) {
    console.warn('Errors are not reported: VITE_SENTRY_DSN is not set');
    return;
  }
  initErrorReporter({
    dsn: settings.sentryDsn.replace('%HOST%', window.location.host),
    release: `Vellum@${buildValues.version}`,
    email: urlParams.email ? String(urlParams.email) : window.CURRENT_USER?.email,
  });
}
