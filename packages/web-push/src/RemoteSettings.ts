import type { SubscriptionDescription } from './api/describeSubscription';

/** Which pushes an account wants. Both formats are the push settings server's. */
export interface PushFilter {
  folders: unknown;
  /** Time of the day in which pushes may come. */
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
  /** False when no account wants pushes any more. */
  status: boolean;
}

/** How far a change of an account's pushes goes. */
export interface ChangeOptions {
  /** Changes the local state only. */
  offline?: boolean;
  /** Belongs to a migration: the browser stays subscribed whatever is left. */
  unmanaged?: boolean;
  /** Used in place of the browser's subscription. */
  subscription?: SubscriptionDescription;
  /** Is for all accounts, also for those that the page does not know yet. */
  everyone?: boolean;
}
