import { settings } from '../../settings';
import { isLandingForUnauth } from '../../utils/buildOptions';
import type { Logger } from '../logger/Logger';

/** Maximum length of the URL that the account page accepts, in characters. */
const ACCOUNT_URL_LIMIT = 4096;

const getAccountUrl = (returnTo: string): string =>
  `${settings.accountUrl}login?page=${encodeURIComponent(returnTo)}`;

/** Redirects to the account page, which returns here after the login. */
export function redirectToAccount(logger?: Logger): void {
  const { location } = window;
  if (isLandingForUnauth() && !location.search.includes('utm_source=')) {
    location.pathname = '/landing/index.html';
    return;
  }
  // The e-mail is left out, because the user may log in to another account there.
  let address = getAccountUrl(location.href.replace(/([?&])email=[^&#]*&?/, '$1'));
  if (address.length > ACCOUNT_URL_LIMIT) {
    address = getAccountUrl(location.origin);
    logger?.sendWithoutQueue('acc_redirect_limit');
  }
  location.assign(address);
}
