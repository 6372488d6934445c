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

test('a new user sees the tutorial in a host that already knows the e-mail', async ({
  page,
  world,
  host,
}) => {
  await world.reset({ set: 'new-user' });
  let isCreated = false;
  await page.route('/graphql', async (route) => {
    const request = route.request().postDataJSON();
    if (request.operationName === 'CreateUser') {
      // The stand-in has the user already.
      const query = request.query.replace('mutation', 'query').replace('createUser', 'createUser: user');
      isCreated = true;
      await route.continue({ postData: { ...request, query } });
    } else if (isCreated) {
      await route.fallback();
    } else {
      await route.fulfill({ json: { errors: [{ message: 'user not exists' }] } });
    }
  });
  await host.open({ email: 'anna.sokolova@example.com' });
  await expect(host.client.getByText('Пропустить', { exact: true })).toBeVisible();
  expect(await world.log('CreateUser')).toHaveLength(1);
  expect(await host.messages('onErrorOccurred')).toEqual([]);
});

test('a user who skips the tutorial can create an event immediately', async ({ page, world }) => {
  await world.reset({ set: 'new-user' });
  await page.goto('/');
  await page.getByText('Пропустить', { exact: true }).tap();
  await page.getByText('Создать событие').first().tap();
  await expect(page).toHaveURL(/\/create/);
});
