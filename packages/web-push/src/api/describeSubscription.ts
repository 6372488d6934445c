import type { AnySubscription } from './PushAPI';

/** Common description of browser subscriptions and Firebase tokens. */
export interface SubscriptionDescription {
  token: string;
  endpoint: string;
  /** "p256dh" and "auth" of a browser subscription. Empty for a Firebase token. */
  keys: Record<string, string>;
  /** Base64url without padding; empty when the subscription was made without one. */
  applicationServerKey: string;
}

const tokenOf = (endpoint: string): string => {
  if (!/^http/i.test(endpoint)) return endpoint;
  const token = endpoint.slice(endpoint.lastIndexOf('/') + 1);
  if (!token || !endpoint.includes('/')) throw new Error('SubscriptionId error');
  return token;
};

const encodeKey = (key: ArrayBuffer): string =>
  btoa(String.fromCharCode(...new Uint8Array(key)))
    .replaceAll('=', '')
    .replaceAll('+', '-')
    .replaceAll('/', '_');

export const describeSubscription = async (
  given: AnySubscription | Promise<AnySubscription>,
): Promise<SubscriptionDescription> => {
  const subscription = await given;
  const { endpoint } = subscription;
  const key = 'options' in subscription ? subscription.options?.applicationServerKey : null;
  return {
    token: tokenOf(endpoint),
    endpoint,
    keys: JSON.parse(JSON.stringify(subscription)).keys,
    applicationServerKey: key ? encodeKey(key) : '',
  };
};
