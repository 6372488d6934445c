/*
 * Answers invitations from the agenda and from the inbox, and checks the state that a row shows
 * against the requests in the log. The state is read from the end of the row's test id. Answering
 * must not open the event, so the path is checked as well.
 */
import { expect, test } from './fixtures';

test('an invitation can be accepted in the agenda, which adds the reminders of its calendar', async ({
  page,
  world,
}) => {
  await page.goto('/');
  const row = page.locator('.zebra', { hasText: 'Собеседование' }).first();
  await world.overrideResponse({ operation: 'ReactEvent', errors: [{ message: 'busy' }] });
  await row.getByText('Иду', { exact: true }).tap();
  // Waits for the refused attempt, so that the unchanged state below is the result of the error.
  await expect.poll(() => world.log('ReactEvent')).toHaveLength(1);
  await expect(row).toHaveAttribute('data-test-id', /-needs-action$/);

  await row.getByText('Иду', { exact: true }).tap();
  await expect(row).toHaveAttribute('data-test-id', /-accepted$/);
  await expect(row.getByRole('button', { name: 'Не иду' })).toBeHidden();
  await expect.poll(() => world.log('UpdateReminders')).toHaveLength(1);
  expect(await world.log('ReactEvent')).toHaveLength(2);
  expect(new URL(page.url()).pathname).toBe('/');
});

test('the list of invitations shows the selected response', async ({ page }) => {
  await page.goto('/inbox');
  await page.getByText('Иду', { exact: true }).first().tap();
  await expect(page.locator('[data-test-id="react-event-button-active-accepted"]')).toHaveText('Иду');
  expect(new URL(page.url()).pathname).toBe('/inbox');
});

test('a response is not overwritten by a list of invitations that was requested before', async ({
  page,
  world,
}) => {
  await page.goto('/inbox');
  const row = page.locator('.zebra', { hasText: 'Собеседование' });
  await expect(row).toHaveAttribute('data-test-id', /-needs-action$/);
  let deliver = () => {};
  const delivered = new Promise<void>((resolve) => {
    deliver = resolve;
  });
  await page.route('**', async (route) => {
    if (!route.request().postData()?.includes('FetchInbox')) return route.fallback();
    // The server answers first and the answer is then kept back, so it shows the state before the
    // tap. Holding the request would produce a fresh list.
    const response = await route.fetch();
    await delivered;
    await route.fulfill({ response });
  });
  await page.evaluate(() => window.ExternalRouter?.Poll?.());
  // One request comes from loading the page and one from the poll.
  await expect.poll(() => world.log('FetchInbox')).toHaveLength(2);

  await row.getByText('Иду', { exact: true }).tap();
  await expect(row).toHaveAttribute('data-test-id', /-accepted$/);
  deliver();
  await expect(row).toBeHidden();
  // The outdated list still contained the invitation, so another request was needed to remove the
  // row.
  expect(await world.log('FetchInbox')).toHaveLength(3);
});
