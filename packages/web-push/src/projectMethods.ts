import type { ChangeOptions, RemoteSettings, SettingsBundle } from './RemoteSettings';
import { withDeadline } from './withDeadline';

/** The host page's access to the push settings server. */
export interface HostMethods {
  /**
   * Resolves with a response whose `body` is a `RemoteSettings` record. Rejects with one whose `body` is
   * {`subscription_id`: {`error`: "not_exists"}} when the server holds none.
   */
  getSubscriptionSettings(
    application: string | undefined,
    email: string,
    token: string,
    platform: string,
  ): Promise<unknown>;
  /** Replaces what the server holds for each token in the list. */
  setSubscriptionSettings(subscriptions: RemoteSettings[]): Promise<unknown>;
}

interface BundleSource {
  getRemoteSettings(options: ChangeOptions): SettingsBundle;
}

export interface ProjectMethods extends Pick<HostMethods, 'getSubscriptionSettings'> {
  /** Sends the records of all sources at once, and resolves with their bundles. */
  syncAll(
    options: ChangeOptions,
    ...sources: (BundleSource | SettingsBundle | undefined)[]
  ): Promise<SettingsBundle[]>;
}

const isSettingsBundle = (source: BundleSource | SettingsBundle): source is SettingsBundle =>
  'subscriptions' in source && Array.isArray(source.subscriptions);

export const createProjectMethods = (host: HostMethods): ProjectMethods => ({
  getSubscriptionSettings: (...args) => withDeadline(host.getSubscriptionSettings(...args)),
  async syncAll(options, ...sources) {
    const bundles = sources
      .filter((source) => source !== undefined)
      .map((source) => (isSettingsBundle(source) ? source : source.getRemoteSettings(options)));
    const subscriptions = bundles.flatMap((bundle) => bundle.subscriptions);
    if (subscriptions.length === 0) return [];
    await withDeadline(host.setSubscriptionSettings(subscriptions));
    return bundles;
  },
});
