import { initErrorReporter } from '../../common/errorReporter/errorReporter';
import { settings } from '../../settings';
import { buildValues } from '../../utils/buildOptions';
import { urlParams } from '../../utils/urlParams';

/** Reports errors to the page's own host. Without an address for them the client goes on unreported. */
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
