/*
 * Runs a test page for the push library against a simulated push manager. The URL selects the
 * mode, migration, worker and account, and the page body lists the accounts. Startup registers the
 * worker, configures the box, migrates and then reads the accounts, in that order. These steps and
 * the user's actions go through `runAndLog`, which logs the outcome and redraws the checkboxes, so
 * a failed step doesn't stop the ones after it.
 */
import {
  createServiceWorker,
  PushAPIMode,
  PushMigrationType,
  type SWBoxOptions,
} from '../../../packages/web-push/src';
import { BrowserPushManager } from './BrowserPushManager';

type Settings = Parameters<typeof createServiceWorker>[0];

const VAPID_KEY = 'c3RhbmQtaW4ga2V5IG9mIHRoZSBwcm9qZWN0';

const byId = (id: string) => document.getElementById(id)!;

const launch = new URLSearchParams(window.location.search);
const accounts = document.body.dataset.accounts?.split(' ') ?? [];

const addLogLine = (text: string): void => {
  const line = document.createElement('li');
  line.textContent = `${new Date().toLocaleTimeString('ru')} ${text}`;
  byId('events').prepend(line);
};

/** Sends a request to the push settings server. Throws the response body unless its `status` is 200. */
const requestSettings = async (query: string, init?: RequestInit): Promise<unknown> => {
  // Success is judged by the `status` in the JSON body, not by the HTTP status. The thrown body is
  // a plain object, which `runAndLog` prints as JSON.
  const answer = await (await fetch(`/push-settings${query}`, init)).json();
  if (answer.status !== 200) throw answer;
  return answer;
};

const hostMethods: Pick<Settings, 'getSubscriptionSettings' | 'setSubscriptionSettings'> = {
  getSubscriptionSettings: (application = '', email, token, platform) =>
    requestSettings(`?${new URLSearchParams({ application, email, token, platform })}`),
  setSubscriptionSettings: (subscriptions) =>
    requestSettings('', { method: 'POST', body: JSON.stringify(subscriptions) }),
};

/** Reads the options from the URL: `mode`, `interval` (in seconds), and `migrate` to migrate from the other mode. */
function readOptions(): SWBoxOptions {
  const describe = (mode: PushAPIMode) => ({
    api: { mode, ...(mode === PushAPIMode.Firebase && { vapidKey: VAPID_KEY, projectId: 'stand-in' }) },
    applicationName: 'portal',
    locale: 'ru',
    clientName: 'Portal',
  });
  // Any other value, or none, selects GCM. With `?mode=firebase&migrate`, the migration starts
  // from the GCM configuration, adds the tag `firebase` and removes `gcm`.
  const isFirebase = launch.get('mode') === 'firebase';
  const [mode, otherMode] = isFirebase
    ? [PushAPIMode.Firebase, PushAPIMode.GCM]
    : [PushAPIMode.GCM, PushAPIMode.Firebase];
  const migration = {
    type: isFirebase ? PushMigrationType.GCMToFirebase : PushMigrationType.FirebaseToGCMReset,
    fromConfig: describe(otherMode),
    tag: { add: isFirebase ? 'firebase' : 'gcm', remove: isFirebase ? 'gcm' : 'firebase' },
    flags: { add: 3, remove: [1, 2] },
    overrideWithEmails: accounts,
  };
  // A missing `interval` becomes 0, because `Number(null)` is 0. `migrate` counts by its presence
  // alone and needs no value.
  return {
    rpc: {
      enabled: true,
      config: { urls: { project: window.location.origin, sdc: '/sdc', token: '/api/v1/push/token' } },
    },
    pushHandler: {
      enabled: true,
      config: describe(mode),
      migrations: launch.has('migrate') ? [migration] : [],
    },
    tokenUpdateInterval: Number(launch.get('interval')),
  };
}

/** Runs an action and shows its result on the page. */
const runAndLog = async (name: string, run: () => Promise<unknown> | undefined): Promise<void> => {
  try {
    // `JSON.stringify` returns undefined for an undefined result, which is then logged as "done".
    addLogLine(`${name}: ${JSON.stringify(await run()) ?? 'done'}`);
  } catch (error) {
    addLogLine(`${name} failed: ${error instanceof Error ? error.message : JSON.stringify(error)}`);
  }
  // Also runs after a failure, so a checkbox whose change was rejected returns to the state that
  // the subscription reports.
  drawAccounts();
};

function drawAccounts(): void {
  byId('accounts').replaceChildren(
    ...accounts.map((email) => {
      const subscription = box.pushManager?.forEmail(email);
      const input = Object.assign(document.createElement('input'), {
        type: 'checkbox',
        checked: !!subscription?.data.active,
        // Reads `input.checked` only when the event fires, so it passes the state the user has
        // just chosen.
        onchange: () => runAndLog(email, () => subscription?.set({ active: input.checked })),
      });
      const label = document.createElement('label');
      label.append(input, email);
      return label;
    }),
  );
}

function drawControls(): void {
  // Each link holds only a query, so following it loads this page again with other options.
  for (const query of ['?mode=gcm', '?mode=firebase', '?mode=firebase&migrate', '?mode=gcm&migrate']) {
    byId('launches').append(Object.assign(document.createElement('a'), { href: query, textContent: query }));
  }
  const actions = {
    version: () => box.queryVersion(),
    log: () => box.queryLogs(),
    'all off': () => box.pushManager?.unsubscribeAll(),
  };
  for (const [textContent, run] of Object.entries(actions)) {
    const onclick = () => runAndLog(textContent, run);
    byId('actions').append(Object.assign(document.createElement('button'), { textContent, onclick }));
  }
}

// Must come before the box is used, so that service worker registrations already return the
// simulated manager.
BrowserPushManager.install();
Object.assign(window, {
  __PH: {
    loadAccountsList: (callback: (answer: { accounts: { email: string }[] }) => void) =>
      callback({ accounts: accounts.map((email) => ({ email })) }),
  },
});

/**
 * Has to be initialized before the first `runAndLog`, since `drawAccounts` reads `box` after each
 * action. The email falls back to the first account, then to an empty string.
 */
const box = createServiceWorker({ email: launch.get('email') ?? accounts[0] ?? '', ...hostMethods });
drawControls();
// "?worker=/silent-sw" registers a worker that never responds.
await runAndLog('worker', async () => (await box.register(launch.get('worker') ?? '/sw')).scope);
box.config(readOptions());
box.pushManager?.on('open', (context) => addLogLine(`push: ${JSON.stringify(context)}`));
await runAndLog('migration', () => box.pushManager?.migrate());
const readAccounts = () => runAndLog('accounts', () => box.pushManager?.updateAll());
// Waits for the migration to settle first, so the two never overlap during startup.
await readAccounts();
window.addEventListener('online', readAccounts);
// Set once all startup steps have settled, including failed ones, so it signals the end of startup
// and not its success.
document.body.dataset.ready = '';
