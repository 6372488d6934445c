import { withDeadline } from './withDeadline';

interface AccountList {
  accounts: { email?: unknown }[];
}

interface HostPage {
  __PH?: { loadAccountsList?: (callback: (list: AccountList) => void) => void };
}

/**
 * Returns the e-mails of the signed-in accounts. Omits accounts without one, such as those of a phone number. Not
 * cached, because users sign in and out while a page is open.
 */
export const loadAccountEmails = async (): Promise<string[]> => {
  const { accounts } = await withDeadline(
    new Promise<AccountList>((resolve, reject) => {
      const { __PH: host } = window as HostPage;
      if (typeof host?.loadAccountsList !== 'function') return reject();
      host.loadAccountsList(resolve);
    }),
  );
  return accounts.flatMap(({ email }) => (email ? [String(email)] : []));
};
