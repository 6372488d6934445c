/*
 * Follows new users through the choice of public calendars, whether they save or skip it, and
 * checks that it isn't offered again. The last test opens the same page from the settings and
 * controls the clock, because its result depends on the time between two taps.
 */
import { clickRepeatably, expect, stopClock, test } from './fixtures';

test('a new user can choose public calendars, and is only asked once', async ({ page, world }) => {
  await world.reset({ set: 'new-user' });
  await page.goto('/');
  await expect(page).toHaveURL(/\/tutorial/);
  await expect(page.getByText('Пропустить', { exact: true })).toBeVisible();
  await page.getByText('Календарь садовода').tap();
  // A double click would save twice if the button stayed active, and the log below would hold two
  // updates.
  await page.getByText('Сохранить').dblclick();
  await expect(page.getByText('Полить рассаду')).toBeVisible();
  expect(await world.log('TutorialUpdate')).toHaveLength(1);

  await page.reload();
  await expect(page.getByText('Полить рассаду')).toBeVisible();
  // Waits until the reloaded page has requested the user as well, since a redirect to the tutorial
  // could follow from that response.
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

test('the second tap of a double tap on the save button of the public calendars opens no event', async ({
  page,
}) => {
  await page.clock.install();
  await page.goto('/tutorial?settings=true');
  await expect(page.getByText('Календарь садовода')).toBeVisible();
  await stopClock(page);
  const clickAgain = await clickRepeatably(page, page.getByText('Сохранить'));
  await expect(page.locator('[data-test-id="agenda-grid"]').getByText('Защита проекта')).toBeVisible();
  // Clicks the same spot again, where the agenda has taken the place of the button.
  await clickAgain();
  expect(new URL(page.url()).pathname).toBe('/');

  // After 500 ms the same click does open an event. This shows that there was one under the spot
  // before, and that the earlier click was ignored.
  await page.clock.runFor(500);
  await clickAgain();
  await expect(page).toHaveURL(/\/edit/);
});
