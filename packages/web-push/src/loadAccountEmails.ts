import { inTime } from './inTime';

interface HostPage {
  __PH?: {
    loadAccountsList?: (callback: (answer: { accounts: { email: unknown }[] }) => void) => void;
  };
}

/** The accounts that are signed in. People sign in and out while a page is open: the host is asked each time. */
export const loadAccountEmails = (): Promise<string[]> =>
  inTime(
    new Promise((resolve, reject) => {
      const { __PH: host } = window as HostPage;
      if (typeof host?.loadAccountsList !== 'function') return reject();
      host.loadAccountsList(({ accounts }) => resolve(accounts.map(({ email }) => String(email))));
    }),
  );
