/** The part of Firebase's client that the push library uses, based on the page's push manager instead of a server. */

interface App {
  name: string;
}

interface Messaging {
  app: App;
  registration?: ServiceWorkerRegistration;
}

/** Firebase's own key, for projects that have not configured one. */
const DEFAULT_KEY = 'ZmlyZWJhc2UtZGVmYXVsdC1rZXk';

const apps: App[] = [];

export const getApps = (): App[] => apps;

export const initializeApp = (_options: unknown, name: string): App => {
  const app = { name };
  apps.push(app);
  return app;
};

export const getMessaging = (app: App): Messaging => ({ app });

export const getToken = async (
  messaging: Messaging,
  options: { vapidKey?: string; serviceWorkerRegistration: ServiceWorkerRegistration },
): Promise<string> => {
  if (Notification.permission === 'default') await Notification.requestPermission();
  if (Notification.permission !== 'granted') throw new Error('The notification permission was not granted');
  messaging.registration = options.serviceWorkerRegistration;
  const { pushManager } = messaging.registration;
  const subscription =
    (await pushManager.getSubscription()) ??
    (await pushManager.subscribe({
      userVisibleOnly: true,
      applicationServerKey: options.vapidKey ?? DEFAULT_KEY,
    }));
  return `firebase:${subscription.endpoint.split('/').pop()}`;
};

export const deleteToken = async ({ registration }: Messaging): Promise<boolean> => {
  const subscription = await registration?.pushManager.getSubscription();
  return subscription?.unsubscribe() ?? true;
};
