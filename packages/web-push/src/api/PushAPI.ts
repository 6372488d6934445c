import type { PushAPIConfig } from '../options';
import { valueAt } from '../records';

/** With `force`, a subscription is created when there is none. */
export type SubscribeConfig = PushAPIConfig & { force?: boolean };

/** A Firebase token in the form of a browser subscription. */
export interface PushTokenRecord {
  /** The token itself. */
  endpoint: string;
  keys: Record<string, never>;
  /** Deletes the token, and ends the browser's push subscription. */
  unsubscribe(): Promise<unknown>;
}

export type AnySubscription = PushSubscription | PushTokenRecord;

/** Adapter for one of the two push transports. */
export interface PushAPI {
  subscribe(config: SubscribeConfig): Promise<AnySubscription>;
  /** Ends the current subscription, if there is one. */
  unsubscribe(config: PushAPIConfig): Promise<void>;
}

export const NOT_SUBSCRIBED = 'Not subscribed';

/** The plain adapter rejects with an `Error`, the Firebase adapter with the string itself. */
export const isNotSubscribed = (failure: unknown): boolean =>
  failure === NOT_SUBSCRIBED || valueAt(failure, 'message') === NOT_SUBSCRIBED;

/** Returns "error" if the page has no Notifications API. */
export const getNotificationPermission = (): NotificationPermission | 'error' =>
  globalThis.Notification?.permission ?? 'error';

/** Asks for the notification permission. If the user refuses, throws the same error as the browser's `subscribe`. */
export const askForPermission = async (): Promise<void> => {
  if (getNotificationPermission() !== 'default') return;
  if ((await Notification.requestPermission()) === 'granted') return;
  throw new DOMException('Permission denied', 'NotAllowedError');
};
