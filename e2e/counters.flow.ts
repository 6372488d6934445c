/*
 * Checks what the client records about itself: counters sent in batches, time spent kept in local
 * storage, and a log that can be downloaded. The counter tests read the batches back from the log
 * of `world`; the other two look into the browser's storage and the saved file. Relative addresses
 * lead to the host name set in `test.use`, where counters are sent, while `world.origin` leads to
 * the local host, where they are not.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { expect, test, type World } from './fixtures';

/** The client sends no counters from a local host, but doesn't treat this name as one. */
test.use({ baseURL: ({ server }, use) => use(`http://calendar.localhost:${server.port}`) });

type Hit = Record<string, string>;

/**
 * The path keeps its query, because that is where the page id of a batch is found.
 */
const getBatches = async (world: World) =>
  (await world.log('/counters/batch')).map(({ path, body }) => ({ path, hits: body as Hit[] }));

const getNames = async (world: World) =>
  (await getBatches(world)).flatMap(({ hits }) => hits.map(({ t }) => t));

const getPageId = (page: Page) => page.evaluate(() => window.vantrel?.getConfig().pgid);

test('counters are sent once, in order and on leaving the page, even if the server rejects them', async ({
  page,
  world,
}) => {
  // With every batch answered by an error, a client that sends again would deliver the same `uid`
  // twice and fail the uniqueness check below.
  await world.overrideResponse({ path: '/counters/batch', status: 500, times: 100 });
  await page.goto('/');
  await expect.poll(() => getNames(world)).toContain('dev_pk-app-ready');
  await expect(page.locator('.zebra').first()).toBeVisible();
  await page.evaluate(() => window.vantrel?.send('last_words'));
  // Leaving the page right after the last counter forces out whatever is still queued.
  await page.goto('about:blank');
  const lastNames = ['dev_last_words', 'dev_pk-lcp'];
  await expect.poll(() => getNames(world)).toEqual(expect.arrayContaining(lastNames));

  const batches = await getBatches(world);
  const hits = batches.flatMap((batch) => batch.hits);
  expect(hits.find(({ uid }) => uid === '0')?.t).toBe('dev_pk-vantrel-ready');
  expect(hits.find(({ t }) => t === 'dev_pk-app-ready')?.i).toMatch(/^success:[\d.]+,total:[\d.]+,score_/);
  expect(new Set(hits.map(({ uid }) => uid)).size).toBe(hits.length);
  // Order is checked inside a batch, so batches themselves may arrive in any order. The ids are
  // compared as numbers, since "10" sorts before "9" as text.
  for (const batch of batches) {
    const numbers = batch.hits.map(({ uid }) => Number(uid));
    expect(numbers).toEqual(numbers.toSorted((a, b) => a - b));
  }
});

test('no counters are sent from a local host', async ({ page, world }) => {
  await page.goto(world.origin);
  await expect(page.locator('.zebra').first()).toBeVisible();
  const localId = await getPageId(page);
  // Nothing can be concluded from an empty log straight away. Waiting for the counters of a second
  // page gives those of the first, if there were any, time to arrive.
  await page.goto('/');
  await expect.poll(() => getNames(world)).toContain('dev_pk-app-ready');
  const ids = (await getBatches(world)).map(({ path }) =>
    new URLSearchParams(path.split('?')[1]).get('pgid'),
  );
  // Without an id for the local page, the next check would pass without proving anything.
  expect(localId).toBeTruthy();
  expect(ids).not.toContain(localId);
});

test('the time spent is continued in one record after a reload, without counting seconds twice', async ({
  page,
}) => {
  const getTimes = () =>
    page.evaluate(() => {
      const stored = localStorage.getItem('@quillon-core/dashboard:timespent_sections') ?? '[]';
      const sections: { user_id: string; duration_sec: number }[] = JSON.parse(stored);
      return sections.filter(({ user_id }) => user_id).map(({ duration_sec }) => duration_sec);
    });
  const visits = 4;
  // Taken before the first visit, so the elapsed time covers all counting.
  const opened = Date.now();
  await page.goto('/');
  // Visit 1 waits for one second, visit 2 for two, and so on. The loop ends before a fourth
  // reload, so there are four visits and three reloads.
  for (let visit = 1; ; visit++) {
    await expect.poll(async () => (await getTimes())[0]).toBeGreaterThanOrEqual(visit);
    if (visit === visits) break;
    await page.reload();
  }
  const times = await getTimes();
  expect(times).toHaveLength(1);
  // Each visit starts by counting an additional second.
  expect(times[0]).toBeLessThanOrEqual(visits + (Date.now() - opened) / 1000);
});

test('Ctrl+Alt+L saves the log with masked e-mails and tokens', async ({ page }) => {
  await page.goto('/');
  await expect(page.locator('.zebra').first()).toBeVisible();
  await page.evaluate(() => {
    const error = { message: 'GET /a?access_token=secret', email: 'secret', inside: {} };
    // The object contains itself, so masking has to cope with a cycle as well as with nested
    // objects, arrays and different key names.
    error.inside = { error, body: { 'x-token': 'secret', attendees: [{ email: 'secret' }] } };
    window.runtimeErrors?.add(error);
  });
  // The wait starts before the key press, or a quick download could be missed.
  const download = page.waitForEvent('download');
  await page.keyboard.press('Control+Alt+KeyL');
  const file = await download;
  expect(file.suggestedFilename()).toBe('quillon-core-logger.txt');

  const journal = await readFile(await file.path(), 'utf8');
  expect(journal).toContain("[GraphQL] Request 'UserQuery'");
  expect(journal).toContain('[JS] GET /a?access_token=<<CUT>>');
  expect(journal).not.toContain('secret');
});
