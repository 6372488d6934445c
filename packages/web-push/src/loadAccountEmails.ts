import { withDeadline } from './withDeadline';

interface HostPage {
  __PH?: {
    loadAccountsList?: (callback: (response: { accounts: { email: unknown }[] }) => void) => void;
  };
}

/** Returns the signed-in accounts. Not cached, because users sign in and out while a page is open. */
export const loadAccountEmails = (): Promise<string[]> =>
  withDeadline(
    new Promise((resolve, reject) => {
      const { __PH: host } = window as HostPage;
      if (typeof host?.loadAccountsList !== 'function') return reject();
      host.loadAccountsList(({ accounts }) => resolve(accounts.map(({ email }) => String(email))));
    }),
  );
