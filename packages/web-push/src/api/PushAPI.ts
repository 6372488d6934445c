import type { PushAPIConfig } from '../options';
import { valueAt } from '../records';

/** With `force`, a subscription is created when there is none. */
export type SubscribeConfig = PushAPIConfig & { force?: boolean };

/** What Firebase yields in place of a browser subscription. */
export interface PushTokenRecord {
  /** The token itself. */
  endpoint: string;
  keys: Record<string, never>;
  /** Deletes the token at the push service. */
  unsubscribe(): Promise<unknown>;
}

export type AnySubscription = PushSubscription | PushTokenRecord;

/** One of the two ways to the browser's push subscription. */
export interface PushAPI {
  subscribe(config: SubscribeConfig): Promise<AnySubscription>;
  /** Settles when the subscription is gone. */
  unsubscribe(config: PushAPIConfig): Promise<void>;
}

export const NOT_SUBSCRIBED = 'Not subscribed';

/** The plain adapter fails with an error, the Firebase one with the bare text. */
export const isNotSubscribed = (failure: unknown): boolean =>
  failure === NOT_SUBSCRIBED || valueAt(failure, 'message') === NOT_SUBSCRIBED;

/** "error" where the page has no notifications at all. */
export const getNotificationPermission = (): NotificationPermission | 'error' =>
  globalThis.Notification?.permission ?? 'error';

/** Fails as a browser's subscription does when the person does not permit notifications. */
export const askForPermission = async (): Promise<void> => {
  if (getNotificationPermission() !== 'default') return;
  if ((await Notification.requestPermission()) === 'granted') return;
  throw new DOMException('Permission denied', 'NotAllowedError');
};
