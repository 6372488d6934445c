import { afterEach, expect, it, vi } from 'vitest';
import { createServiceWorker } from './createServiceWorker';
import { logger } from './logging/logger';
import { sendMetric } from './logging/metrics';
import { PushMigrationType } from './options';
import { ACCOUNTS, gcm, receive, TestPage } from './testPage';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const start = (page: TestPage) => createServiceWorker({ email: ACCOUNTS[0], ...page.hostMethods });

it('queues counter hits until the first configuration, and sends the options to the worker', async () => {
  const page = new TestPage();
  sendMetric('early');
  expect(page.hits).toEqual([]);
  const box = start(page);
  const migrations = [{ type: PushMigrationType.GCMToFirebase, fromConfig: gcm }];
  const options = { pushHandler: { enabled: true as const, config: gcm, migrations } };
  box.config(options);
  box.config(options);
  expect(page.hits.map(([name]) => name)).toEqual(['init', 'early']);
  await vi.waitFor(() => expect(page.posted).toHaveLength(2));
  expect(page.posted[0]).toMatchObject({
    type: 'config',
    email: ACCOUNTS[0],
    emails: ACCOUNTS,
    config: { pushHandler: { enabled: true, config: gcm }, vantrel: { defaultParams: { p: 'sw-box' } } },
  });
  expect(page.posted[0]).not.toHaveProperty('config.pushHandler.migrations');
});

it('handles a push only once after being configured again', async () => {
  const box = start(new TestPage());
  const open = vi.fn();
  for (let times = 0; times < 2; times++) {
    box.config({ pushHandler: { enabled: true, config: gcm } });
    box.pushManager?.on('open', open);
  }
  receive({ type: 'push-action', pushType: 'mail', action: 'open', pushContext: {} });
  expect(open).toHaveBeenCalledOnce();
});

it('switches off all accounts when the push handler is disabled', async () => {
  const page = new TestPage();
  const box = start(page);
  box.config({ pushHandler: { enabled: true, config: gcm } });
  for (const email of ACCOUNTS) await box.pushManager?.forEmail(email).set({ active: true });
  box.config({ pushHandler: { enabled: false } });
  expect(box.pushManager).toBeUndefined();
  await vi.waitFor(async () => expect(await page.pushManager.getSubscription()).toBeNull());
  expect(page.lastSent).toEqual([[ACCOUNTS[0], -1]]);
});

it.each([
  ['/sw', {}, '/sw'],
  ['/sw', { a: '1', b: '1', cleared: '0' }, '/sw?tags=a%2Cb'],
  ['/sw?v=2', { a: '1' }, '/sw?v=2&tags=a'],
  ['/sw', { 'seventeen,letters': '1' }, '/sw?tags=seventeenletter'],
])('registers %s with the stored tags %j as %s', async (address, tags, registered) => {
  const box = start(new TestPage());
  for (const [tag, value] of Object.entries(tags)) localStorage.setItem(`migrationTag.${tag}`, value);
  const register = vi.spyOn(navigator.serviceWorker, 'register').mockResolvedValue({} as never);
  await box.register(address);
  expect(register).toHaveBeenCalledWith(registered, { scope: '/' });
});

it('waits up to ten seconds for the matching response of the worker', async () => {
  const page = new TestPage();
  const box = start(page);
  expect(await box.queryVersion()).toEqual({ client: '1.1.2' });

  vi.spyOn(navigator.serviceWorker, 'register').mockResolvedValue({} as never);
  await box.register('/sw');
  const answered = box.queryVersion();
  receive('no JSON');
  receive({ type: 'info', version: 'foreign', protocol: 'other' });
  receive({ type: 'log-entries', entries: [], version: 'wrong' });
  receive({ type: 'info', version: '7' });
  expect(await answered).toEqual({ client: '1.1.2', worker: '7' });
  await vi.waitFor(() => expect(page.posted).toMatchObject([{ type: 'request-info', email: ACCOUNTS[0] }]));

  vi.useFakeTimers();
  const unanswered = expect(box.queryVersion()).rejects.toThrow('timed out');
  await vi.advanceTimersByTimeAsync(9999);
  expect(vi.getTimerCount()).toBe(1);
  await vi.advanceTimersByTimeAsync(1);
  await unanswered;
});

it('sorts the log of worker and page by time', async () => {
  const box = start(new TestPage());
  vi.spyOn(navigator.serviceWorker, 'register').mockResolvedValue({} as never);
  await box.register('/sw');
  vi.spyOn(logger(), 'getAllEntries').mockResolvedValue([{ ts: 3, from: 'page', level: 'log', data: [] }]);
  const logs = box.queryLogs();
  receive({ type: 'log-entries', entries: [{ ts: 5 }, { ts: 1 }] });
  expect((await logs).map(({ ts }) => ts)).toEqual([1, 3, 5]);
});
