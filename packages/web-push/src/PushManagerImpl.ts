import type { SubscriptionDescription } from './api/describeSubscription';
import { getNotificationPermission } from './api/PushAPI';
import { loadAccountEmails } from './loadAccountEmails';
import { describeError } from './logging/errors';
import { logger, SILENT } from './logging/logger';
import { sendMetric } from './logging/metrics';
import { EventEmitter } from './messaging/EventEmitter';
import { parseMessage, readPushAction, readPushActionRequest } from './messaging/messages';
import { postToWorker } from './messaging/postWorkerMessage';
import { findWorkerContainer, getReadyRegistration } from './messaging/serviceWorker';
import { runMigrations } from './migrations/runMigrations';
import { enabledPushHandler, type PushHandlerConfig, type SWBoxOptions } from './options';
import type { ProjectMethods } from './projectMethods';
import type { ChangeOptions, SettingsBundle } from './RemoteSettings';
import { type FetchOptions, SubscriptionImpl } from './SubscriptionImpl';
import { IndexedDBMutex } from './storage/IndexedDBMutex';
import { keepLastFilters } from './storage/lastFilters';
import { protocolTag } from './storage/names';
import { withChangeLock } from './storage/pageLocks';
import { MIGRATED_TOKEN, storeReplacedToken } from './storage/replacedToken';
import { nowInSeconds, readTokenUpdateTime, storeTokenUpdateTime } from './storage/tokenUpdateTime';

type PushActionHandler = (pushContext: Record<string, unknown>) => void;

/** Like `Promise.all`, but waits for all promises even if one rejects: a late result would overwrite newer states. */
const waitForAll = async (running: Promise<unknown>[]): Promise<void> => {
  await Promise.allSettled(running);
  await Promise.all(running);
};

/** Manages the pushes of all accounts of the page. */
export class PushManagerImpl {
  /** Keyed by e-mail in lower case, because the page and its account list may spell it differently. */
  private readonly subscriptions = new Map<string, SubscriptionImpl>();
  private readonly pushActions = new EventEmitter<Record<string, unknown>>();
  private hasToken = false;
  private lastChange: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly email: string,
    private readonly options: SWBoxOptions,
    readonly projectMethods: ProjectMethods,
  ) {
    findWorkerContainer()?.addEventListener('message', this.receive);
    if (options.tokenUpdateInterval) this.manageToken(options.tokenUpdateInterval);
  }

  setHasToken(hasToken: boolean): void {
    this.hasToken = hasToken;
  }

  isSupported(): boolean {
    return (
      'ServiceWorkerRegistration' in window &&
      'showNotification' in ServiceWorkerRegistration.prototype &&
      !this.isBlocked() &&
      'PushManager' in window
    );
  }

  /** Whether the browser would refuse to show notifications. */
  isBlocked(): boolean {
    return ['denied', 'error'].includes(getNotificationPermission());
  }

  forEachSubscription(
    callback: (subscription: SubscriptionImpl, index: number, count: number) => void,
  ): void {
    const subscriptions = [...this.subscriptions.values()];
    for (const [index, subscription] of subscriptions.entries()) {
      callback(subscription, index, subscriptions.length);
    }
  }

  /** Returns the account's subscription. `overrides` only apply to the first call for an account. */
  forEmail(email: string, overrides?: Partial<PushHandlerConfig>): SubscriptionImpl {
    const handler = enabledPushHandler(this.options);
    if (!handler) throw new Error('Unreachable code');
    const key = email.toLowerCase();
    const existing = this.subscriptions.get(key);
    if (existing) return existing;
    const created = new SubscriptionImpl({ email, ...handler.config, ...overrides }, this);
    this.subscriptions.set(key, created);
    return created;
  }

  forCurrentEmail(overrides?: Partial<PushHandlerConfig>): SubscriptionImpl {
    return this.forEmail(this.email, overrides);
  }

  /** Reads the state of all accounts from the server, including new sign-ins. */
  async updateAll(fetchOptions?: FetchOptions, overrides?: Partial<PushHandlerConfig>): Promise<void> {
    await this.addNewAccounts(overrides);
    this.hasToken = false;
    await waitForAll(
      [...this.subscriptions.values()].map((subscription) => subscription.fetch(fetchOptions)),
    );
    if (this.hasToken && this.countActive() === 0) sendMetric('push_lost_token');
  }

  /**
   * Returns the records of all accounts with pushes. If there are none, returns the first account's record, which tells
   * the server to stop sending, and a false `status` (unless `unmanaged`): the browser must then be unsubscribed.
   */
  getRemoteSettings({ subscription, unmanaged }: ChangeOptions): SettingsBundle {
    const records = [...this.subscriptions.values()].map((account) =>
      account.getRemoteSettings({ subscription }),
    );
    const active = records.filter(({ status }) => status === 0);
    if (active.length > 0 || records.length === 0) return { subscriptions: active, status: true };
    return { subscriptions: records.slice(0, 1), status: !!unmanaged };
  }

  async sync(options: ChangeOptions & { subscription: SubscriptionDescription }): Promise<void> {
    await this.enqueueChange(() => withChangeLock(() => this.send(options)));
  }

  /** Runs a change of the accounts after all earlier changes have settled. */
  enqueueChange<Result>(change: () => Promise<Result>): Promise<Result> {
    const turn = this.lastChange.then(change).catch(async (failure) => {
      await Promise.all([...this.subscriptions.values()].map((account) => account.discardChanges()));
      throw failure;
    });
    this.lastChange = turn.catch(() => {});
    return turn;
  }

  /** Reads all accounts before one is changed, including new sign-ins, because the change replaces the whole list. */
  async refresh(token: string | undefined, changed: SubscriptionImpl): Promise<void> {
    const signedIn = await this.addNewAccounts().catch(() => undefined);
    await waitForAll(
      [...this.subscriptions.values()].map((account) =>
        account.refresh(token, account === changed, signedIn?.includes(account) ?? true),
      ),
    );
  }

  /** Replaces the accounts' records on the server. Must run within `enqueueChange` and `withChangeLock`. */
  async send(options: ChangeOptions): Promise<SettingsBundle | undefined> {
    const [bundle] = await this.projectMethods.syncAll(options, this);
    this.commitChanges();
    return bundle;
  }

  /** Makes the unsent changes of all accounts part of their known state. */
  commitChanges(): void {
    // Ends an interrupted migration, because completing it would undo the changes.
    storeReplacedToken(undefined, MIGRATED_TOKEN);
    for (const account of this.subscriptions.values()) account.commitChanges();
  }

  /** Stops handling push actions from the worker. */
  stopListening(): void {
    findWorkerContainer()?.removeEventListener('message', this.receive);
  }

  /** Stops listening, and switches off the pushes of all accounts with a single request. */
  async unsubscribeAll(): Promise<void> {
    this.stopListening();
    const subscriptions = [...this.subscriptions.values()];
    const last = subscriptions.length - 1;
    await Promise.all(
      subscriptions.map((account, index) =>
        account.set({ active: false }, { offline: index < last, everyone: true }),
      ),
    );
  }

  /** Runs the migrations in the options, which move the accounts from one push transport to the other. */
  migrate(): Promise<void> {
    return runMigrations(
      this.options,
      () => new PushManagerImpl(this.email, this.options, this.projectMethods),
      this.projectMethods,
    );
  }

  off(action: string, handler: PushActionHandler): void {
    this.pushActions.off(action, handler);
  }

  on(action: string, handler: PushActionHandler): void {
    this.pushActions.on(action, handler);
  }

  one(action: string, handler: PushActionHandler): void {
    this.pushActions.one(action, handler);
  }

  countActive(): number {
    return [...this.subscriptions.values()].filter(({ data }) => data.active).length;
  }

  /** Returns the subscriptions of all signed-in accounts. */
  private async addNewAccounts(overrides?: Partial<PushHandlerConfig>): Promise<SubscriptionImpl[]> {
    const signedIn = (await loadAccountEmails()).map((email) => this.forEmail(email, overrides));
    // Forget signed-out accounts, so that a later change doesn't switch their pushes on again.
    keepLastFilters(signedIn.map(({ options }) => options.email));
    return signedIn;
  }

  private readonly receive = ({ data }: MessageEvent): void => {
    try {
      const { type } = parseMessage(data);
      if (type === 'push-action-request') this.respondToRequest(data);
      if (type === 'push-action') {
        const { action, pushContext } = readPushAction(data);
        this.pushActions.emit(action, pushContext);
      }
    } catch {
      // Ignore messages that aren't the library's.
    }
  };

  /** Tells the worker whether this page can carry out a push action. */
  private respondToRequest(data: unknown): void {
    const { email, action, responseToken } = readPushActionRequest(data);
    postToWorker({
      protocol: protocolTag,
      type: 'push-action-response',
      email: this.email,
      responseToken,
      support: email === this.email && this.pushActions.hasHandler(action),
    }).catch(() => {});
  }

  private async manageToken(interval: number): Promise<void> {
    const mutex = new IndexedDBMutex();
    try {
      await getReadyRegistration();
      await mutex.protect(() => this.renewToken(interval));
      sendMetric('push_managed_token');
    } catch (failure) {
      sendMetric('push_pusherror_managed_token');
      logger().error('PushManagerImpl.manageToken', describeError(failure), SILENT);
    }
  }

  /** Renews the push token if `interval`, in seconds, has passed since the stored time. */
  private async renewToken(interval: number): Promise<void> {
    const updatedAt = readTokenUpdateTime();
    if (!updatedAt) {
      storeTokenUpdateTime(nowInSeconds());
      return;
    }
    if (nowInSeconds() < updatedAt + interval) return;
    try {
      await this.updateAll();
      if (this.countActive() === 0) {
        storeTokenUpdateTime(0);
        return;
      }
      await this.forCurrentEmail().updateToken();
      storeTokenUpdateTime(nowInSeconds());
      sendMetric('push_updated_ls_value');
    } catch (failure) {
      sendMetric('push_pusherror_manage_token_callback');
      logger().error('PushManagerImpl._manageTokenCallback', describeError(failure), SILENT);
      throw failure;
    }
  }
}
