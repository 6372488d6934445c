import { createPushAPI } from './api/createPushAPI';
import { describeSubscription, type SubscriptionDescription } from './api/describeSubscription';
import { getNotificationPermission, isNotSubscribed, type PushAPI } from './api/PushAPI';
import { clientTimeZone } from './clientTimeZone';
import { describeError, serializeError } from './logging/errors';
import { logger, SILENT } from './logging/logger';
import { sendMetric } from './logging/metrics';
import type { PushHandlerConfig } from './options';
import type { PushManagerImpl } from './PushManagerImpl';
import type { ChangeOptions, PushFilter, RemoteSettings } from './RemoteSettings';
import { isRecord, valueAt } from './records';
import { readReplacedToken, storeReplacedToken } from './storage/replacedToken';
import { nowInSeconds, storeTokenUpdateTime } from './storage/tokenUpdateTime';

export interface SubscriptionData {
  email: string;
  /** Whether the account gets pushes. */
  active: boolean;
  filter: PushFilter;
}

export type SubscriptionChanges = Partial<Omit<SubscriptionData, 'filter'>> & {
  filter?: Partial<PushFilter>;
};

/** What a fetch reads: the state for this subscription, else for the browser's own. */
export interface FetchOptions {
  subscription?: SubscriptionDescription;
}

export type SubscriptionOptions = PushHandlerConfig & { email: string };

/** The pushes of one account. */
export class SubscriptionImpl {
  private state: SubscriptionData;
  private readonly pushAPI: PushAPI;

  constructor(
    private readonly options: SubscriptionOptions,
    private readonly manager: PushManagerImpl,
  ) {
    this.state = { email: options.email, active: false, filter: { folders: [], time: '' } };
    this.pushAPI = createPushAPI(options.api.mode);
  }

  get data(): Readonly<SubscriptionData> {
    return this.state;
  }

  /** Reads the account's state from the server. Without a browser subscription nothing changes. */
  async fetch({ subscription }: FetchOptions = {}): Promise<void> {
    const token = subscription?.token ?? (await this.findKnownToken());
    if (!token) return;
    this.manager.setHasToken(true);
    const before = this.state;
    const apply = (state: SubscriptionData): void => {
      // A switch that was made meanwhile is newer than the answer.
      if (this.state === before) this.state = state;
    };
    const { applicationName, platform = 'webpush' } = this.options;
    try {
      const answer = await this.manager.projectMethods.getSubscriptionSettings(
        applicationName,
        this.options.email,
        token,
        platform,
      );
      apply(readState(answer, before));
    } catch (failure) {
      if (valueAt(failure, 'body', 'subscription_id', 'error') !== 'not_exists') {
        logger().error('SubscriptionImpl.fetch failed', { reason: serializeError(failure) });
        throw failure;
      }
      apply({ ...before, active: false });
      return;
    }
    logger().log('SubscriptionImpl.fetch', 'fetched with token');
  }

  /** The account's record for the server, as the token's current settings. */
  getRemoteSettings({ subscription }: Pick<ChangeOptions, 'subscription'>): RemoteSettings {
    const { platform = 'webpush', applicationName, locale, clientName } = this.options;
    const { email, active, filter } = this.state;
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

  /** Switches the account's pushes on or off, or changes which ones come. */
  async set(changes: SubscriptionChanges, options: ChangeOptions = {}): Promise<void> {
    const before = this.state;
    const changed = { ...before, ...changes, filter: { ...before.filter, ...changes.filter } };
    this.state = changed;
    try {
      await this.carryOut(changed, options);
    } catch (failure) {
      // Pushes that could not be switched on are not on. A switch to off stays: the next change tells the server.
      if (changed.active && this.state === changed) this.state = before;
      throw failure;
    }
  }

  /** Gets the browser a new token and tells the server. */
  async updateToken(): Promise<true> {
    const { api } = this.options;
    try {
      storeReplacedToken(await this.findKnownToken());
      await this.pushAPI.unsubscribe(api);
      const subscription = await this.subscribe(true);
      await this.manager.projectMethods.syncAll({ subscription }, this.manager);
      storeReplacedToken();
      return true;
    } catch (failure) {
      sendMetric('push_pusherror_update_token');
      throw failure;
    }
  }

  private subscribe(force: boolean): Promise<SubscriptionDescription> {
    return describeSubscription(this.pushAPI.subscribe({ ...this.options.api, force }));
  }

  /** The token under which the server knows the accounts. */
  private async findKnownToken(): Promise<string | undefined> {
    // Without the permission a renewal that broke off cannot be made good: it would have to ask for it.
    const replaced = getNotificationPermission() === 'granted' ? readReplacedToken() : undefined;
    if (replaced) return replaced;
    try {
      return (await this.subscribe(false)).token;
    } catch (failure) {
      if (typeof valueAt(failure, 'message') === 'string' && !isNotSubscribed(failure)) {
        sendMetric('push_error_subscriptionfetch');
        const { email } = this.options;
        logger().error('SubscriptionImpl.fetch', 'error', describeError(failure), SILENT, { email });
      }
      return undefined;
    }
  }

  private async carryOut({ active, email }: SubscriptionData, options: ChangeOptions): Promise<void> {
    const permission = getNotificationPermission();
    if (options.offline) {
      if (active && !options.unmanaged && !options.subscription) await this.subscribe(true);
      return;
    }
    const subscription =
      options.subscription ?? (await this.subscribeForChange(active || permission === 'granted'));
    if (!subscription) {
      storeReplacedToken();
      return;
    }
    const { manager } = this;
    const [bundle] = await manager.projectMethods.syncAll({ ...options, subscription }, manager);
    storeReplacedToken();
    if (bundle?.status === false && !options.unmanaged) {
      // Somebody may have switched pushes on again while the server answered.
      if (manager.countActive() === 0) await this.pushAPI.unsubscribe(this.options.api);
    } else if (active) {
      storeTokenUpdateTime(nowInSeconds());
    }
    sendMetric('push_toggle', { dwh: { active, prev_permission_status: permission }, email });
  }

  /**
   * Who switches pushes off is not asked whether they may come: without `force`, no subscription means that
   * there is nothing to switch off.
   */
  private async subscribeForChange(force: boolean): Promise<SubscriptionDescription | undefined> {
    try {
      return await this.subscribe(force);
    } catch (failure) {
      if (!force && isNotSubscribed(failure)) return undefined;
      throw failure;
    }
  }
}

/** The state that the server's record describes; any other answer changes nothing. */
const readState = (answer: unknown, current: SubscriptionData): SubscriptionData => {
  const capabilities = valueAt(answer, 'body', 'settings', 'capabilities');
  if (!isRecord(capabilities)) return current;
  const account = valueAt(answer, 'body', 'account');
  return {
    email: typeof account === 'string' ? account : current.email,
    active: valueAt(answer, 'body', 'status') !== -1,
    filter: {
      folders: valueAt(capabilities, 'can_mail', 'Filter', 'Folder', 'filterList') ?? [],
      time: valueAt(capabilities, 'can_mail', 'PushDeliveryTimeRange') ?? '',
    },
  };
};
