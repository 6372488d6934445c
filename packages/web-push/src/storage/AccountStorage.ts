/** An account's configuration, as page and worker leave it for each other. */
export type AccountConfig = object;

/** A store of the accounts that take part in pushes, and of the migration tags. */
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
