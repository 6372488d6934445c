import { VantrelInstance } from '@quillon/vantrel';
import { vi } from 'vitest';
import { BrowserPushManager } from '../../../stand-ins/src/push/BrowserPushManager';
import { PushAPIMode, type PushHandlerConfig, type SWBoxOptions } from './options';
import { PushManagerImpl } from './PushManagerImpl';
import { createProjectMethods } from './projectMethods';
import type { RemoteSettings } from './RemoteSettings';
import { keepLastFilters } from './storage/lastFilters';
import { protocolTag } from './storage/names';

export const ACCOUNTS = ['first@example.org', 'second@example.org'] as const;

export const VAPID_KEY = 'a2V5IG9mIHRoZSBwcm9qZWN0';

export const gcm: PushHandlerConfig = { api: { mode: PushAPIMode.GCM }, applicationName: 'portal' };

export const firebase: PushHandlerConfig = {
  api: { mode: PushAPIMode.Firebase, vapidKey: VAPID_KEY },
  applicationName: 'portal',
};

/** Removes the service worker listeners of the previous test page. */
let listenersController = new AbortController();

/** A page with a worker, two accounts, a push manager of its own and a push settings server. */
export class TestPage {
  readonly pushManager = new BrowserPushManager();
  /** E-mails of the signed-in accounts. */
  accounts: readonly string[] = ACCOUNTS;
  /** Messages that the page has posted to its worker. */
  readonly posted: Record<string, unknown>[] = [];
  /** Names and parameters of the sent counter hits. */
  readonly hits: [name: unknown, params?: Record<string, unknown>][] = [];
  /** Lists that were sent to the push settings server, one per request. */
  readonly sent: RemoteSettings[][] = [];
  /** Accounts with pushes, by push token. */
  readonly server = new Map<string | undefined, RemoteSettings[]>();
  readonly requestPermission = vi.spyOn(Notification, 'requestPermission');

  constructor(permission: NotificationPermission = 'granted') {
    // Also clears the filters that a previous page could only keep in memory.
    keepLastFilters([]);
    localStorage.clear();
    listenersController.abort();
    listenersController = new AbortController();
    const { signal } = listenersController;
    const container = navigator.serviceWorker;
    const listen = container.addEventListener.bind(container);
    vi.spyOn(container, 'addEventListener').mockImplementation(
      (type: string, listener: EventListenerOrEventListenerObject) => listen(type, listener, { signal }),
    );
    this.permit(permission);
    this.requestPermission.mockImplementation(async () => {
      this.permit('granted');
      return 'granted';
    });
    const active = { postMessage: (text: string) => this.posted.push(JSON.parse(text)) };
    const registration = { active, pushManager: this.pushManager } as unknown as ServiceWorkerRegistration;
    vi.spyOn(container, 'ready', 'get').mockReturnValue(Promise.resolve(registration));
    vi.spyOn(VantrelInstance.prototype, 'send').mockImplementation((name, params) => {
      this.hits.push([name, params]);
    });
    // The last account belongs to a phone number and has no e-mail.
    const loadAccountsList = (callback: (response: unknown) => void) =>
      callback({ accounts: [...this.accounts.map((email) => ({ email })), { email: null }] });
    Object.assign(window, { __PH: { loadAccountsList } });
  }

  permit(permission: NotificationPermission): void {
    vi.spyOn(Notification, 'permission', 'get').mockReturnValue(permission);
  }

  readonly hostMethods = {
    getSubscriptionSettings: vi.fn(
      async (_application: unknown, email: string, token: string): Promise<unknown> => {
        const body = this.server.get(token)?.find(({ account }) => account === email);
        if (!body) throw { body: { subscription_id: { error: 'not_exists' } } };
        return { body };
      },
    ),
    setSubscriptionSettings: vi.fn(async (list: RemoteSettings[]): Promise<void> => {
      this.sent.push(list);
      for (const { token } of list) {
        this.server.set(
          token,
          list.filter((record) => record.token === token && record.status === 0),
        );
      }
    }),
  };

  createManager(config: PushHandlerConfig = gcm, options: SWBoxOptions = {}): PushManagerImpl {
    return new PushManagerImpl(
      ACCOUNTS[0],
      { pushHandler: { enabled: true, config }, ...options },
      createProjectMethods(this.hostMethods),
    );
  }

  /** Accounts and states of the last request to the push settings server. */
  get lastSent(): [account: string, status: number][] | undefined {
    return this.sent[this.sent.length - 1]?.map(({ account, status }) => [account, status]);
  }

  countHits(name: string): number {
    return this.hits.filter(([sent]) => sent === name).length;
  }
}

/** Dispatches a message from the page's worker: a record as a message of the library, a string as it is. */
export const receive = (message: Record<string, unknown> | string): void => {
  const data =
    typeof message === 'string'
      ? message
      : JSON.stringify({ protocol: protocolTag, email: ACCOUNTS[0], ...message });
  navigator.serviceWorker.dispatchEvent(new MessageEvent('message', { data }));
};
