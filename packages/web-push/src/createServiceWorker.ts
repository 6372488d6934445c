import { createSyncAll, type HostMethods } from './projectMethods';
import { SWBoxImpl } from './SWBoxImpl';

/** Starts the library for a page. `email` is the page's current account. */
export const createServiceWorker = ({
  email,
  getSubscriptionSettings,
  setSubscriptionSettings,
}: HostMethods & { email: string }): SWBoxImpl => {
  const syncAll = createSyncAll(setSubscriptionSettings);
  const instance = new SWBoxImpl(email, { getSubscriptionSettings, syncAll });
  Object.assign(window, { __SWBOX__lastInstance: instance });
  return instance;
};
