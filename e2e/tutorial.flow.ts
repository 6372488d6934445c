import { expect, test } from './fixtures';

test('a new user can choose public calendars, and is only asked once', async ({ page, world }) => {
  await world.reset({ set: 'new-user' });
  await page.goto('/');
  await expect(page).toHaveURL(/\/tutorial/);
  await expect(page.getByText('Пропустить', { exact: true })).toBeVisible();
  await page.getByText('Календарь садовода').tap();
  await page.getByText('Сохранить').dblclick();
  await expect(page.getByText('Полить рассаду')).toBeVisible();
  expect(await world.log('TutorialUpdate')).toHaveLength(1);

  await page.reload();
  await expect(page.getByText('Полить рассаду')).toBeVisible();
  await expect.poll(() => world.log('UserQuery').then(({ length }) => length)).toBeGreaterThan(3);
  expect(new URL(page.url()).pathname).toBe('/');
});

test('a user who skips the tutorial can create an event immediately', async ({ page, world }) => {
  await world.reset({ set: 'new-user' });
  await page.goto('/');
  await page.getByText('Пропустить', { exact: true }).tap();
  await page.getByText('Создать событие').first().tap();
  await expect(page).toHaveURL(/\/create/);
});
