import type { SubscriptionData } from '../SubscriptionImpl';

const LAST_LIST = 'last-push-accounts';

/** The accounts as the server heard of them last for this token, from whichever page. */
export const readLastList = (token: string | undefined): SubscriptionData[] => {
  try {
    const last = JSON.parse(localStorage.getItem(LAST_LIST) ?? '{}');
    return last.token === token ? (last.accounts ?? []) : [];
  } catch {
    return [];
  }
};

export const storeLastList = (token: string | undefined, accounts: SubscriptionData[]): void => {
  try {
    localStorage.setItem(LAST_LIST, JSON.stringify({ token, accounts }));
  } catch {
    // Only an account that cannot be read would have needed it.
  }
};
