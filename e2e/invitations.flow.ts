import { expect, test } from './fixtures';

test('one tap in the agenda answers an invitation, which then has the reminders of its calendar', async ({
  page,
  world,
}) => {
  await page.goto('/');
  const row = page.locator('.zebra', { hasText: 'Собеседование' }).first();
  await world.answer({ operation: 'ReactEvent', errors: [{ message: 'busy' }] });
  await row.getByText('Иду', { exact: true }).tap();
  await expect.poll(() => world.log('ReactEvent')).toHaveLength(1);
  await expect(row).toHaveAttribute('data-test-id', /-needs-action$/);

  await row.getByText('Иду', { exact: true }).tap();
  await expect(row).toHaveAttribute('data-test-id', /-accepted$/);
  await expect(row.getByRole('button', { name: 'Не иду' })).toBeHidden();
  await expect.poll(() => world.log('UpdateReminders')).toHaveLength(1);
  expect(await world.log('ReactEvent')).toHaveLength(2);
  expect(new URL(page.url()).pathname).toBe('/');
});

test('the invitations show what was answered', async ({ page }) => {
  await page.goto('/inbox');
  await page.getByText('Иду', { exact: true }).first().tap();
  await expect(page.locator('[data-test-id="react-event-button-active-accepted"]')).toHaveText('Иду');
  expect(new URL(page.url()).pathname).toBe('/inbox');
});
