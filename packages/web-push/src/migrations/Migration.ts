import type { PushMigrationConfig } from '../options';
import type { AccountStorage } from '../storage/AccountStorage';

/** A migration between two push transports. Its steps, from `check` to `finalize`, run in this order. */
export interface Migration {
  readonly config: PushMigrationConfig;
  /** Returns whether to migrate accounts, and whether to store flags and tags afterwards. */
  check(): Promise<{ run: boolean; store: boolean }>;
  prepareAPIState(): Promise<void>;
  upgradeSubscription(email: string): Promise<void>;
  /** `upgrade` moves an account for which `upgradeSubscription` has failed before. */
  finalize(upgrade: (email: string) => Promise<void>): Promise<void>;
  /** Returns the storage whose accounts are migrated in addition to those of the page. */
  getOldStorage(): AccountStorage;
}
