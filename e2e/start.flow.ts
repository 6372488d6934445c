import { expect, stopClock, test } from './fixtures';

const email = 'anna.sokolova@example.com';

const tokenError = (operation: string) => ({ operation, errors: [{ message: 'token_invalid' }] });

test('a plain page learns who its user is, then asks for everything else under that name', async ({
  page,
  world,
}) => {
  await page.goto('/');
  await expect.poll(() => world.log('CalendarsQuery')).toHaveLength(1);
  const [first, ...others] = await world.log('calendar');
  expect([first?.operation, first?.headers['x-email']]).toEqual(['UserQuery', '']);
  expect(new Set(others.map(({ headers }) => headers['x-email']))).toEqual(new Set([email]));
});

test('the host hears nothing but two reads of what is stored before the client is there', async ({
  page,
  host,
}) => {
  const ids = { uid: '12345678901234567890', calendar: '98765432109876543210' };
  await host.open({ source: 'konvo', ...ids });
  await expect.poll(() => host.messages('StoreDataV2')).toHaveLength(1);

  const heard = await page.evaluate(() => window.hostApp.messages.map(({ name, args }) => [name, args]));
  // A phone that is slow to start asks for the messenger's token meanwhile.
  const messages = heard.filter((message) => !JSON.stringify(message).includes('RefreshOauthToken'));
  const reads = ['hiddenCalendars', `calendar-cache-${email}`].flatMap((key) => [
    ['SendLog', [`Bridge event called ReadDataV2 with params: ["${key}"]`]],
    ['ReadDataV2', [key]],
  ]);
  expect(messages.slice(0, 4)).toEqual(expect.arrayContaining(reads));
  expect(messages.slice(4, 6)).toEqual([
    ['SendLog', ['Bridge event called onAppLoaded with params: []']],
    ['onAppLoaded', []],
  ]);

  const lines = messages.flatMap(([name, args]) => (name === 'SendLog' ? String(args) : [])).join('\n');
  const address = new URL(await host.client.locator('#root').evaluate(() => window.location.href));
  expect(Object.fromEntries(address.searchParams)).toMatchObject(ids);
  expect(lines).toContain(`"uid":"${ids.uid}"`);
  expect(lines).not.toContain(address.searchParams.get('plovrek'));
});

test('a host that does not answer costs two seconds and the stored copy, no more', async ({ page, host }) => {
  await page.clock.install();
  await stopClock(page);
  await host.open({ silent: 'storage' });
  await expect.poll(() => host.messages('ReadDataV2')).toHaveLength(2);
  await page.clock.runFor(1900);
  expect(await host.messages('onAppLoaded')).toEqual([]);
  await page.clock.runFor(200);
  await expect.poll(() => host.messages('onAppLoaded')).toHaveLength(1);
});

test('events that the phone has stored are there with the first drawing', async ({ page, host }) => {
  await host.open();
  const event = 'Обед с Никитой';
  await expect.poll(async () => JSON.stringify(await host.messages('StoreDataV2'))).toContain(event);
  await page.addInitScript(() => {
    new MutationObserver((_changes, observer) => {
      const text = document.querySelector('#root')?.textContent;
      if (!text) return;
      observer.disconnect();
      document.documentElement.dataset.firstDrawing = text;
    }).observe(document, { childList: true, subtree: true });
  });
  await page.reload();
  await expect(host.client.locator('html')).toHaveAttribute('data-first-drawing', new RegExp(event));
});

test('a host whose methods fail has its calendar all the same', async ({ page }) => {
  await page.addInitScript(() => {
    const fail = () => {
      throw new Error('not now');
    };
    window.CalendarJsBridge = { SendLog: fail, HideSpinner: fail, onRouteChange: fail, onAppLoaded: fail };
  });
  await page.goto('/');
  await expect(page.getByText('сегодня')).toBeVisible();
  await page.getByRole('button', { name: 'Приглашения' }).click();
  await expect(page.locator('[data-test-id="inbox-grid"]')).toBeVisible();
});

test('the host hears what is wrong although the code of the first page is missing, too', async ({
  page,
  host,
  world,
}) => {
  await page.route(/DayEventsPage/, (route) => route.abort());
  await world.answer({ operation: 'UserQuery', drop: true });
  await host.open({}, '/day/2024/3/5');
  await expect.poll(() => host.messages('onErrorOccurred')).toHaveLength(1);
  await page.unrouteAll();
  await expect.poll(() => host.messages('onRouteChange')).toHaveLength(1);
  const names = await page.evaluate(() => window.hostApp.messages.map(({ name }) => name));
  expect(names.filter((name) => /^on/.test(name))).toEqual([
    'onAppLoaded',
    'onErrorOccurred',
    'onRouteChange',
  ]);
});

test('a plain page does not stay white for a server that hangs', async ({ page, world }) => {
  await page.clock.install();
  await world.answer({ operation: 'UserQuery', delay: 60_000 });
  await page.goto('/');
  await expect.poll(() => world.log('UserQuery')).toHaveLength(1);
  await page.clock.fastForward(10_000);
  await expect(page.getByText('сегодня')).toBeVisible();
});

test('an unreadable stored copy is written anew', async ({ page, world }) => {
  const key = `quillon-storage/calendar-cache-${email}`;
  await page.addInitScript(
    ([name]) => {
      if (!sessionStorage.seen) localStorage.setItem(name, '{"ROOT_QUERY":');
      sessionStorage.seen = 'yes';
    },
    [key] as const,
  );
  await page.goto('/');
  await expect.poll(() => world.log('CalendarsQuery')).toHaveLength(1);
  await expect
    .poll(() => page.evaluate((name) => localStorage.getItem(name), key))
    .toContain('"__typename":"Calendar"');
});

test('a lapsed session is renewed without a word to the user', async ({ page, context, world }) => {
  // With a stored copy, the page would ask for less.
  await page.addInitScript(() => localStorage.clear());
  await page.goto('/');
  await expect.poll(() => world.log('CalendarsQuery')).toHaveLength(1);
  for (const [cookie, path, method] of [
    ['calendarapi_csrf', '/graphql', 'GET'],
    ['calendar_session', '/sdc', 'GET'],
  ] as const) {
    // An open page would ask on, and renew the session itself.
    await page.goto('about:blank');
    await context.clearCookies({ name: cookie });
    await world.reset();
    await page.goto('/');
    await expect.poll(() => world.log('CalendarsQuery')).toHaveLength(1);
    const renewals = (await world.log()).filter(
      (entry) => entry.path.split('?')[0] === path && entry.method === method,
    );
    expect(renewals, cookie).toHaveLength(1);
    // Refused, sent again, and once more by the final client.
    await expect.poll(() => world.log('UserQuery'), cookie).toHaveLength(3);
  }
});

test('without a login a plain page leads to the account page', async ({ page }) => {
  await page.goto('/account/');
  await page.request.post('/account/logout');
  // The client may leave before the page has loaded.
  await page.goto('/', { waitUntil: 'commit' });
  await expect(page).toHaveURL(/\/account\/login\?page=/);
});

test('without a login the host is asked for one, and then everything that waited goes out once', async ({
  page,
  host,
  world,
}) => {
  await page.goto('/account/');
  await page.request.post('/account/logout');
  await host.open({ silent: 'login' });
  await expect.poll(() => host.messages('HandleAuthError')).not.toHaveLength(0);
  await expect.poll(() => world.log('CalendarsQuery')).toHaveLength(1);
  await page.request.post('/account/login');
  await host.send('GetAuthSuccess');
  await host.send('GetAuthSuccess');
  await expect.poll(() => host.messages('StoreDataV2')).toHaveLength(1);
  expect(await world.log('UserQuery')).toHaveLength(2);
  expect(await world.log('CalendarsQuery')).toHaveLength(2);
});

test('in the messenger requests wait for its token, and a refused one is renewed once for all', async ({
  page,
  host,
  world,
}) => {
  await host.open({ source: 'konvo', silent: 'tokens' });
  await expect.poll(() => host.messages('RefreshOauthToken')).toHaveLength(1);
  expect(await world.log('calendar')).toEqual([]);

  await world.answer(tokenError('UserQuery'));
  await world.answer(tokenError('CalendarsQuery'));
  const getToken = async () => (await page.request.post('/host/token?scheme=KonvoToken')).text();
  await host.send('SetOauthToken', await getToken());
  await expect.poll(() => host.messages('RefreshOauthToken')).toHaveLength(2);
  await host.send('SetOauthToken', await getToken());
  await expect.poll(() => host.messages('StoreDataV2')).toHaveLength(1);
  expect(await host.messages('RefreshOauthToken')).toHaveLength(2);
  expect(await world.log('UserQuery')).toHaveLength(2);
  expect(await world.log('CalendarsQuery')).toHaveLength(2);
});

test('a messenger that hands out its token only when asked is asked, even before the client knows its user', async ({
  page,
  host,
  world,
}) => {
  await host.open({ source: 'konvo', silent: 'tokens', email: '' });
  await expect.poll(() => host.messages('RefreshOauthToken'), { timeout: 15_000 }).toHaveLength(1);
  expect(await world.log('calendar')).toEqual([]);
  const token = await page.request.post('/host/token?scheme=KonvoToken');
  await host.send('SetOauthToken', await token.text());
  await expect(host.client.getByText('сегодня')).toBeVisible();
  expect(await host.messages('RefreshOauthToken')).toHaveLength(1);
});

test('a refresh that the host never answers is given up, and what waited goes out', async ({
  page,
  host,
  world,
}) => {
  await host.open({ source: 'konvo', silent: 'tokens' });
  await expect.poll(() => host.messages('RefreshOauthToken')).toHaveLength(1);
  await page.clock.install();
  await stopClock(page);
  await world.answer(tokenError('UserQuery'));
  const token = await page.request.post('/host/token?scheme=KonvoToken');
  await host.send('SetOauthToken', await token.text());
  await expect.poll(() => host.messages('RefreshOauthToken')).toHaveLength(2);
  await page.clock.runFor(29_000);
  expect(await world.log('UserQuery')).toHaveLength(1);
  await page.clock.runFor(2000);
  await expect.poll(() => world.log('UserQuery')).toHaveLength(2);
});

for (const { name, path, body, reloads } of [
  { name: 'a new build reloads a hidden page', path: '/', body: { build: 'next' }, reloads: true },
  { name: 'an HTML page is no new build', path: '/', body: '<!doctype html>', reloads: false },
  { name: 'a form in view is never reloaded', path: '/create', body: { build: 'next' }, reloads: false },
]) {
  test(name, async ({ page, world }) => {
    await page.clock.install();
    await page.goto(path);
    await expect.poll(() => world.log('CalendarsQuery')).not.toHaveLength(0);
    await world.answer({ path: '/asset-manifest.json', status: 200, body, times: 9 });
    await page.clock.runFor(6000);
    const reload = reloads && page.waitForEvent('load');
    await page.evaluate(() => {
      Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
      document.dispatchEvent(new Event('visibilitychange'));
    });
    await expect.poll(() => world.log('/asset-manifest.json')).toHaveLength(1);
    if (reloads) {
      await reload;
      expect(await world.log('page')).toHaveLength(3);
    } else {
      await page.clock.runFor(10_000);
      expect(await world.log('page')).toHaveLength(2);
    }
  });
}

test('the first scripts are asked for with the page, and only once', async ({ page }) => {
  const scripts: string[] = [];
  page.on('request', (request) => {
    const [, name] = /(index|runtime|polyfills)-legacy/.exec(request.url()) ?? [];
    if (name) scripts.push(name);
  });
  await page.goto('/');
  await expect(page.getByText('сегодня')).toBeVisible();
  expect(scripts).toEqual(['index', 'runtime', 'polyfills']);
});

for (const script of ['polyfills-legacy', 'index-legacy']) {
  test(`a page whose ${script} did not come through loads anew`, async ({ page }) => {
    await page.route(new RegExp(script), (route) => route.abort('internetdisconnected'), { times: 2 });
    await page.goto('/');
    await expect(page.getByText('сегодня')).toBeVisible();
  });
}

test('who opens the calendar offline sees it as soon as the phone is back online', async ({
  page,
  context,
  world,
}) => {
  await page.route('/graphql', (route) => route.abort('internetdisconnected'));
  await page.goto('/');
  await expect.poll(() => world.log('page')).not.toHaveLength(0);
  await page.waitForTimeout(1000);
  await context.setOffline(true);
  await page.unrouteAll();
  await context.setOffline(false);
  await expect(page.getByText('сегодня')).toBeVisible();
  // The form's store hears of the user and the calendars late, too.
  await expect.poll(() => world.log('CalendarsQuery')).toHaveLength(1);
});

test('whoever opens the calendar with a bad connection waits for seconds, not for the next poll', async ({
  page,
  world,
}) => {
  await page.clock.install();
  await world.answer({ operation: 'HiddenCalendarsUserQuery', drop: true });
  await world.answer({ operation: 'FetchEvents', drop: true, times: 2 });
  await page.goto('/');
  await expect.poll(() => world.log('FetchEvents')).toHaveLength(2);
  await page.waitForLoadState('networkidle');
  await page.clock.fastForward(5000);
  await expect(page.getByText('сегодня')).toBeVisible();
});

test('a stored copy that cannot be drawn is given up for fresh data', async ({ page, world }) => {
  const key = `quillon-storage/calendar-cache-${email}`;
  const stored = () => page.evaluate((name) => localStorage.getItem(name) ?? '', key);
  await page.goto('/');
  await expect.poll(stored).toContain('"attendeesConnection":{');
  const broken = (await stored()).replaceAll('"attendeesConnection":{', '"attendeesConnection":null,"_":{');
  // The page writes its own copy until it has been left.
  await page.goto('/account/');
  await page.evaluate(([name, text]) => localStorage.setItem(name, text), [key, broken] as const);
  await world.reset();
  await page.goto('/');
  await expect(page.getByText('сегодня')).toBeVisible();
  await expect.poll(stored).toContain('"attendeesConnection":{');
});
