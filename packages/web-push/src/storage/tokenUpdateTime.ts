import { sendMetric } from '../logging/metrics';

const TOKEN_UPDATE_TIME = 'last-firebase-token-update';

export const nowInSeconds = (): number => Math.floor(Date.now() / 1000);

/** Time from which the interval until the next token renewal counts, in epoch seconds. 0 if none is stored. */
export const readTokenUpdateTime = (): number => {
  try {
    return Number(localStorage.getItem(TOKEN_UPDATE_TIME)) || 0;
  } catch {
    return 0;
  }
};

export const storeTokenUpdateTime = (seconds: number): void => {
  try {
    localStorage.setItem(TOKEN_UPDATE_TIME, String(seconds));
  } catch {
    sendMetric('push_pusherror_ls');
  }
};
