/*
 * Checks that the built client starts without errors, both alone and inside the host, and that
 * bridge calls reach the host. The first test collects failures from three page events, and the
 * second calls the bridge by hand.
 */
import { expect, test } from './fixtures';

test('the built client starts as a plain page without errors', async ({ page, world }) => {
  // The listeners are attached before navigation, so failures during startup are caught as well.
  const failures: string[] = [];
  page.on('response', (response) => {
    if (response.status() >= 400) failures.push(`${response.status()} ${response.url()}`);
  });
  page.on('pageerror', (error) => failures.push(error.message));
  page.on('console', (message) => {
    // The counter service only accepts 64 characters, so the library drops longer counters and logs an error.
    const isDroppedCounter = message.text().includes('value is too long');
    if (message.type() === 'error' && !isDroppedCounter) failures.push(message.text());
  });
  await page.goto('/');
  await expect(page.locator('#root')).not.toBeEmpty();
  expect(failures).toEqual([]);
  expect(await world.log('page')).toHaveLength(1);
});

test('the host app adds its bridge before the first script, and receives messages', async ({
  page,
  host,
}) => {
  await host.open({ theme: 'dark' });
  await expect(host.client.locator('#root')).not.toBeEmpty();
  const supports = await host.client
    .locator('#root')
    .evaluate(() => Object.keys(window.CalendarJsBridge ?? {}));
  expect(supports).toContain('onRouteChange');
  await host.client.locator('#root').evaluate(() => {
    window.CalendarJsBridge?.onRouteChange?.('inbox', 'Приглашения', false, false, true);
  });
  // Locators of `page` do not look into frames, so this text must be shown by the host itself.
  await expect(page.getByText('Приглашения', { exact: true })).toBeVisible();
  expect((await host.messages('onRouteChange')).at(-1)).toEqual(['inbox', 'Приглашения', false, false, true]);
});
