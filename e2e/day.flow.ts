/*
 * Tests the day view: swiping between days, keeping scroll positions, loading neighbouring days,
 * tapping gaps and exchanging messages with a host. Tests that need known events empty the world,
 * fill it with `createEvents` and open the page after that. `drag` produces real touch input, and
 * `getScroll` reads where the page ended up. Most dates lie around New Year's Eve, so that a
 * single swipe changes the day, the month and the year.
 */
import type { Page } from '@playwright/test';
import { expect, holdRequests, test } from './fixtures';

/**
 * Months count from zero in `Date`, and the address has no leading zeros: 1 January 2027 becomes
 * `/day/2027/1/1`.
 */
const path = (date: Date) => `/day/${date.getFullYear()}/${date.getMonth() + 1}/${date.getDate()}`;
const NEW_YEARS_EVE = new Date(2026, 11, 31);
/**
 * Gives a local time on New Year's Eve: "9:00" is split into 9 and 0.
 */
const at = (time: string) => {
  const [hours, minutes] = time.split(':').map(Number);
  return new Date(2026, 11, 31, hours, minutes);
};

/** Creates events on New Year's Eve in the default calendar: "9:00-10:10", or "" for an all-day event. */
async function createEvents(page: Page, times: readonly string[]): Promise<void> {
  // The first request for the page signs the user in.
  await page.request.get('/', { headers: { accept: 'text/html' } });
  // The server's cookie has to be repeated in a header with each request. It exists once the page
  // has been fetched.
  const { cookies } = await page.request.storageState();
  const csrf = cookies.find(({ name }) => name === 'calendarapi_csrf')?.value ?? '';
  const send = async (query: string, variables = {}) => {
    const response = await page.request.post('/graphql', {
      headers: { 'x-csrf-token': csrf },
      data: { query, variables },
    });
    const { data, errors } = await response.json();
    // GraphQL can report errors in a response that otherwise succeeds, so the body is checked.
    expect(errors).toBeUndefined();
    return data;
  };
  const { calendars } = await send('{ calendars { uid isDefault } }');
  const calendar = calendars.find(({ isDefault }: { isDefault: boolean }) => isDefault).uid;
  for (const [index, time] of times.entries()) {
    // An empty string splits into one empty part, so both ends are empty and the event becomes an
    // all-day one, bounded by midnights in UTC. Timed events use local time. Numbering restarts at
    // `event-0` with each call, so a second call in the same world would repeat ids.
    const [from = '', to = ''] = time.split('-');
    const event = {
      uid: `event-${index}`,
      title: `Event ${index}`,
      calendar,
      fullDay: !time,
      from: time ? at(from) : '2026-12-31T00:00:00.000Z',
      to: time ? at(to) : '2027-01-01T00:00:00.000Z',
    };
    await send('mutation ($event: EventInput!) { createEvent(event: $event) { uid } }', { event });
  }
}

/** Drags a finger across the screen, starting in a place without events. */
async function drag(page: Page, x: number, y: number): Promise<void> {
  // Raw touch input goes through the DevTools protocol, which ties these tests to Chromium.
  const touch = await page.context().newCDPSession(page);
  const start = { x: 190, y: 420 };
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [start] });
  // Five steps make the movement gradual. For -150 the finger passes x = 160, 130, 100, 70 and 40.
  for (const part of [0.2, 0.4, 0.6, 0.8, 1]) {
    const touchPoints = [{ x: start.x + x * part, y: start.y + y * part }];
    await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
  }
  // The protocol expects an empty list when the last finger is lifted.
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await touch.detach();
}

const getScroll = (page: Page) => page.evaluate(() => document.documentElement.scrollTop);

test('swiping to the next year and back restores the scroll position of the day', async ({ page }) => {
  // Runs before the page's own scripts, so no call to the history escapes the count. The wrappers
  // pass each call on, so navigation still works.
  await page.addInitScript(() => {
    const calls: string[] = [];
    Object.assign(window, { historyCalls: calls });
    for (const name of ['pushState', 'replaceState'] as const) {
      const call = History.prototype[name];
      History.prototype[name] = function (...args) {
        calls.push(name);
        call.apply(this, args);
      };
    }
  });
  await page.goto(path(NEW_YEARS_EVE));
  const day = page.locator('[data-day]');
  await expect(day).toHaveAttribute('data-day', '2026-12-31');
  await page.evaluate(() => window.scrollTo(0, 1234));
  // `splice(0)` returns the calls and empties the list, so each reading covers what happened since
  // the one before.
  const getHistoryCalls = () =>
    page.evaluate(() => (window as unknown as { historyCalls: string[] }).historyCalls.splice(0));
  // Discards the calls made while loading.
  await getHistoryCalls();

  await drag(page, -150, 20);
  await expect(day).toHaveAttribute('data-day', '2027-01-01');
  expect(new URL(page.url()).pathname).toBe('/day/2027/1/1');
  // The new day must not inherit the position of the old one.
  expect(await getScroll(page)).not.toBe(1234);
  // iOS only allows 100 of these calls in 30 seconds.
  expect(await getHistoryCalls()).toEqual(['pushState']);

  await drag(page, 150, -20);
  await expect(day).toHaveAttribute('data-day', '2026-12-31');
  // Exact equality also shows that the 20 pixels of vertical movement in each swipe didn't scroll
  // the day.
  expect(await getScroll(page)).toBe(1234);
});

test('scrolling does not change the day, even if the finger also moves sideways', async ({ page }) => {
  await page.goto(path(NEW_YEARS_EVE));
  await expect(page.locator('[data-day]')).toHaveAttribute('data-day', '2026-12-31');
  await page.evaluate(() => window.scrollTo(0, 1000));
  // The finger moves 160 pixels up and 100 to the left, so the vertical direction has to win. Full
  // scrolling would end near 1160; the limit of 1050 leaves room for the part that is lost before
  // scrolling starts.
  await drag(page, -100, -160);
  await expect.poll(() => getScroll(page)).toBeGreaterThan(1050);
  await expect(page.locator('[data-day]')).toHaveAttribute('data-day', '2026-12-31');
});

test('a swipe shows the events of the next day before the server has responded', async ({ page, world }) => {
  await world.reset({ set: 'empty' });
  await createEvents(page, ['9:00-10:00']);
  await page.goto(path(new Date(2026, 11, 30)));
  await expect.poll(() => world.log('FetchEvents')).toHaveLength(2);
  // The events of the neighbouring day must have arrived before requests are held, since the swipe
  // can show nothing but what is already there.
  await page.waitForLoadState('networkidle');
  await holdRequests(page, /FetchEvents/);
  await drag(page, -150, 0);
  await expect(page.getByText('Event 0')).toBeVisible();
});

test('both neighbouring days are rendered, even if the user swipes before the first response', async ({
  page,
}) => {
  // These requests are not released in this test, so both neighbours have to be rendered without
  // any response.
  await holdRequests(page, /FetchEvents/);
  await page.goto(path(NEW_YEARS_EVE));
  const day = page.locator('[data-day]');
  await expect(day).toHaveAttribute('data-day', '2026-12-31');
  await drag(page, -150, 0);
  await expect(day).toHaveAttribute('data-day', '2027-01-01');
  await expect(page.locator('[data-waiting-day]')).toHaveCount(2);
});

test('tapping between two events opens a form with the time of the gap', async ({ page, host, world }) => {
  await world.reset({ set: 'empty' });
  await createEvents(page, ['9:00-10:10', '10:25-11:00']);
  const query = `from=${encodeURIComponent(at('10:10').toISOString())}&to=${encodeURIComponent(at('10:25').toISOString())}`;
  // The tap is at (10 + 1/3) * 102 = 1054 pixels from the top, with 102 pixels per hour. As 10:20
  // is neither end of the gap, the times in the form must come from the events around it: 10:10
  // and 10:25. The narrow type accepts both a page and the client frame.
  const tapGap = async (root: Pick<Page, 'getByText' | 'locator'>) => {
    await expect(root.getByText('Event 1')).toBeVisible();
    // 10:20, a third of the way down the row of 10:00.
    await root
      .locator('[data-day] > div')
      .first()
      .tap({ position: { x: 100, y: (10 + 20 / 60) * 102 } });
  };

  await host.open({ theme: 'dark' }, path(NEW_YEARS_EVE));
  await tapGap(host.client);
  await expect.poll(() => host.messages('OpenPopup')).toHaveLength(1);
  // Takes the first argument of the first message.
  const [[address]] = (await host.messages('OpenPopup')) as [[string]];
  expect(address).toBe(`${new URL(page.url()).origin}/create?${query}&theme=dark&source=superapp`);

  // Without a host there is nobody to open a popup, so the page itself goes to the form.
  await page.goto(path(NEW_YEARS_EVE));
  await tapGap(page);
  await expect(page).toHaveURL(`/create?${query}&theme=light&source=touch`);
});

test('going back from an event restores the scroll position of the day', async ({ page, world }) => {
  await world.reset({ set: 'empty' });
  await createEvents(page, ['14:00-15:00']);
  await page.goto(path(NEW_YEARS_EVE));
  await page.getByText('Event 0').waitFor();
  await page.evaluate(() => window.scrollTo(0, 1111));
  await page.getByText('Event 0').click();
  await expect(page).toHaveURL(/\/edit\?uid=event-0&calendar=[^&]+&theme=light&source=superapp$/);
  await page.goBack();
  // The position is read once, so the day has to be rendered again before that.
  await expect(page.getByText('Event 0')).toBeVisible();
  expect(await getScroll(page)).toBe(1111);
});

test('a day keeps its scroll position, even if its all-day events load late', async ({ page, world }) => {
  await world.reset({ set: 'empty' });
  // The all-day events take up room that is missing until they load. A position restored too early
  // could therefore be wrong afterwards.
  await createEvents(page, ['', '', '14:00-15:00']);
  await page.goto(path(NEW_YEARS_EVE));
  await page.getByText('Event 2').waitFor();
  await page.evaluate(() => window.scrollTo(0, 1111));
  await drag(page, -150, 0);
  await expect(page.locator('[data-day]')).toHaveAttribute('data-day', '2027-01-01');
  // Far enough away for the cache to drop the day.
  const farAway = page.waitForResponse((response) => !!response.request().postData()?.includes('"2027-05-'));
  // Month 5 is June, so this opens 1 June. The request awaited above contains a date in May
  // because the day before is loaded as well.
  await page.evaluate((address) => window.history.pushState(null, '', address), path(new Date(2027, 5, 1)));
  await farAway;
  const releaseRequests = await holdRequests(page, /FetchEvents/);
  // Two steps back: from 1 June to 1 January, which the swipe added, and on to 31 December.
  await page.evaluate(() => window.history.go(-2));
  await expect(page.locator('[data-day]')).toHaveAttribute('data-day', '2026-12-31');
  // Proves that the cache has dropped the day. Otherwise the events would not load late and the
  // test would check nothing.
  await expect(page.getByText('Event 2')).toHaveCount(0);
  releaseRequests();
  await expect(page.getByText('Event 2')).toBeVisible();
  expect(await getScroll(page)).toBe(1111);
});

test('all-day events that are scrolled under the header are counted', async ({ page, world }) => {
  await world.reset({ set: 'empty' });
  await createEvents(page, ['', '', '', '']);
  await page.goto(path(NEW_YEARS_EVE));
  await expect(page.getByText(/^Event/)).toHaveCount(4);
  // One pixel separates the two values, which pins down where the third event starts to count as
  // hidden.
  for (const [scroll, counter] of [
    [57, '+2'],
    [58, '+3'],
  ] as const) {
    await page.evaluate((top) => window.scrollTo(0, top), scroll);
    await expect(page.getByText(/^\+\d$/)).toHaveText(counter);
  }
  await page.getByText('+3').click();
  await expect(page.getByText(/^\+\d$/)).toHaveCount(0);
  // Tapping the counter scrolls to the top, where all four events are visible and no counter is
  // needed.
  expect(await getScroll(page)).toBe(0);
});

test('the host is notified of the route, the end of loading and each new day, and can refresh the events', async ({
  page,
  host,
  world,
}) => {
  await host.open({}, path(NEW_YEARS_EVE));
  const day = host.client.locator('[data-day]');
  await expect(day).toHaveAttribute('data-day', '2026-12-31');
  await expect.poll(() => host.messages('HideSpinner')).not.toHaveLength(0);
  expect(await host.messages('onRouteChange')).toEqual([['day', null, true, false, false]]);

  await drag(page, -150, 0);
  await expect(day).toHaveAttribute('data-day', '2027-01-01');
  // The date is sent as the timestamp of local midnight.
  expect(await host.messages('onDateChanged')).toEqual([[new Date(2027, 0, 1).getTime()]]);
  expect(await host.messages('onRouteChange')).toHaveLength(1);

  // All requests caused by opening and swiping have to be logged first, so that the fifth is
  // certainly the refresh.
  await expect.poll(() => world.log('FetchEvents')).toHaveLength(4);
  await host.send('Poll');
  await expect.poll(() => world.log('FetchEvents')).toHaveLength(5);
  const { variables, headers } = (await world.log('FetchEvents')).at(-1)!;
  // The refresh reaches back to 29 December, three days before the day on screen.
  expect(variables).toMatchObject({ from: new Date(2026, 11, 29).toISOString() });
  expect(headers['x-force-readonly']).toBe('false');
  await expect(day).toHaveAttribute('data-day', '2027-01-01');

  // A day that isn't cached: one message when the page waits for its events, one when they are there.
  const { length } = await host.messages('HideSpinner');
  await host.send('OpenDayView', new Date(2027, 3, 1).getTime());
  await expect.poll(() => host.messages('HideSpinner')).toHaveLength(length + 2);

  await host.send('BackPressed');
  await expect.poll(() => host.messages('onBackPressed')).toEqual([[true]]);
});

test.describe('on the day when summer time ends', () => {
  test.use({ timezoneId: 'Europe/Berlin' });

  test('the line of the current time matches the hour labels', async ({ page }) => {
    // Clocks go back an hour that night, so 13 hours have passed since midnight at 12:00. A line
    // placed by elapsed time would sit at 13:00.
    await page.clock.setFixedTime('2026-10-25T12:00:00+01:00');
    await page.goto('/day/2026/10/25');
    const getBox = async (text: string) =>
      (await page.getByText(text, { exact: true }).first().boundingBox())!;
    await expect(page.locator('[data-today=true]')).toBeVisible();
    const eleven = await getBox('11:00');
    const thirteen = await getBox('13:00');
    const line = (await page.locator('[data-today=true] > div').last().boundingBox())!;
    // Halfway between the centres of the labels 11:00 and 13:00 is where noon belongs. The
    // tolerance of 3 pixels is far less than the height of an hour.
    const middle = (eleven.y + eleven.height / 2 + thirteen.y + thirteen.height / 2) / 2;
    expect(Math.abs(line.y + line.height / 2 - middle)).toBeLessThan(3);
  });
});
