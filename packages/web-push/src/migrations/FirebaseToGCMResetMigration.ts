/*
 * Resets push subscriptions in steps that build on each other. `prepareAPIState` loads the old
 * accounts' states, and `upgradeSubscription` switches off one account at a time. `finalize` deals
 * with those still active, empties both storages and only then sets up the configured accounts.
 * The old states stay in `oldManager` and the new ones in `newManager`.
 */
import { describeSubscription } from '../api/describeSubscription';
import { GCMPushAPI } from '../api/GCMPushAPI';
import { enabledPushHandler, PushAPIMode, type PushMigrationConfig, type SWBoxOptions } from '../options';
import type { PushManagerImpl } from '../PushManagerImpl';
import { LegacyStorage } from '../storage/LegacyStorage';
import { ModernStorage } from '../storage/ModernStorage';
import type { Migration } from './Migration';

/** Switches off all Firebase subscriptions, then subscribes a given list of accounts to plain browser pushes. */
export class FirebaseToGCMResetMigration implements Migration {
  private readonly modernStorage = new ModernStorage();
  private readonly legacyStorage = new LegacyStorage();
  private readonly newManager: PushManagerImpl;
  private readonly oldManager: PushManagerImpl;

  constructor(
    readonly config: PushMigrationConfig,
    private readonly options: SWBoxOptions,
    createManager: () => PushManagerImpl,
  ) {
    this.newManager = createManager();
    this.oldManager = createManager();
  }

  async check(): Promise<{ run: boolean; store: boolean }> {
    // Runs whatever the current subscription is, as a reset doesn't depend on it.
    return { run: true, store: true };
  }

  prepareAPIState(): Promise<void> {
    return this.oldManager.updateAll(undefined, this.config.fromConfig);
  }

  upgradeSubscription(email: string): Promise<void> {
    return this.oldManager.forEmail(email, this.config.fromConfig).set({ active: false });
  }

  async finalize(): Promise<void> {
    // Retry accounts that couldn't be switched off: the plain subscription has to replace the old one.
    if (this.oldManager.countActive() > 0) await this.oldManager.unsubscribeAll();
    // Both storages must be dropped before the loop below saves the new accounts, or their
    // configurations would be deleted too.
    await this.legacyStorage.drop();
    await this.modernStorage.drop();
    // Only the creation matters here, so the result is closed at once.
    (await this.legacyStorage.forceCreate()).close();

    // Without a list, no account is subscribed again, and the reset ends with everything switched
    // off.
    const emails = (this.config.overrideWithEmails ?? []).filter((email) => typeof email === 'string');
    for (const email of emails) {
      // `offline` keeps the server out of each change. The `sync` below sends the accounts
      // together, with one subscription for all.
      await this.newManager.forEmail(email).set({ active: true }, { offline: true });
      await this.legacyStorage.saveConfig(email, this.options);
    }
    const api = enabledPushHandler(this.options)?.config.api;
    // The browser is asked to subscribe only if there is an account to serve and the current
    // options use the plain transport.
    if (emails.length > 0 && api?.mode === PushAPIMode.GCM) {
      const subscription = await describeSubscription(new GCMPushAPI().subscribe(api));
      await this.newManager.sync({ subscription });
    }
  }

  getOldStorage(): ModernStorage {
    return this.modernStorage;
  }
}
