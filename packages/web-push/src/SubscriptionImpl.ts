import { createPushAPI } from './api/createPushAPI';
import { describeSubscription, type SubscriptionDescription } from './api/describeSubscription';
import { askForPermission, getNotificationPermission, isNotSubscribed, type PushAPI } from './api/PushAPI';
import { clientTimeZone } from './clientTimeZone';
import { describeError, serializeError } from './logging/errors';
import { logger, SILENT } from './logging/logger';
import { sendMetric } from './logging/metrics';
import type { PushHandlerConfig } from './options';
import type { PushManagerImpl } from './PushManagerImpl';
import type { ChangeOptions, PushFilter, RemoteSettings } from './RemoteSettings';
import { isRecord, valueAt } from './records';
import { readLastFilter, storeLastFilter } from './storage/lastFilters';
import { withChangeLock } from './storage/pageLocks';
import { readReplacedToken, storeReplacedToken } from './storage/replacedToken';
import { nowInSeconds, storeTokenUpdateTime } from './storage/tokenUpdateTime';
import { withDeadline } from './withDeadline';

export interface SubscriptionData {
  email: string;
  /** Whether the account gets pushes. */
  active: boolean;
  filter: PushFilter;
}

export type SubscriptionChanges = Partial<Omit<SubscriptionData, 'filter'>> & {
  filter?: Partial<PushFilter>;
};

/** Without `subscription`, `fetch` reads the state for the browser's own subscription. */
export interface FetchOptions {
  subscription?: SubscriptionDescription;
}

export type SubscriptionOptions = PushHandlerConfig & { email: string };

/** Timeout in ms for requests whose result a change can do without. */
const SHORT_TIMEOUT = 10_000;

const applyChanges = (state: SubscriptionData, changes: SubscriptionChanges): SubscriptionData => ({
  ...state,
  ...changes,
  filter: { ...state.filter, ...changes.filter },
});

/** Manages the pushes of one account. */
export class SubscriptionImpl {
  /** The last known state on the server. */
  private serverState: SubscriptionData;
  /** Changes that the next request sends to the server. */
  private unsentChanges: SubscriptionChanges[] = [];
  /** Changes that wait for earlier changes to settle. */
  private queuedChanges: SubscriptionChanges[] = [];
  private readonly pushAPI: PushAPI;

  constructor(
    readonly options: SubscriptionOptions,
    private readonly manager: PushManagerImpl,
  ) {
    this.serverState = { email: options.email, active: false, filter: { folders: [], time: '' } };
    this.pushAPI = createPushAPI(options.api.mode);
  }

  /** The known state with all pending changes applied. */
  get data(): Readonly<SubscriptionData> {
    return this.queuedChanges.reduce(applyChanges, this.next);
  }

  /** The state that the next request sends to the server. */
  private get next(): SubscriptionData {
    return this.unsentChanges.reduce(applyChanges, this.serverState);
  }

  /** Reads the account's state from the server. */
  async fetch({ subscription }: FetchOptions = {}): Promise<void> {
    const { serverState } = this;
    let token = subscription?.token;
    try {
      token ??= await this.findKnownToken();
    } catch (failure) {
      if (typeof valueAt(failure, 'message') !== 'string') return;
      sendMetric('push_error_subscriptionfetch');
      const { email } = this.options;
      logger().error('SubscriptionImpl.fetch', 'error', describeError(failure), SILENT, { email });
      return;
    }
    if (token) this.manager.setHasToken(true);
    const state = await this.fetchState(token);
    // If a change has read or sent a state in the meantime, that state is newer than the response.
    if (state && this.serverState === serverState) this.setServerState(state);
  }

  /**
   * Reads the account's state before a change, because the change replaces the records of all accounts, which other
   * pages may have modified. If an account that isn't being changed can't be read, its last known state is used. If
   * there is none, the change fails, unless the account has signed out or the server has no settings for it.
   */
  async refresh(token: string | undefined, isChanged: boolean, isSignedIn: boolean): Promise<void> {
    const statePromise = this.fetchState(token);
    const state = await (isChanged
      ? statePromise
      : withDeadline(statePromise, SHORT_TIMEOUT).catch(() => undefined));
    if (state) return this.setServerState(state);
    const filter = readLastFilter(this.options.email);
    const isUnknown = state === undefined && filter === undefined;
    if (isUnknown && isSignedIn && !isChanged) throw new Error('Another account cannot be read');
    this.serverState = { ...this.serverState, active: !!filter, filter: filter ?? this.serverState.filter };
  }

  /** Makes the unsent changes part of the known state. */
  commitChanges(): void {
    // A new object even without changes, so that a running `fetch` discards its response, which is older.
    this.setServerState({ ...this.next });
    this.unsentChanges = [];
  }

  /** Drops the unsent changes after a failure. Reads the server's state first, in case only the response was lost. */
  async discardChanges(): Promise<void> {
    if (this.unsentChanges.length === 0) return;
    await withDeadline(this.fetch(), SHORT_TIMEOUT).catch(() => {});
    this.unsentChanges = [];
  }

  /** Returns the account's record for the server, with the token and keys of `subscription`. */
  getRemoteSettings({ subscription }: Pick<ChangeOptions, 'subscription'>): RemoteSettings {
    const { platform = 'webpush', applicationName, locale, clientName } = this.options;
    const { email, active, filter } = this.next;
    return {
      token: subscription?.token,
      platform,
      status: active ? 0 : -1,
      account: email,
      application: applicationName,
      settings: {
        webpush_keys: subscription?.keys,
        capabilities: {
          can_mail: {
            Filter: { Folder: { filterList: filter.folders, enabled: true } },
            PushDeliveryTimeRange: filter.time,
          },
          chrome_mode: 1,
        },
        badge: { status: false },
        ClientTimeZone: clientTimeZone(),
        device_id: subscription?.token,
        client: { lang: locale, name: clientName, type: 'Smartphone' },
      },
    };
  }

  /** Switches the account's pushes on or off, or changes their filter. */
  set(changes: SubscriptionChanges, options: ChangeOptions = {}): Promise<void> {
    const permission = getNotificationPermission();
    this.queuedChanges.push(changes);
    return this.manager.enqueueChange(async () => {
      this.queuedChanges.shift();
      this.unsentChanges.push(changes);
      // Ask before taking the lock: the user may leave the prompt open and continue on another page.
      if (changes.active && !options.subscription) await askForPermission();
      await withChangeLock(() => this.executeChange(options, permission));
    });
  }

  /** Renews the browser's push token, and sends it to the server. */
  updateToken(): Promise<true> {
    return this.manager.enqueueChange(() =>
      withChangeLock(async (): Promise<true> => {
        try {
          const token = await this.findKnownToken();
          await this.manager.refresh(token, this);
          storeReplacedToken(token);
          await this.pushAPI.unsubscribe(this.options.api);
          await this.send({ subscription: await this.subscribe() });
          return true;
        } catch (failure) {
          sendMetric('push_pusherror_update_token');
          throw failure;
        }
      }),
    );
  }

  /** Sets the known state. Also stores its filter, in case the account can't be read later. */
  private setServerState(state: SubscriptionData): void {
    this.serverState = state;
    storeLastFilter(this.options.email, state.active ? state.filter : null);
  }

  private async executeChange(options: ChangeOptions, permission: string): Promise<void> {
    if (options.offline) {
      if (this.next.active && !options.unmanaged && !options.subscription) await this.subscribe();
      return;
    }
    const { manager } = this;
    if (!options.everyone) {
      await manager.refresh(options.subscription?.token ?? (await this.findKnownToken()), this);
    }
    const { active, email } = this.next;
    const isWanted = manager.getRemoteSettings({}).status;
    const subscription =
      options.subscription ?? (isWanted ? await this.subscribe() : await this.findSubscription());
    if (!subscription) {
      // Without a subscription no push can arrive, whatever the server has stored.
      storeReplacedToken();
      manager.commitChanges();
      return;
    }
    await this.send({ ...options, subscription });
    if (active) storeTokenUpdateTime(nowInSeconds());
    sendMetric('push_toggle', { dwh: { active, prev_permission_status: permission }, email });
  }

  /** Replaces the accounts' records on the server. Unsubscribes the browser if no account wants pushes any more. */
  private async send(options: ChangeOptions & { subscription: SubscriptionDescription }): Promise<void> {
    const bundle = await this.manager.send(options);
    storeReplacedToken();
    if (bundle?.status === false) await this.pushAPI.unsubscribe(this.options.api);
  }

  /** Resolves with null if the response is empty, and with undefined if it has an unexpected format. */
  private async fetchState(token: string | undefined): Promise<SubscriptionData | null | undefined> {
    const { serverState } = this;
    if (!token) return { ...serverState, active: false };
    const { email, applicationName, platform = 'webpush' } = this.options;
    const { getSubscriptionSettings } = this.manager.projectMethods;
    try {
      const response = await getSubscriptionSettings(applicationName, email, token, platform);
      logger().log('SubscriptionImpl.fetch', 'fetched with token');
      return readState(response, serverState.email);
    } catch (failure) {
      if (valueAt(failure, 'body', 'subscription_id', 'error') === 'not_exists') {
        return { ...serverState, active: false };
      }
      logger().error('SubscriptionImpl.fetch failed', { reason: serializeError(failure) });
      throw failure;
    }
  }

  /** Returns the browser's subscription. Creates one if there is none. */
  private subscribe(): Promise<SubscriptionDescription> {
    return describeSubscription(this.pushAPI.subscribe({ ...this.options.api, force: true }));
  }

  private async findSubscription(): Promise<SubscriptionDescription | undefined> {
    try {
      return await describeSubscription(this.pushAPI.subscribe({ ...this.options.api, force: false }));
    } catch (failure) {
      if (isNotSubscribed(failure)) return undefined;
      throw failure;
    }
  }

  /** Returns the token under which the server stores the accounts, or undefined without a subscription. */
  private async findKnownToken(): Promise<string | undefined> {
    // Without the permission, ignore the token of an interrupted renewal: completing it would prompt the user.
    const replaced = getNotificationPermission() === 'granted' ? readReplacedToken() : undefined;
    return replaced ?? (await this.findSubscription())?.token;
  }
}

const readState = (response: unknown, email: string): SubscriptionData | null | undefined => {
  const body = valueAt(response, 'body');
  // Some servers respond with null or {} if they have no settings for the account.
  if (body !== undefined && Object.keys(Object(body)).length === 0) return null;
  const capabilities = valueAt(body, 'settings', 'capabilities');
  if (!isRecord(capabilities)) return undefined;
  const account = valueAt(body, 'account');
  return {
    email: typeof account === 'string' ? account : email,
    active: Number(valueAt(body, 'status')) !== -1,
    filter: {
      folders: valueAt(capabilities, 'can_mail', 'Filter', 'Folder', 'filterList') ?? [],
      time: valueAt(capabilities, 'can_mail', 'PushDeliveryTimeRange') ?? '',
    },
  };
};
