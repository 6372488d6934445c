/*
 * Runs the client inside a host page, and also as a plain page or a separate web view, and checks
 * the messages exchanged with the host. `host.send` passes a command to the client, and
 * `host.messages` returns the argument lists of the recorded calls with a given name. Since
 * messages arrive asynchronously, tests usually poll for one that proves a step is finished, then
 * check the rest directly. Comparing whole lists also catches duplicate and surplus messages.
 */
import { expect, holdRequests, test } from './fixtures';

/**
 * Both are argument lists of a single `onRouteChange` call, so a history with one call equals
 * `[agenda]`, not `agenda`.
 */
const agenda = ['agenda', null, true, false, false];
const calendars = ['unknown', 'Настройка календарей', false, false, true];

test('the host receives "onAppLoaded" first, then the queued messages with the route', async ({
  page,
  host,
}) => {
  await host.open();
  await expect.poll(() => host.messages('onRouteChange')).toEqual([agenda]);
  const messages = await page.evaluate(() => window.hostApp.messages);
  // Log and storage messages are left out, because their position among the others is not what
  // this test checks.
  const names = messages
    .map(({ name }) => name)
    .filter((name) => !/^(SendLog|ReadData|StoreData)/.test(name));
  expect(names.slice(0, 2)).toEqual(['onAppLoaded', 'onRouteChange']);
  expect(await host.messages('SendLog')).toContainEqual(['app_start-android']);
});

test('the client waits for the code of the first page before it sends "onAppLoaded"', async ({
  page,
  host,
  world,
}) => {
  const load = await holdRequests(page, /DayEventsPage/);
  // Not awaited until the code is released, since the test has to look at the messages while the
  // page is still loading.
  const opened = host.open({}, '/day/2024/3/5');
  // This request is sent right before the first render.
  await expect.poll(() => world.log('UserQuery')).not.toHaveLength(0);
  expect(await host.messages('onAppLoaded')).toEqual([]);
  load();
  await opened;
  await expect.poll(() => host.messages('onRouteChange')).toEqual([['day', null, true, false, false]]);
  expect(await host.messages('onAppLoaded')).toHaveLength(1);
});

test('a page is shown on retry if its code could not be loaded at first', async ({ page, host }) => {
  // Aborts one request and lets later ones through, so the page can appear only if the client asks
  // for the code again.
  await page.route(/DayEventsPage/, (route) => route.abort(), { times: 1 });
  await host.open({}, '/day/2024/3/5');
  await expect.poll(() => host.messages('onRouteChange')).toEqual([['day', null, true, false, false]]);
});

test('going back while the code of a page is loading shows the previous page', async ({ page }) => {
  await page.route(/DayEventsPage/, (route) => route.abort());
  await page.goto('/');
  const list = page.locator('[data-test-id="agenda-grid"]');
  await expect(list).toBeVisible();
  // `pushState` fires no `popstate` event, so the client has to notice this change of the URL by
  // itself. The code of the new page is blocked for the whole test, yet the agenda must disappear.
  await page.evaluate(() => window.history.pushState(null, '', '/day/2024/3/5'));
  await expect(list).toBeHidden();
  await page.evaluate(() => window.history.back());
  await expect(list).toBeVisible();
});

test('the back button of the host works while the code of a page is loading', async ({ page, host }) => {
  await page.route(/DayEventsPage/, (route) => route.abort());
  await host.open();
  const list = host.client.locator('[data-test-id="agenda-grid"]');
  await expect(list).toBeVisible();
  await host.send('OpenDayView', Date.now());
  await expect(list).toBeHidden();
  await host.send('BackPressed');
  await expect(list).toBeVisible();
  // `false` means that the client handled the press by going back itself. The next press finds
  // nothing to go back to and is answered with `true`, which tells the host to exit.
  expect(await host.messages('onBackPressed')).toEqual([[false]]);
  await host.send('BackPressed');
  await expect.poll(() => host.messages('onBackPressed')).toEqual([[false], [true]]);
});

for (const address of [
  '/inbox',
  '/?uid=1&calendar=2&source=superapp',
  '/?action=openImportCalendarLinkForm',
  '/tutorial?settings=true',
]) {
  test(`the back button closes a web view that was opened with ${address}`, async ({
    context,
    page,
    world,
  }) => {
    // Keeps the event loading, because going back from a missing event would show the agenda.
    await world.overrideResponse({ operation: 'FetchEvent', delay: 20_000, times: 9 });
    // The init script is added after this page has loaded, so the bridge exists in the view opened
    // later and not in the page that opens it.
    await page.goto('/account/');
    await context.addInitScript(() => {
      const answers: unknown[] = [];
      window.CalendarJsBridge = { onBackPressed: (isExit) => answers.push(isExit) };
      Object.assign(window, { answers });
    });
    // Waiting for the new page starts before `window.open` is called, otherwise its event could be
    // missed.
    const [view] = await Promise.all([
      context.waitForEvent('page'),
      page.evaluate((url) => void window.open(url, '', 'noopener'), address),
    ]);
    // Polling presses the button repeatedly, and presses before the router exists do nothing.
    // Returning the first answer keeps the check strict: after answers of `false` and `true` it
    // still returns `false`, and the test fails.
    const pressBack = () =>
      view.evaluate(() => {
        window.ExternalRouter?.BackPressed?.();
        return (window as unknown as { answers: unknown[] }).answers[0];
      });
    await expect.poll(pressBack).toBe(true);
    await expect(view.locator('[data-test-id="sidebar"]')).toBeHidden();
  });
}

test('the list of calendars covers the page, and the back button closes it with a single response', async ({
  host,
}) => {
  await host.open();
  await expect.poll(() => host.messages('onRouteChange')).toEqual([agenda]);
  const sidebar = host.client.locator('[data-test-id="sidebar"]');
  await expect(sidebar).toBeHidden();

  await host.send('ToggleSidebar');
  await expect(sidebar.getByText('Работа')).toBeVisible();
  // Inside the host the title is sent with the route change, so the list must not show it a second
  // time.
  await expect(sidebar.getByText('Настройка календарей')).toBeHidden();
  expect(await host.messages('onRouteChange')).toEqual([agenda, calendars]);
  // Measured in the client's own window, whose size may differ from that of the surrounding host
  // page.
  const { width, height } = await host.client.locator('html').evaluate(() => ({
    width: window.innerWidth,
    height: window.innerHeight,
  }));
  expect(await sidebar.evaluate((layer) => layer.getBoundingClientRect().toJSON())).toMatchObject({
    x: 0,
    y: 0,
    width,
    height,
  });

  await host.send('BackPressed');
  await expect(sidebar).toBeHidden();
  expect(await host.messages('onBackPressed')).toEqual([[false]]);
  expect(await host.messages('onRouteChange')).toEqual([agenda, calendars, agenda]);

  await host.send('BackPressed');
  await expect.poll(() => host.messages('onBackPressed')).toEqual([[false], [true]]);
});

test('the first render already uses the dark theme, and the host can switch the theme', async ({
  page,
  host,
}) => {
  await page.addInitScript(() => {
    // Init scripts run before the page's own scripts, so the observer sees the first element added
    // to `#root`. It records the background once and disconnects, which makes a brief flash of the
    // light theme visible to the check below.
    new MutationObserver((_, observer) => {
      if (!document.querySelector('#root > *')) return;
      observer.disconnect();
      Object.assign(window, { firstBackground: getComputedStyle(document.body).backgroundColor });
    }).observe(document, { childList: true, subtree: true });
  });
  await host.open({ theme: 'dark' });
  const body = host.client.locator('body');
  await expect(body).toHaveCSS('background-color', 'rgb(25, 25, 26)');
  expect(await body.evaluate(() => (window as unknown as { firstBackground: string }).firstBackground)).toBe(
    'rgb(25, 25, 26)',
  );
  await host.send('SetTheme', 'light');
  await expect(body).toHaveCSS('background-color', 'rgb(255, 255, 255)');
  // Switching must replace the style element. A second one would leave rules of the old theme in
  // the document.
  await expect(host.client.locator('style#theme-style-id')).toHaveCount(1);
});

test('reloading for a new build keeps the page, the host and the theme', async ({ page, host, world }) => {
  await page.clock.install();
  await host.open({ source: 'konvo', theme: 'dark' });
  await host.client.getByRole('button', { name: 'Приглашения' }).click();
  const inbox = host.client.locator('[data-test-id="inbox-grid"]');
  await expect(inbox).toBeVisible();
  await page.clock.runFor(6000);
  await world.reset();
  await world.overrideResponse({ path: '/asset-manifest.json', status: 200, body: { build: 'next' } });
  // An own property on `document` hides the built-in getter, so the client believes it is in the
  // background. The reload creates a new document, which no longer has this override.
  await host.client.locator('html').evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
  });
  // The host page itself is not reloaded and keeps its messages, so the second `onAppLoaded`
  // proves that the client has started again.
  await expect.poll(() => host.messages('onAppLoaded')).toHaveLength(2);
  await expect(inbox).toBeVisible();
  await expect(host.client.locator('body')).toHaveCSS('background-color', 'rgb(25, 25, 26)');
  // Keeps the first word of the header, so "KonvoToken abc" gives "KonvoToken". The comparison
  // also fails if a request has no header, or if there were no requests.
  const schemes = (await world.log('calendar')).map(({ headers }) => headers.authorization?.split(' ')[0]);
  expect(new Set(schemes)).toEqual(new Set(['KonvoToken']));
});

test('a theme that the host sets before the first render is applied', async ({ host }) => {
  // Without a response from the storage, the client renders after two seconds.
  await host.open({ silent: 'storage' });
  const body = host.client.locator('body');
  // The command can be received once `SetTheme` is registered, and sending it earlier could lose
  // it. The silent storage holds back the first render meanwhile.
  await expect.poll(() => body.evaluate(() => 'SetTheme' in (window.ExternalRouter ?? {}))).toBe(true);
  await host.send('SetTheme', 'dark');
  await expect(body).toHaveCSS('background-color', 'rgb(25, 25, 26)');
});

test('a hidden calendar stays hidden after a reload', async ({ page, host }) => {
  const square = () =>
    host.client.locator('[data-test-id="sidebar-calendar-Работа"]').getByRole('button').first();
  await host.open();
  await host.send('ToggleSidebar');
  await square().click();
  await expect(square()).toHaveAttribute('aria-pressed', 'false');
  // The reload must wait until the host has received the new value, or there might be nothing to
  // restore.
  await expect
    .poll(() => host.messages('StoreDataV2'))
    .toContainEqual(['hiddenCalendars', expect.any(String)]);

  await page.reload();
  // Here the host page is reloaded too and its list of messages starts empty, so one `onAppLoaded`
  // is expected, not two.
  await expect.poll(() => host.messages('onAppLoaded')).toHaveLength(1);
  await host.send('ToggleSidebar');
  await expect(square()).toHaveAttribute('aria-pressed', 'false');
  await square().click();
  await expect(square()).toHaveAttribute('aria-pressed', 'true');
});

test('going back from a form that was opened from the list of calendars shows the list', async ({ host }) => {
  await host.open();
  await expect.poll(() => host.messages('onRouteChange')).toEqual([agenda]);
  await host.send('ToggleSidebar');
  await host.client.locator('[data-test-id="sidebar-create-calendar-PERSONAL"]').click();
  await expect(host.client.locator('[data-test-id="sidebar"]')).toBeHidden();
  const form = ['unknown', 'Новый календарь', false, false, true];
  await expect.poll(async () => (await host.messages('onRouteChange')).at(-1)).toEqual(form);

  await host.send('BackPressed');
  await expect(host.client.locator('[data-test-id="sidebar"]')).toBeVisible();
  // The list lies over the agenda and has no path of its own, so the address must be back at the
  // root.
  await expect.poll(() => host.client.locator('html').evaluate(() => window.location.pathname)).toBe('/');
  expect(await host.messages('onBackPressed')).toEqual([[false]]);
  expect((await host.messages('onRouteChange')).at(-1)).toEqual(calendars);
});

test('without the feature flag, the list can only hide and show calendars', async ({ host, world }) => {
  await world.reset({ user: { features: [] } });
  await host.open();
  await host.send('ToggleSidebar');
  // The one remaining button is the square that hides and shows the calendar.
  await expect(
    host.client.locator('[data-test-id="sidebar-calendar-Работа"]').getByRole('button'),
  ).toHaveCount(1);
  await expect(host.client.getByRole('button', { name: /Добавить/ })).toHaveCount(0);
});

test('routes ignore letter case and a trailing slash, and an unknown path shows no page', async ({
  host,
}) => {
  await host.open({}, '/Inbox/');
  await expect
    .poll(() => host.messages('onRouteChange'))
    .toEqual([['inbox', 'Приглашения', false, false, true]]);
  await host.open({ theme: 'dark' }, '/inbox/x');
  await expect.poll(() => host.messages('onAppLoaded')).toHaveLength(1);
  await host.send('BackPressed');
  // The answer to `Ping` shows that the client has got past the earlier `BackPressed`. Without it,
  // the empty lists below could simply mean that the check came too early.
  await host.send('Ping');
  await expect.poll(() => host.messages('Pong')).toHaveLength(1);
  expect(await host.messages('onRouteChange')).toEqual([]);
  expect(await host.messages('onBackPressed')).toEqual([]);
});

test('a browser page has icons with the date and a title above the list, a web view has neither', async ({
  page,
  host,
}) => {
  // Calculated in the test process, while the page uses the browser's time zone. Both need the
  // same zone, or the numbers differ around midnight. The 5th gives `/static/icons/5/`, without a
  // leading zero.
  const day = new Date().getDate();
  await page.goto('/');
  await expect(page.locator('head link[sizes="32x32"]')).toHaveAttribute(
    'href',
    `/static/icons/${day}/favicon-32x32.png`,
  );
  await page.evaluate(() => window.ExternalRouter?.ToggleSidebar?.());
  await expect(page.getByRole('heading', { name: 'Настройка календарей' })).toBeVisible();

  await host.open();
  // A blank document has no icons either, so the count of zero means something only after the
  // client has loaded.
  await expect.poll(() => host.messages('onAppLoaded')).toHaveLength(1);
  await expect(host.client.locator('head link[rel="icon"]')).toHaveCount(0);
});
