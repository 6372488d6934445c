/*
 * Drives the push page in a real browser and checks what happens when accounts are switched on and
 * off, when tokens are renewed and when the worker changes. Pages of one context share local
 * storage and the service worker, so several tests open two pages or reopen one to see what was
 * kept. The tests load the page through `open`, act on its checkboxes, then compare the requests
 * recorded by `world` with the state stored in the browser.
 */
import type { BrowserContext, Page } from '@playwright/test';
import type { SWBoxImpl } from '../packages/web-push/src';
import { expect, test } from './fixtures';

declare global {
  interface Window {
    __SWBOX__lastInstance: SWBoxImpl;
  }
}

test.beforeEach(({ context }) => context.grantPermissions(['notifications']));

/**
 * Waits for `data-ready`, so callers can use the checkboxes at once. Calling it again on the same
 * page loads the document anew, which drops state held in memory and keeps local storage.
 */
const open = async (page: Page, query = ''): Promise<void> => {
  await page.goto(`/push/${query}`);
  await expect(page.locator('body')).toHaveAttribute('data-ready');
};

/** Reads the browser's push subscription, which all pages share. */
const readSubscription = (page: Page): Promise<string | null> =>
  page.evaluate(() => localStorage.getItem('browser/push-subscription'));

/** Delivers a push message to the service worker, like a push service. */
async function deliverPush(context: BrowserContext, page: Page, data: unknown): Promise<void> {
  const session = await context.newCDPSession(page);
  // The listener must exist before `ServiceWorker.enable` is sent, because enabling makes the
  // browser report existing registrations. Events with an empty list are skipped, and the promise
  // keeps waiting.
  const registered = new Promise<string>((resolve) =>
    session.on('ServiceWorker.workerRegistrationUpdated', ({ registrations: [registration] }) => {
      if (registration) resolve(registration.registrationId);
    }),
  );
  await session.send('ServiceWorker.enable');
  await session.send('ServiceWorker.deliverPushMessage', {
    origin: new URL(page.url()).origin,
    registrationId: await registered,
    data: JSON.stringify(data),
  });
}

test('accounts are switched separately, and switching off the last one ends the subscription', async ({
  context,
  page,
}) => {
  await open(page);
  const [first, second] = [page.getByRole('checkbox').first(), page.getByRole('checkbox').last()];
  // Counts finished switches since the page was loaded: two checks and one uncheck give 3, and
  // after reopening the next one gives 1.
  const isDone = (count: number) => expect(page.getByText('@example.com: done')).toHaveCount(count);
  await first.check();
  await isDone(1);
  await second.check();
  await isDone(2);
  await deliverPush(context, page, { action: 'open', pushContext: { folder: 5 } });
  await expect(page.getByText('push: {"folder":5}')).toBeVisible();

  await first.uncheck();
  await isDone(3);
  await open(page);
  await expect(first).not.toBeChecked();
  await expect(second).toBeChecked();
  await second.uncheck();
  await isDone(1);
  expect(await readSubscription(page)).toBeNull();
});

test('changes that two pages make to different accounts at the same time are both kept', async ({
  context,
  page,
  world,
}) => {
  const other = await context.newPage();
  for (const opened of [page, other]) await open(opened);
  // The delay makes the two changes overlap. A page that saved a stale copy of the whole list
  // would then erase the other page's change.
  await world.overrideResponse({ path: '/push-settings', delay: 300, times: 20 });
  await Promise.all([page.getByRole('checkbox').first().check(), other.getByRole('checkbox').last().check()]);
  for (const opened of [page, other]) await expect(opened.getByText('@example.com: done')).toBeVisible();
  await open(page);
  for (const checkbox of await page.getByRole('checkbox').all()) await expect(checkbox).toBeChecked();
});

test('the URL of the worker contains the migration tags, and requests to a silent worker time out', async ({
  page,
}) => {
  await page.clock.install();
  await open(page, '?worker=/silent-sw');
  // Not awaited here, because the promise settles only after the fake clock is advanced below.
  // `catch(String)` turns the rejection into comparable text.
  const version = page.evaluate(() => window.__SWBOX__lastInstance.queryVersion().catch(String));
  await page.clock.runFor(10_000);
  expect(await version).toBe('Error: timed out');

  await page.evaluate(() => {
    for (const tag of ['a', 'b']) localStorage.setItem(`migrationTag.${tag}`, '1');
  });
  await open(page);
  const readRegistration = () =>
    page.evaluate(async () => {
      // The newest worker comes first, so a replacement is seen while the silent worker is still
      // active.
      const { scope, installing, waiting, active } = await navigator.serviceWorker.ready;
      return [scope, (installing ?? waiting ?? active)?.scriptURL];
    });
  const { origin } = new URL(page.url());
  // The browser decides when the new worker replaces the silent one, which may take more than a minute.
  await expect.poll(readRegistration).toEqual([`${origin}/`, `${origin}/sw?tags=a%2Cb`]);
});

test('two open pages renew the push token only once, and no log contains it', async ({
  context,
  page,
  world,
}) => {
  await open(page);
  await page.getByRole('checkbox').first().check();
  await expect(page.getByText('@example.com: done')).toBeVisible();
  await page.evaluate(() => localStorage.setItem('last-firebase-token-update', '1000'));

  const pages = [page, await context.newPage()];
  await Promise.all(pages.map((opened) => open(opened, '?interval=60')));
  const readCounters = async () => JSON.stringify((await world.log('counters')).map(({ body }) => body));
  await expect.poll(async () => (await readCounters()).match(/push_managed_token/g)).toHaveLength(2);
  expect((await readCounters()).match(/push_updated_ls_value/g)).toHaveLength(1);

  // One POST comes from switching the account on and one from the renewal. If both pages renewed,
  // there would be three.
  const sent = (await world.log('push-settings')).filter(({ method }) => method === 'POST');
  const tokens = sent.map(({ body }) => (body as { token: string }[])[0]?.token ?? '');
  expect(new Set(tokens).size).toBe(2);
  expect(tokens).toHaveLength(2);
  const logs = await page.evaluate(() => window.__SWBOX__lastInstance.queryLogs());
  for (const token of tokens) expect(JSON.stringify(logs) + (await readCounters())).not.toContain(token);
});

test('a migration to Firebase keeps the accounts, and renews a missing session', async ({
  context,
  page,
  world,
}) => {
  await open(page);
  await page.getByRole('checkbox').last().check();
  await expect(page.getByText('@example.com: done')).toBeVisible();
  // Removes just this cookie, so the migration starts with its accounts stored but without a
  // session.
  await context.clearCookies({ name: 'calendar_session' });
  await open(page, '?mode=firebase&migrate');
  await expect(page.getByRole('checkbox').first()).not.toBeChecked();
  await expect(page.getByRole('checkbox').last()).toBeChecked();
  expect(await world.log('/sdc')).toHaveLength(1);
  expect(await world.log('/api/v1/helpers/update')).toHaveLength(2);
  expect(await page.evaluate(() => localStorage.getItem('migrationTag.firebase'))).toBe('1');
});
