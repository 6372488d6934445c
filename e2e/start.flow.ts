/*
 * Checks how the calendar client starts, in a plain page and inside a simulated host, and how it
 * recovers from lost logins, failed requests, broken caches and new builds. Tests set up failures
 * through `world` for the server and `host` for the messenger, open the client, and then read back
 * what both sides logged. Polling on a log entry marks the point that startup has reached, so
 * exact counts are read after such a poll. Tests about timeouts replace the page's clock and move
 * it by hand.
 */
import { expect, stopClock, test } from './fixtures';

const email = 'anna.sokolova@example.com';

/**
 * Makes the server answer one operation as if the access token were rejected. The message
 * `token_invalid` is what leads the client to ask for a new token in the tests below.
 */
const tokenError = (operation: string) => ({ operation, errors: [{ message: 'token_invalid' }] });

test('a plain page requests the user first, then sends their e-mail with all other requests', async ({
  page,
  world,
}) => {
  await page.goto('/');
  await expect.poll(() => world.log('CalendarsQuery')).toHaveLength(1);
  const [first, ...others] = await world.log('calendar');
  // The address is empty here because it only becomes known from the response to this very
  // request.
  expect([first?.operation, first?.headers['x-email']]).toEqual(['UserQuery', '']);
  // The set collapses equal values, so a single request with another address or an empty one adds
  // a second element and fails. It also fails if no other request was made, because the set is
  // then empty.
  expect(new Set(others.map(({ headers }) => headers['x-email']))).toEqual(new Set([email]));
});

test('the host only receives two storage reads before "onAppLoaded"', async ({ page, host }) => {
  // Both ids have 20 digits, which is more than a JavaScript number can hold exactly. Parsing them
  // as numbers anywhere on the way would change their last digits.
  const ids = { uid: '12345678901234567890', calendar: '98765432109876543210' };
  await host.open({ source: 'konvo', ...ids });
  // By the time the client stores its cache, startup is over, so the messages read below include
  // all that came before "onAppLoaded".
  await expect.poll(() => host.messages('StoreDataV2')).toHaveLength(1);

  const hostMessages = await page.evaluate(() =>
    window.hostApp.messages.map(({ name, args }) => [name, args]),
  );
  // If startup is slow, the client also requests the messenger's token.
  const messages = hostMessages.filter((message) => !JSON.stringify(message).includes('RefreshOauthToken'));
  // Builds four entries, a log line and the read itself for both keys.
  const reads = ['hiddenCalendars', `calendar-cache-${email}`].flatMap((key) => [
    ['SendLog', [`Bridge event called ReadDataV2 with params: ["${key}"]`]],
    ['ReadDataV2', [key]],
  ]);
  // The two reads may come in either order. Since four different entries must fit into four
  // places, nothing else can come before "onAppLoaded".
  expect(messages.slice(0, 4)).toEqual(expect.arrayContaining(reads));
  // Here the order counts: the log line announces the message that follows it.
  expect(messages.slice(4, 6)).toEqual([
    ['SendLog', ['Bridge event called onAppLoaded with params: []']],
    ['onAppLoaded', []],
  ]);

  const lines = messages.flatMap(([name, args]) => (name === 'SendLog' ? String(args) : [])).join('\n');
  // Evaluated on an element of the client, so that the address is that of the client's own
  // document and not of the page around it.
  const address = new URL(await host.client.locator('#root').evaluate(() => window.location.href));
  expect(Object.fromEntries(address.searchParams)).toMatchObject(ids);
  // The quotes around the id show that it is still a string in the log.
  expect(lines).toContain(`"uid":"${ids.uid}"`);
  // The value is taken from the client's address, and must not reach the host's log.
  expect(lines).not.toContain(address.searchParams.get('plovrek'));
});

test('the client starts without stored data if the host does not respond within two seconds', async ({
  page,
  host,
}) => {
  // Installed before the client loads, so that the startup timer already runs on the controlled
  // clock. Otherwise `runFor` would have no effect on it.
  await page.clock.install();
  await stopClock(page);
  await host.open({ silent: 'storage' });
  await expect.poll(() => host.messages('ReadDataV2')).toHaveLength(2);
  // 1900 ms is just below the limit and the next step ends at 2100 ms, so the wait must end
  // between the two.
  await page.clock.runFor(1900);
  expect(await host.messages('onAppLoaded')).toEqual([]);
  await page.clock.runFor(200);
  await expect.poll(() => host.messages('onAppLoaded')).toHaveLength(1);
});

test('events stored on the phone are shown in the first render', async ({ page, host }) => {
  await host.open();
  const event = 'Обед с Никитой';
  await expect.poll(async () => JSON.stringify(await host.messages('StoreDataV2'))).toContain(event);
  // Registered after the first opening, so it takes effect with the reload. It runs before the
  // page's own scripts and therefore can't miss the first render.
  await page.addInitScript(() => {
    new MutationObserver((_changes, observer) => {
      const text = document.querySelector('#root')?.textContent;
      // The root is empty until something is rendered, so changes up to then are ignored.
      if (!text) return;
      // Stops at the first text. Later renders, which may contain events from the server, can't
      // overwrite the recorded one.
      observer.disconnect();
      document.documentElement.dataset.firstRender = text;
    }).observe(document, { childList: true, subtree: true });
  });
  await page.reload();
  // A regular expression is used because the attribute holds the whole text of the page, and a
  // plain string would have to equal it.
  await expect(host.client.locator('html')).toHaveAttribute('data-first-render', new RegExp(event));
});

test('the calendar works even if the methods of the host throw', async ({ page }) => {
  await page.addInitScript(() => {
    const fail = () => {
      throw new Error('not now');
    };
    // None of these four is in `methodsThatThrow`, so the bridge reports the error in the console
    // and carries on.
    window.CalendarJsBridge = { SendLog: fail, HideSpinner: fail, onRouteChange: fail, onAppLoaded: fail };
  });
  await page.goto('/');
  await expect(page.getByText('сегодня')).toBeVisible();
  await page.getByRole('button', { name: 'Приглашения' }).click();
  await expect(page.locator('[data-test-id="inbox-grid"]')).toBeVisible();
});

test('the host is notified of an error, even if the code of the first page is missing', async ({
  page,
  host,
  world,
}) => {
  // Aborts the script of the day page, so the client has to report the error without the code of
  // the page it was opened on.
  await page.route(/DayEventsPage/, (route) => route.abort());
  await world.overrideResponse({ operation: 'UserQuery', drop: true });
  await host.open({}, '/day/2024/3/5');
  await expect.poll(() => host.messages('onErrorOccurred')).toHaveLength(1);
  // The script can be loaded from here on. The route change that follows shows that the client
  // recovers without being opened again.
  await page.unrouteAll();
  await expect.poll(() => host.messages('onRouteChange')).toHaveLength(1);
  const names = await page.evaluate(() => window.hostApp.messages.map(({ name }) => name));
  // Log lines and storage messages are filtered out by their names. The rest must start with
  // "onAppLoaded", since other messages are queued until it has been sent.
  expect(names.filter((name) => /^on/.test(name))).toEqual([
    'onAppLoaded',
    'onErrorOccurred',
    'onRouteChange',
  ]);
});

test('a plain page does not stay blank if the server does not respond', async ({ page, world }) => {
  await page.clock.install();
  // The response is held back for 60 seconds, far longer than the 10 by which the page's clock is
  // moved, so the calendar has to appear without it.
  await world.overrideResponse({ operation: 'UserQuery', delay: 60_000 });
  await page.goto('/');
  // The clock may only jump once the request is under way, or the timers that depend on it might
  // not exist yet.
  await expect.poll(() => world.log('UserQuery')).toHaveLength(1);
  await page.clock.fastForward(10_000);
  await expect(page.getByText('сегодня')).toBeVisible();
});

test('an unreadable stored cache is replaced', async ({ page, world }) => {
  const key = `quillon-storage/calendar-cache-${email}`;
  await page.addInitScript(
    ([name]) => {
      // The text is JSON that breaks off after a key, so parsing it throws. Init scripts run on
      // every load, and the mark in `sessionStorage` keeps a reload from damaging the cache a
      // second time.
      if (!sessionStorage.seen) localStorage.setItem(name, '{"ROOT_QUERY":');
      sessionStorage.seen = 'yes';
    },
    [key] as const,
  );
  await page.goto('/');
  await expect.poll(() => world.log('CalendarsQuery')).toHaveLength(1);
  // The damaged text contains no calendar, so finding one shows that the client has written a new
  // cache.
  await expect
    .poll(() => page.evaluate((name) => localStorage.getItem(name), key))
    .toContain('"__typename":"Calendar"');
});

test('an expired session is renewed silently', async ({ page, context, world }) => {
  // With a stored cache, the page would send fewer requests.
  await page.addInitScript(() => localStorage.clear());
  await page.goto('/');
  await expect.poll(() => world.log('CalendarsQuery')).toHaveLength(1);
  // Each round removes one of two cookies, and names the request that has to restore it.
  for (const [cookie, path, method] of [
    ['calendarapi_csrf', '/graphql', 'GET'],
    ['calendar_session', '/sdc', 'GET'],
  ] as const) {
    // Leave the page, because it would keep sending requests and renew the session itself.
    await page.goto('about:blank');
    await context.clearCookies({ name: cookie });
    // Starts the log afresh, so that the counts below cover this round alone.
    await world.reset();
    await page.goto('/');
    await expect.poll(() => world.log('CalendarsQuery')).toHaveLength(1);
    // The path is compared without its query string, and the method is checked too, because
    // `/graphql` also receives the operations.
    const renewals = (await world.log()).filter(
      (entry) => entry.path.split('?')[0] === path && entry.method === method,
    );
    // The cookie's name is passed as the message, so that a failure shows which round it belongs
    // to.
    expect(renewals, cookie).toHaveLength(1);
    // The rejected request, its retry, and one request of the final client.
    await expect.poll(() => world.log('UserQuery'), cookie).toHaveLength(3);
  }
});

test('a plain page redirects to the account page if the user is not signed in', async ({ page }) => {
  await page.goto('/account/');
  await page.request.post('/account/logout');
  // The client may navigate away before the page has loaded.
  await page.goto('/', { waitUntil: 'commit' });
  // The address of the login page carries a `page` parameter, which the pattern requires as well.
  await expect(page).toHaveURL(/\/account\/login\?page=/);
});

test('the host is asked for a missing login, and pending requests are then sent once', async ({
  page,
  host,
  world,
}) => {
  await page.goto('/account/');
  await page.request.post('/account/logout');
  // The host doesn't answer the login request by itself, which lets the test choose when the login
  // is back.
  await host.open({ silent: 'login' });
  await expect.poll(() => host.messages('HandleAuthError')).not.toHaveLength(0);
  // Both queries must have been sent without a login before it is restored, so that both are
  // pending when the event arrives.
  await expect.poll(() => world.log('CalendarsQuery')).toHaveLength(1);
  await page.request.post('/account/login');
  await host.send('GetAuthSuccess');
  // The repeated event must have no effect. If it sent the pending requests again, the counts
  // below would be 3 instead of 2.
  await host.send('GetAuthSuccess');
  await expect.poll(() => host.messages('StoreDataV2')).toHaveLength(1);
  // One rejected request and one retry.
  expect(await world.log('UserQuery')).toHaveLength(2);
  expect(await world.log('CalendarsQuery')).toHaveLength(2);
});

test('requests wait for the token of the messenger, and a rejected token is renewed only once', async ({
  page,
  host,
  world,
}) => {
  await host.open({ source: 'konvo', silent: 'tokens' });
  await expect.poll(() => host.messages('RefreshOauthToken')).toHaveLength(1);
  // The token has been requested but not delivered, and until then no calendar request may go out.
  expect(await world.log('calendar')).toEqual([]);

  // Both overrides are in place before the token is delivered, so the first attempt of either
  // query is rejected.
  await world.overrideResponse(tokenError('UserQuery'));
  await world.overrideResponse(tokenError('CalendarsQuery'));
  const getToken = async () => (await page.request.post('/host/token?scheme=KonvoToken')).text();
  await host.send('SetOauthToken', await getToken());
  // The first request was made at startup and the second is the renewal. Two rejected queries must
  // share that one renewal.
  await expect.poll(() => host.messages('RefreshOauthToken')).toHaveLength(2);
  await host.send('SetOauthToken', await getToken());
  await expect.poll(() => host.messages('StoreDataV2')).toHaveLength(1);
  // Checked again after the data has been stored, to catch a renewal that comes late.
  expect(await host.messages('RefreshOauthToken')).toHaveLength(2);
  expect(await world.log('UserQuery')).toHaveLength(2);
  expect(await world.log('CalendarsQuery')).toHaveLength(2);
});

test('the token of the messenger is requested, even before the user has been loaded', async ({
  page,
  host,
  world,
}) => {
  // Without an e-mail in the launch parameters, the client doesn't know the user when it needs the
  // token.
  await host.open({ source: 'konvo', silent: 'tokens', email: '' });
  await expect.poll(() => host.messages('RefreshOauthToken'), { timeout: 15_000 }).toHaveLength(1);
  // No calendar request has been sent at this point, so the token can't have been requested in
  // response to a rejected one.
  expect(await world.log('calendar')).toEqual([]);
  const token = await page.request.post('/host/token?scheme=KonvoToken');
  await host.send('SetOauthToken', await token.text());
  await expect(host.client.getByText('сегодня')).toBeVisible();
  expect(await host.messages('RefreshOauthToken')).toHaveLength(1);
});

test('a token refresh that the host ignores times out, and pending requests are sent', async ({
  page,
  host,
  world,
}) => {
  await host.open({ source: 'konvo', silent: 'tokens' });
  await expect.poll(() => host.messages('RefreshOauthToken')).toHaveLength(1);
  // Installed after the first token request but before the second, whose timeout is the one under
  // test and must run on the controlled clock.
  await page.clock.install();
  await stopClock(page);
  await world.overrideResponse(tokenError('UserQuery'));
  const token = await page.request.post('/host/token?scheme=KonvoToken');
  await host.send('SetOauthToken', await token.text());
  await expect.poll(() => host.messages('RefreshOauthToken')).toHaveLength(2);
  // After 29 seconds the rejected request is still waiting. The next step ends at 31 seconds, so
  // the timeout must fall between the two.
  await page.clock.runFor(29_000);
  expect(await world.log('UserQuery')).toHaveLength(1);
  await page.clock.runFor(2000);
  await expect.poll(() => world.log('UserQuery')).toHaveLength(2);
});

// Against the first case, the second changes only the response and the third the path and with it
// the page. Neither may lead to a reload.
for (const { name, path, body, reloads } of [
  { name: 'a new build reloads a hidden page', path: '/', body: { build: 'next' }, reloads: true },
  { name: 'an HTML response does not reload the page', path: '/', body: '<!doctype html>', reloads: false },
  { name: 'a new build does not reload a form', path: '/create', body: { build: 'next' }, reloads: false },
]) {
  test(name, async ({ page, world }) => {
    await page.clock.install();
    await page.goto(path);
    await expect.poll(() => world.log('CalendarsQuery')).not.toHaveLength(0);
    // Set after the page has loaded, so that the running client belongs to the old build and
    // learns of the new one later.
    await world.overrideResponse({ path: '/asset-manifest.json', status: 200, body, times: 9 });
    await page.clock.runFor(6000);
    // The wait starts before the page is hidden, because a load event that came earlier would be
    // missed. It is awaited further down.
    const reload = reloads && page.waitForEvent('load');
    await page.evaluate(() => {
      // The property on the document itself hides the browser's getter. A reload creates a new
      // document and so removes it.
      Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
      document.dispatchEvent(new Event('visibilitychange'));
    });
    await expect.poll(() => world.log('/asset-manifest.json')).toHaveLength(1);
    if (reloads) {
      await reload;
      // One more page entry than in the cases without a reload, which end with 2. A reload loop
      // would add further ones.
      expect(await world.log('page')).toHaveLength(3);
    } else {
      // Leaves time for a delayed reload before its absence is checked.
      await page.clock.runFor(10_000);
      expect(await world.log('page')).toHaveLength(2);
    }
  });
}

test('the first scripts are requested together with the page, and only once', async ({ page }) => {
  const scripts: string[] = [];
  // Listens before navigation, or the earliest requests would be missed.
  page.on('request', (request) => {
    const [, name] = /(index|runtime|polyfills)-legacy/.exec(request.url()) ?? [];
    if (name) scripts.push(name);
  });
  await page.goto('/');
  await expect(page.getByText('сегодня')).toBeVisible();
  // The list keeps order and duplicates, so a script that is requested a second time fails the
  // test.
  expect(scripts).toEqual(['index', 'runtime', 'polyfills']);
});

for (const script of ['polyfills-legacy', 'index-legacy']) {
  test(`a page whose ${script} failed to load reloads itself`, async ({ page }) => {
    // The first two requests for the script fail. The route then no longer applies, and the next
    // attempt gets through.
    await page.route(new RegExp(script), (route) => route.abort('internetdisconnected'), { times: 2 });
    await page.goto('/');
    await expect(page.getByText('сегодня')).toBeVisible();
  });
}

test('a calendar that was opened offline is shown as soon as the phone is back online', async ({
  page,
  context,
  world,
}) => {
  await page.route('/graphql', (route) => route.abort('internetdisconnected'));
  await page.goto('/');
  await expect.poll(() => world.log('page')).not.toHaveLength(0);
  // Gives the client real time to run into the failed requests before the network changes.
  await page.waitForTimeout(1000);
  await context.setOffline(true);
  // The route is removed while the browser is offline. If it were removed earlier, a retry could
  // succeed before the phone is back online, and the test would prove nothing.
  await page.unrouteAll();
  await context.setOffline(false);
  await expect(page.getByText('сегодня')).toBeVisible();
  // The form store also gets the user and the calendars now.
  await expect.poll(() => world.log('CalendarsQuery')).toHaveLength(1);
});

test('events that failed to load at startup are requested again before the next poll', async ({
  page,
  world,
}) => {
  await page.clock.install();
  await world.overrideResponse({ operation: 'HiddenCalendarsUserQuery', drop: true });
  // Both dropped attempts are awaited below, so the events that are finally shown come from a
  // later request.
  await world.overrideResponse({ operation: 'FetchEvents', drop: true, times: 2 });
  await page.goto('/');
  await expect.poll(() => world.log('FetchEvents')).toHaveLength(2);
  await page.waitForLoadState('networkidle');
  // Five seconds on the page's clock must be enough to trigger the next attempt.
  await page.clock.fastForward(5000);
  await expect(page.getByText('сегодня')).toBeVisible();
});

test('a stored cache that cannot be rendered is replaced by fresh data', async ({ page, world }) => {
  const key = `quillon-storage/calendar-cache-${email}`;
  // The empty string stands in while nothing is stored, so that `toContain` can keep polling.
  const stored = () => page.evaluate((name) => localStorage.getItem(name) ?? '', key);
  await page.goto('/');
  await expect.poll(stored).toContain('"attendeesConnection":{');
  // Turns `"attendeesConnection":{…}` into `"attendeesConnection":null,"_":{…}`. The braces still
  // match, so the cache can be parsed and the failure only comes when it is used.
  const broken = (await stored()).replaceAll('"attendeesConnection":{', '"attendeesConnection":null,"_":{');
  // Leave the page, because it would overwrite the stored cache with its own.
  await page.goto('/account/');
  await page.evaluate(([name, text]) => localStorage.setItem(name, text), [key, broken] as const);
  await world.reset();
  await page.goto('/');
  await expect(page.getByText('сегодня')).toBeVisible();
  // The damaged text no longer contains this sequence, so finding it again means that the cache
  // was replaced.
  await expect.poll(stored).toContain('"attendeesConnection":{');
});
