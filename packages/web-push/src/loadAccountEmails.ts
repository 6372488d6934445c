interface HostPage {
  __PH?: {
    loadAccountsList?: (callback: (answer: { accounts: { email: unknown }[] }) => void) => void;
  };
}

let emails: Promise<string[]> | undefined;

/** The accounts that are signed in on this page. The host is asked once; the answer, or none, stays. */
export const loadAccountEmails = (): Promise<string[]> => {
  emails ??= new Promise((resolve, reject) => {
    const { __PH: host } = window as HostPage;
    if (typeof host?.loadAccountsList !== 'function') return reject();
    host.loadAccountsList(({ accounts }) => resolve(accounts.map(({ email }) => String(email))));
  });
  return emails;
};
