import type { FirebaseApp } from '@firebase/app';
import { getReadyRegistration } from '../messaging/serviceWorker';
import type { FirebaseAppOptions } from '../options';
import { valueAt } from '../records';
import {
  getNotificationPermission,
  NOT_SUBSCRIBED,
  type PushTokenRecord,
  type SubscribeConfig,
} from './PushAPI';

const APP_NAME = 'quillon-sw-box';

/** Returns the library's own Firebase app, which is separate from those of the page. */
const getApp = async (config: FirebaseAppOptions): Promise<FirebaseApp> => {
  const { getApps, initializeApp } = await import('@firebase/app');
  const existing = getApps().find(({ name }) => name === APP_NAME);
  if (existing) return existing;
  const { apiKey, authDomain, databaseURL, projectId, storageBucket, messagingSenderId, appId } = config;
  return initializeApp(
    { apiKey, authDomain, databaseURL, projectId, storageBucket, messagingSenderId, appId },
    APP_NAME,
  );
};

/** Firebase deletes tokens that it can no longer deliver to, but its client keeps them and then always fails. */
const isDeletedToken = (failure: unknown): boolean =>
  String(valueAt(failure, 'message')).includes('entity was not found');

/** Gets a token from Firebase. Loads Firebase's client first, which asks for the permission if necessary. */
export const getFirebaseSubscription = async (config: SubscribeConfig): Promise<PushTokenRecord> => {
  if (!config.force && getNotificationPermission() !== 'granted') throw NOT_SUBSCRIBED;
  const serviceWorkerRegistration = await getReadyRegistration();
  const { deleteToken, getMessaging, getToken } = await import('@firebase/messaging');
  const messaging = getMessaging(await getApp(config));
  const endIfDeleted = async (failure: unknown): Promise<never> => {
    // After other failures, such as a lost connection, the token still works.
    if (!isDeletedToken(failure)) throw failure;
    await (await serviceWorkerRegistration.pushManager.getSubscription())?.unsubscribe();
    throw NOT_SUBSCRIBED;
  };
  const options = { vapidKey: config.vapidKey, serviceWorkerRegistration };
  const token = await getToken(messaging, options).catch(endIfDeleted);
  if (!token) throw new Error('Firebase returned empty token');
  return { endpoint: token, keys: {}, unsubscribe: () => deleteToken(messaging).catch(endIfDeleted) };
};
