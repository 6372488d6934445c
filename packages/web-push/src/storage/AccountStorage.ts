/** An account's configuration, shared between page and worker. */
export type AccountConfig = object;

/** Stores the accounts that use pushes, and the migration tags. */
export interface AccountStorage {
  loadDefaultConfig(): Promise<AccountConfig | undefined>;
  loadConfig(email: string): Promise<AccountConfig | undefined>;
  saveConfig(email: string, config: AccountConfig): Promise<void>;
  loadAllEmails(): Promise<string[]>;
  /** Deletes the database. */
  drop(): Promise<void>;
  removeUnusedEmails(emailsToKeep: readonly string[]): Promise<void>;
  hasCustomTag(tag: string): boolean;
  setCustomTag(tag: string): void;
  clearCustomTag(tag: string): void;
}
