import type { PushMigrationConfig } from '../options';
import type { AccountStorage } from '../storage/AccountStorage';

/** The steps of a move between two push transports, in their order. */
export interface Migration {
  readonly config: PushMigrationConfig;
  /** Whether accounts are to be moved, and whether flags and tags are to be stored afterwards. */
  check(): Promise<{ run: boolean; store: boolean }>;
  prepareAPIState(): Promise<void>;
  upgradeSubscription(email: string): Promise<void>;
  finalize(): Promise<void>;
  /** The storage whose accounts take part beside those of the page. */
  getOldStorage(): AccountStorage;
}
