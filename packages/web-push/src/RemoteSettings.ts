import type { SubscriptionDescription } from './api/describeSubscription';

/** Which pushes an account wants. The push settings server defines the format of both fields. */
export interface PushFilter {
  folders: unknown;
  /** Time range of the day in which pushes may arrive. */
  time: unknown;
}

/** An account's record on the push settings server. */
export interface RemoteSettings {
  token: string | undefined;
  platform: string;
  /** 0: pushes are on; -1: they are off. */
  status: 0 | -1;
  account: string;
  application: string | undefined;
  settings: {
    webpush_keys: Record<string, string> | undefined;
    capabilities: {
      can_mail: {
        Filter: { Folder: { filterList: unknown; enabled: true } };
        PushDeliveryTimeRange: unknown;
      };
      chrome_mode: 1;
    };
    badge: { status: false };
    ClientTimeZone: string;
    device_id: string | undefined;
    client: { lang: string | undefined; name: string | undefined; type: 'Smartphone' };
  };
}

export interface SettingsBundle {
  subscriptions: RemoteSettings[];
  /** False if the browser must be unsubscribed, because no account wants pushes any more. */
  status: boolean;
}

/** Options for a change of an account's pushes. */
export interface ChangeOptions {
  /** Doesn't send the change to the push settings server. */
  offline?: boolean;
  /** Set by migrations that subscribe and unsubscribe the browser themselves: the change does neither. */
  unmanaged?: boolean;
  /** Used in place of the browser's subscription. */
  subscription?: SubscriptionDescription;
  /** For a change of all accounts, including those unknown to the page: none is read from the server first. */
  everyone?: boolean;
}
