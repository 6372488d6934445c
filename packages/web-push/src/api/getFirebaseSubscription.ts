import type { FirebaseApp } from '@firebase/app';
import { getReadyRegistration } from '../messaging/serviceWorker';
import type { FirebaseAppOptions } from '../options';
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

/** Gets a token from Firebase. Loads Firebase's client first, which asks for the permission if necessary. */
export const getFirebaseSubscription = async (config: SubscribeConfig): Promise<PushTokenRecord> => {
  if (!config.force && getNotificationPermission() !== 'granted') throw NOT_SUBSCRIBED;
  const serviceWorkerRegistration = await getReadyRegistration();
  const { deleteToken, getMessaging, getToken } = await import('@firebase/messaging');
  const messaging = getMessaging(await getApp(config));
  const token = await getToken(messaging, { vapidKey: config.vapidKey, serviceWorkerRegistration });
  if (!token) throw new Error('Firebase returned empty token');
  return { endpoint: token, keys: {}, unsubscribe: () => deleteToken(messaging) };
};
