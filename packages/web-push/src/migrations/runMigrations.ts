/*
 * Runs the configured push migrations one after the other and reports their outcome.
 * `runMigrations` builds a `Migration` from each supported config, collects the accounts and
 * passes both to `runMigration`, which lets `check` decide, moves the accounts through
 * `upgradeAll`, then sends flags and changes tags. An account that fails is reported and skipped,
 * while a rejected step ends its migration. Tags come last, so a failed step or flag request
 * leaves them as they were.
 */
import { loadAccountEmails } from '../loadAccountEmails';
import { describeError } from '../logging/errors';
import { logger, SILENT } from '../logging/logger';
import { sendMetric } from '../logging/metrics';
import { createConfigMessage } from '../messaging/messages';
import { postWorkerMessage } from '../messaging/postWorkerMessage';
import {
  enabledPushHandler,
  type PushMigrationConfig,
  PushMigrationType,
  type SWBoxOptions,
} from '../options';
import type { PushManagerImpl } from '../PushManagerImpl';
import type { ProjectMethods } from '../projectMethods';
import { PushRpcClient } from '../rpc/PushRpcClient';
import { clearCustomTag, setCustomTag } from '../storage/customTags';
import { withMigrationLock } from '../storage/pageLocks';
import { FirebaseToGCMResetMigration } from './FirebaseToGCMResetMigration';
import { GCMToFirebaseMigration } from './GCMToFirebaseMigration';
import type { Migration } from './Migration';

const tagKeyOf = ({ tag }: PushMigrationConfig): string => tag?.add || 'notag';

/** Counts a failure and logs it; with an e-mail it is reported for that account. */
const reportFailure = (
  methodName: string,
  config: PushMigrationConfig,
  failure: unknown,
  email?: string,
): void => {
  sendMetric('push_migrateerror', { i: { [tagKeyOf(config)]: 1 } });
  // Spread into the call below, so that without an e-mail no extra argument is logged at all.
  const account = email === undefined ? [] : [{ email }];
  logger().error(`PushManagerImpl.${methodName}`, config.type, describeError(failure), SILENT, ...account);
};

const toForm = (fields: Record<string, string>): FormData => {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.set(name, value);
  return form;
};

/** Adds and removes the accounts' helper flags on the project's server. */
const sendFlags = async (
  { rpc }: SWBoxOptions,
  { flags }: PushMigrationConfig,
  emails: readonly string[],
): Promise<void> => {
  if (!rpc?.enabled || !flags) return;
  const { add, remove = [] } = flags;
  // Requests go out one at a time, and the first rejection ends the loop: later accounts get no
  // flags and the caller stores no tag.
  for (const email of emails) {
    const client = new PushRpcClient(rpc.config.urls, email);
    // Tests the type rather than truthiness, since 0 is a usable index.
    if (typeof add === 'number') {
      const body = toForm({ index: String(add), update: JSON.stringify({ state: true }) });
      await client.fetch('/api/v1/helpers/update', { method: 'POST', body });
    }
    if (remove.length > 0) {
      const body = toForm({ indexes: JSON.stringify(remove) });
      await client.fetch('/api/v1/helpers/remove', { method: 'POST', body });
    }
  }
};

/** Moves the accounts one after the other, and returns those that were moved. */
const upgradeAll = async (
  options: SWBoxOptions,
  migration: Migration,
  emails: string[],
): Promise<string[]> => {
  const upgraded: string[] = [];
  // Shared by the loop and `finalize`, so an account that succeeds only at the second attempt also
  // gets its config message and, through `upgraded`, its flags. The message carries all accounts,
  // not just the moved ones.
  const upgrade = async (email: string): Promise<void> => {
    await migration.upgradeSubscription(email);
    upgraded.push(email);
    postWorkerMessage(createConfigMessage(options, email, emails));
  };
  // Outside the `try`: if the preparation fails, no account is touched and `runMigration` reports
  // the failure once.
  await migration.prepareAPIState();
  for (const email of emails) {
    try {
      await upgrade(email);
    } catch (failure) {
      reportFailure('_migrateLegacyEmails', migration.config, failure, email);
    }
  }
  // Runs even if every account failed, and has to come before the return because it can still add
  // to `upgraded`.
  await migration.finalize(upgrade);
  return upgraded;
};

/** Never rejects. */
const runMigration = async (options: SWBoxOptions, migration: Migration, emails: string[]): Promise<void> => {
  const { config } = migration;
  try {
    const { run, store } = await migration.check();
    // `run` and `store` are independent. With only `store`, the list is empty, so no flags are
    // sent and just the tags change.
    const upgraded = run ? await upgradeAll(options, migration, emails) : [];
    if (store) {
      await sendFlags(options, config, upgraded);
      if (config.tag?.add) setCustomTag(config.tag.add);
      if (config.tag?.remove) clearCustomTag(config.tag.remove);
    }
    // Counts the accounts handled, including failed ones: two accounts of which one fails still
    // give 2.
    if (run || store) sendMetric('push_migrateend', { i: { [`${tagKeyOf(config)}_all`]: emails.length } });
  } catch (failure) {
    reportFailure('_migrateLegacyEmails', config, failure);
  }
};

/** Runs the migrations of the options one after the other. If one fails, the next ones still run. */
export const runMigrations = async (
  options: SWBoxOptions,
  createManager: () => PushManagerImpl,
  projectMethods: ProjectMethods,
): Promise<void> => {
  const configs = enabledPushHandler(options)?.migrations ?? [];
  if (configs.length === 0) {
    logger().log('PushManagerImpl.migrate', 'migrations not needed');
    return;
  }
  // Counts the migration before looking at its type, so an unsupported one is counted too. It then
  // yields undefined, as does a constructor that throws, and is filtered out below.
  const create = (config: PushMigrationConfig): Migration | undefined => {
    logger().log('PushManagerImpl._getMigrations', 'migration', config.type, config.tag);
    sendMetric('push_migrate', { i: { [tagKeyOf(config)]: 1 } });
    try {
      switch (config.type) {
        case PushMigrationType.GCMToFirebase:
          return new GCMToFirebaseMigration(config, options, createManager, projectMethods);
        case PushMigrationType.FirebaseToGCMReset:
          return new FirebaseToGCMResetMigration(config, options, createManager);
        default:
          // A type that only a later version supports.
          return undefined;
      }
    } catch (failure) {
      reportFailure('_getMigrations', config, failure);
      return undefined;
    }
  };
  for (const migration of configs.map(create).filter((created) => created !== undefined)) {
    // Loaded anew for each migration, as the one before may have changed the stored accounts. The
    // set below drops an account found in both places and keeps its first position.
    const emails = [...(await loadAccountEmails()), ...(await migration.getOldStorage().loadAllEmails())];
    // Wrapped in a function so that `check` runs only once the lock is held, and sees what another
    // page's migration has just completed.
    const run = () => runMigration(options, migration, [...new Set(emails)]);
    // A reset needs no lock, and may ask for the permission: the user may leave the prompt open and use another page.
    await (migration instanceof GCMToFirebaseMigration ? withMigrationLock(run) : run());
  }
};
