const STORAGE_KEY = 'browser/push-subscription';

interface StoredSubscription {
  endpoint: string;
  /** Application-server key; empty when it was made without one. */
  key: string;
}

const toBytes = (base64url: string): Uint8Array<ArrayBuffer> =>
  Uint8Array.from(atob(base64url.replaceAll('-', '+').replaceAll('_', '/')), (letter) =>
    letter.charCodeAt(0),
  );

const toText = (bytes: Uint8Array): string =>
  btoa(String.fromCharCode(...bytes))
    .replace(/=+$/, '')
    .replaceAll('+', '-')
    .replaceAll('/', '_');

const keyOf = ({ applicationServerKey: key }: PushSubscriptionOptionsInit): string => {
  if (!key) return '';
  if (typeof key === 'string') return key;
  return toText(ArrayBuffer.isView(key) ? new Uint8Array(key.buffer) : new Uint8Array(key));
};

const read = (): StoredSubscription | null => JSON.parse(localStorage.getItem(STORAGE_KEY) ?? 'null');

const toSubscription = ({ endpoint, key }: StoredSubscription) => ({
  endpoint,
  options: { userVisibleOnly: true, applicationServerKey: key ? toBytes(key).buffer : null },
  toJSON: () => ({ endpoint, expirationTime: null, keys: { p256dh: 'public', auth: 'secret' } }),
  async unsubscribe(): Promise<boolean> {
    // Simulates the browser's request to its push service.
    await new Promise((resolve) => setTimeout(resolve, 40));
    const isCurrent = read()?.endpoint === endpoint;
    if (isCurrent) localStorage.removeItem(STORAGE_KEY);
    return isCurrent;
  },
});

type Subscription = ReturnType<typeof toSubscription>;

/**
 * Simulates a browser's push manager without a push service. All pages of the origin share one subscription,
 * subscribing asks for the permission, and a subscription with a different key is rejected.
 */
export class BrowserPushManager {
  /** Replaces the browser's own push manager for all service worker registrations. */
  static install(): BrowserPushManager {
    const manager = new BrowserPushManager();
    const get = () => manager;
    Object.defineProperty(ServiceWorkerRegistration.prototype, 'pushManager', { get, configurable: true });
    return manager;
  }

  async getSubscription(): Promise<Subscription | null> {
    const stored = read();
    return stored && toSubscription(stored);
  }

  async subscribe(options: PushSubscriptionOptionsInit = {}): Promise<Subscription> {
    if (!options.userVisibleOnly) throw new DOMException('Pushes must be visible', 'NotAllowedError');
    if (Notification.permission === 'default') await Notification.requestPermission();
    if (Notification.permission !== 'granted') throw new DOMException('Permission denied', 'NotAllowedError');
    const key = keyOf(options);
    const existing = read();
    if (existing && existing.key !== key)
      throw new DOMException('Another key is in use', 'InvalidStateError');
    const subscription = existing ?? { endpoint: `https://push.localhost/send/${crypto.randomUUID()}`, key };
    localStorage.setItem(STORAGE_KEY, JSON.stringify(subscription));
    return toSubscription(subscription);
  }
}
