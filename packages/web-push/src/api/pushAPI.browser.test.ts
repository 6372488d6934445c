/*
 * Tests both push adapters and the common description of their results. Tests that subscribe first
 * create a `TestPage`, whose push manager they then inspect or change behind the adapter's back.
 * Firebase's client is mocked, and the shared `failing` record tells the mock which token function
 * has to throw, so it must be reset between tests.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { firebase, gcm, TestPage, VAPID_KEY } from '../testPage';
import { describeSubscription } from './describeSubscription';
import { FirebaseMessagingAPI } from './FirebaseMessagingAPI';
import { GCMPushAPI } from './GCMPushAPI';

vi.mock('@firebase/app', () => import('../../../../stand-ins/src/push/firebase'));
/** The function of Firebase's client that fails, and its message. */
const failing = vi.hoisted(() => ({ name: '', message: '' }));

vi.mock('@firebase/messaging', async () => {
  const client = await import('../../../../stand-ins/src/push/firebase');
  // Reads `failing` on every call, not when the mock is created, so a test can subscribe
  // successfully and switch the failure on afterwards.
  const failIfSet = (name: 'getToken' | 'deleteToken') => async (messaging: never, options: never) => {
    if (failing.name === name) throw new Error(failing.message);
    return client[name](messaging, options);
  };
  return { ...client, getToken: failIfSet('getToken'), deleteToken: failIfSet('deleteToken') };
});

afterEach(() => {
  // Clearing the name is enough, as the message is only read when the name matches.
  failing.name = '';
  vi.restoreAllMocks();
});

const subscriptionOf = (endpoint: string, key?: number[]) =>
  ({
    endpoint,
    options: { applicationServerKey: key ? new Uint8Array(key).buffer : null },
    // Needed because `describeSubscription` takes the keys from the JSON form.
    toJSON: () => ({ endpoint, keys: { auth: 'a' } }),
  }) as unknown as PushSubscription;

it('describes both kinds of subscription', async () => {
  // The bytes fb ff are "+/8=" in Base64, which becomes "-_8" in the URL-safe form without
  // padding. The upper-case scheme must still count as a URL.
  expect(await describeSubscription(subscriptionOf('HTTPS://push.example/send/abc', [0xfb, 0xff]))).toEqual({
    token: 'abc',
    endpoint: 'HTTPS://push.example/send/abc',
    keys: { auth: 'a' },
    applicationServerKey: '-_8',
  });
  // Doesn't start with "http", so the whole string is the token, slash included.
  const token = { endpoint: 'a/b', keys: {}, unsubscribe: async () => true };
  expect(await describeSubscription(Promise.resolve(token))).toEqual({
    token: 'a/b',
    endpoint: 'a/b',
    keys: {},
    applicationServerKey: '',
  });
  await expect(describeSubscription(subscriptionOf('https://push.example/'))).rejects.toThrow(
    'SubscriptionId error',
  );
});

it('requests a plain subscription only once, and only creates one with `force`', async () => {
  const { pushManager } = new TestPage();
  const subscribe = vi.spyOn(pushManager, 'subscribe');
  const api = new GCMPushAPI();
  await expect(api.subscribe(gcm.api)).rejects.toThrow('Not subscribed');

  // A call that only looks for a subscription doesn't disturb concurrent calls that create one.
  const looking = api.subscribe(gcm.api).catch(() => 'none');
  // The first call can't join the looking request and starts its own; the second joins that one
  // even from another adapter, as the pending request belongs to the module.
  const created = [1, 2].map(() => new GCMPushAPI().subscribe({ ...gcm.api, force: true }));
  const [first, second] = await Promise.all(created);
  expect(await looking).toBe('none');
  expect(second).toBe(first);
  expect(subscribe.mock.calls).toEqual([[{ userVisibleOnly: true }]]);

  // Another page can end the subscription.
  await (await pushManager.getSubscription())?.unsubscribe();
  await expect(api.subscribe(gcm.api)).rejects.toThrow('Not subscribed');
});

it('finds a Firebase token only under the configured key and with the permission', async () => {
  const page = new TestPage('default');
  const api = new FirebaseMessagingAPI();
  await page.pushManager.subscribe({ userVisibleOnly: true, applicationServerKey: 'b3RoZXI' });
  // `toBe` fits here because this adapter rejects with the bare string, not with an `Error`.
  await expect(api.subscribe(firebase.api)).rejects.toBe('Not subscribed');

  // Replaces the other subscription, which Firebase couldn't send to.
  const { endpoint } = await api.subscribe({ ...firebase.api, force: true });
  expect(await api.subscribe(firebase.api)).toMatchObject({ endpoint, keys: {} });
  const { applicationServerKey } = await describeSubscription(
    (await page.pushManager.getSubscription()) as unknown as PushSubscription,
  );
  expect(applicationServerKey).toBe(VAPID_KEY);
  // Subscription and key still match, so only the missing permission can cause the rejection.
  page.permit('default');
  await expect(api.subscribe(firebase.api)).rejects.toBe('Not subscribed');
  page.permit('granted');

  await api.unsubscribe(firebase.api);
  expect(await page.pushManager.getSubscription()).toBeNull();
  // Nothing is left to end now, and the failed lookup must not reach the caller.
  await expect(api.unsubscribe(firebase.api)).resolves.toBeUndefined();
});

it.each([
  ['getToken', 'Requested entity was not found.', false],
  ['deleteToken', 'Requested entity was not found.', false],
  ['deleteToken', 'Failed to fetch', true],
])('if %s fails with "%s", keeps the subscription: %s', async (name, message, isKept) => {
  const { pushManager } = new TestPage();
  const api = new FirebaseMessagingAPI();
  await api.subscribe({ ...firebase.api, force: true });
  // Set only after subscribing, which itself calls `getToken`. `unsubscribe` calls `getToken`
  // before `deleteToken`, so either can fail there.
  Object.assign(failing, { name, message });
  await api.unsubscribe(firebase.api);
  expect(!!(await pushManager.getSubscription())).toBe(isKept);
});
