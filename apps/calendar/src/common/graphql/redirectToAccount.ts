import { settings } from '../../settings';
import { isLandingForUnauth } from '../../utils/buildOptions';
import type { Logger } from '../logger/Logger';

/** Longest address, in characters, that the account page takes. */
const ACCOUNT_URL_LIMIT = 4096;

const accountAddress = (returnTo: string): string =>
  `${settings.accountUrl}login?page=${encodeURIComponent(returnTo)}`;

/** Leaves for the account page, which leads back here after the login. */
export function redirectToAccount(logger?: Logger): void {
  const { location } = window;
  if (isLandingForUnauth() && !location.search.includes('utm_source=')) {
    location.pathname = '/landing/index.html';
    return;
  }
  let address = accountAddress(location.href);
  if (address.length > ACCOUNT_URL_LIMIT) {
    address = accountAddress(location.origin);
    logger?.sendWithoutQueue('acc_redirect_limit');
  }
  location.assign(address);
}
