import { describeSubscription, type SubscriptionDescription } from '../api/describeSubscription';
import { FirebaseMessagingAPI, isFirebaseKey } from '../api/FirebaseMessagingAPI';
import { GCMPushAPI } from '../api/GCMPushAPI';
import { getNotificationPermission, isNotSubscribed } from '../api/PushAPI';
import {
  enabledPushHandler,
  type PushAPIConfig,
  PushAPIMode,
  type PushMigrationConfig,
  type SWBoxOptions,
} from '../options';
import type { PushManagerImpl } from '../PushManagerImpl';
import type { ProjectMethods } from '../projectMethods';
import { LegacyStorage } from '../storage/LegacyStorage';
import { hasServiceWorkerTag } from '../storage/ModernStorage';
import { withChangeLock } from '../storage/pageLocks';
import { MIGRATED_TOKEN, readReplacedToken, storeReplacedToken } from '../storage/replacedToken';
import type { Migration } from './Migration';

/** Moves the accounts from the plain browser subscription to a Firebase token. */
export class GCMToFirebaseMigration implements Migration {
  private readonly storage = new LegacyStorage();
  private readonly oldAPI = new GCMPushAPI();
  private readonly newAPI = new FirebaseMessagingAPI();
  private readonly oldManager: PushManagerImpl;
  private readonly newManager: PushManagerImpl;
  private oldSubscription: SubscriptionDescription | undefined;
  private newSubscription: SubscriptionDescription | undefined;
  /** Whether this continues an interrupted migration. */
  private isResumed = false;

  constructor(
    readonly config: PushMigrationConfig,
    private readonly options: SWBoxOptions,
    createManager: () => PushManagerImpl,
    private readonly projectMethods: ProjectMethods,
  ) {
    this.oldManager = createManager();
    this.newManager = createManager();
  }

  async check(): Promise<{ run: boolean; store: boolean }> {
    const tag = this.config.tag?.add;
    const isApplied = !!tag && hasServiceWorkerTag(tag);
    return { run: await this.findOldSubscription(isApplied), store: !isApplied };
  }

  async prepareAPIState(): Promise<void> {
    const { api } = this.config.fromConfig;
    if (api.mode !== PushAPIMode.GCM) throw new Error(`Mode GCM expected but got ${api.mode}`);
    if (!this.oldSubscription) return;
    // Unsubscribe only after reading the states. If reading fails, the next attempt still needs the subscription.
    await this.oldManager.updateAll({ subscription: this.oldSubscription }, this.config.fromConfig);
    // An interrupted migration has ended the old subscription, and the browser may already have the new one.
    if (this.isResumed) return;
    storeReplacedToken(this.oldSubscription.token, MIGRATED_TOKEN);
    await this.oldAPI.unsubscribe(api);
  }

  /** Sends nothing to the push settings server yet: `finalize` sends all accounts at once. */
  async upgradeSubscription(email: string): Promise<void> {
    const oldAccount = this.oldManager.forEmail(email, this.config.fromConfig);
    const newAccount = this.newManager.forEmail(email);
    const { firebaseConfig } = this;
    const { active, filter } = oldAccount.data;
    if (firebaseConfig && active) {
      this.newSubscription ??= await describeSubscription(
        this.newAPI.subscribe({ ...firebaseConfig, force: true }),
      );
      const subscription = this.newSubscription;
      await newAccount.set({ active, filter }, { offline: true, unmanaged: true, subscription });
    }
    await oldAccount.set(
      { active: false },
      { offline: true, unmanaged: true, subscription: this.oldSubscription },
    );
  }

  async finalize(upgrade: (email: string) => Promise<void>): Promise<void> {
    // Firebase may have failed for the first accounts only.
    if (this.newSubscription) for (const email of this.getRemainingEmails()) await upgrade(email);
    // Firebase has failed. The accounts stay under the stored token, so that the next page can try again.
    if (this.oldManager.countActive() > 0) throw new Error('No account was moved');
    const bundleOf = (manager: PushManagerImpl, subscription: SubscriptionDescription | undefined) =>
      subscription && manager.getRemoteSettings({ unmanaged: true, subscription });
    await withChangeLock(async () => {
      // The user has changed the accounts in the meantime, which has removed the stored token.
      if (this.isResumed && !readReplacedToken(MIGRATED_TOKEN)) throw new Error('The accounts have changed');
      await this.projectMethods.syncAll(
        {},
        bundleOf(this.oldManager, this.oldSubscription),
        bundleOf(this.newManager, this.newSubscription),
      );
      storeReplacedToken(undefined, MIGRATED_TOKEN);
    });
  }

  getOldStorage(): LegacyStorage {
    return this.storage;
  }

  private getRemainingEmails(): string[] {
    const emails: string[] = [];
    this.oldManager.forEachSubscription(({ data, options }) => {
      if (data.active) emails.push(options.email);
    });
    return emails;
  }

  private get firebaseConfig(): PushAPIConfig | undefined {
    const api = enabledPushHandler(this.options)?.config.api;
    return api?.mode === PushAPIMode.Firebase ? api : undefined;
  }

  /** Finds the old subscription, whose key isn't that of the new transport. Returns whether to migrate accounts. */
  private async findOldSubscription(isApplied: boolean): Promise<boolean> {
    const { firebaseConfig } = this;
    const { api } = this.config.fromConfig;
    const permission = getNotificationPermission();
    if (api.mode !== PushAPIMode.GCM || permission === 'denied') return false;
    // An interrupted migration has ended its subscription, but the server still stores the accounts under its token.
    const token = firebaseConfig && permission === 'granted' && readReplacedToken(MIGRATED_TOKEN);
    if (token) {
      this.isResumed = true;
      this.oldSubscription = { token, endpoint: token, keys: {}, applicationServerKey: '' };
      return true;
    }
    try {
      const found = await describeSubscription(this.oldAPI.subscribe({ ...api, force: false }));
      const isNew = firebaseConfig
        ? isFirebaseKey(found.applicationServerKey, firebaseConfig)
        : found.applicationServerKey === '';
      if (isNew) return !isApplied;
      this.oldSubscription = found;
      return true;
    } catch (failure) {
      if (isNotSubscribed(failure)) return false;
      throw failure;
    }
  }
}
