import type { FrameLocator, Page } from '@playwright/test';
import { expect, holdRequests, test, type World, type WorldOptions } from './fixtures';

// Makes the local times on the page match the `+03:00` used in the dates below.
test.use({ timezoneId: 'Europe/Moscow' });

/** Sets the time of the page and of the stand-ins to a time on Friday, 3 May 2024. */
async function setTime(page: Page, world: World, time: string, set?: WorldOptions['set']) {
  // The offset of 10,800 seconds passed below is the same three hours as `+03:00`; the two must
  // agree.
  const now = `2024-05-03T${time}:00+03:00`;
  // Only the date stands still, while timers keep running. Tests in which time has to pass use
  // `clock.install` instead.
  await page.clock.setFixedTime(now);
  await world.reset({ set, now, user: { timezone: { name: 'Europe/Moscow', offset: 10_800 } } });
}

/**
 * The quotes in the selector allow ids with spaces, such as those that contain an event's title.
 */
const byId = (page: Page | FrameLocator, id: string) => page.locator(`[data-test-id="${id}"]`);
const getPath = (page: Page) => new URL(page.url()).pathname;

test('past events are collapsed until the bar is tapped', async ({ page, world }) => {
  await setTime(page, world, '14:30');
  await page.goto('/');
  const bar = byId(page, 'agenda-past-event-bar-button');
  // The bar names one event and counts three more, so four rows are hidden. Once expanded they
  // take the indexes 0 to 3, and the row that was first moves to index 4.
  await expect(bar).toHaveText('Прошедшие события:Обед с Никитой и еще 3');
  const rows = page.locator('.zebra');
  await expect(rows.first()).toContainText('Собеседование');

  await bar.getByRole('button').click();
  await expect(bar).toBeHidden();
  await expect(rows.nth(0)).toContainText('Планёрка');
  await expect(rows.nth(3)).toContainText('Обед с Никитой');
  await expect(rows.nth(4)).toContainText('Собеседование');
});

test('tapping an event opens it, and tapping its call button joins the call', async ({ page, world }) => {
  // Answers for the call service, so that the test doesn't depend on the network.
  await page.route('https://calls.example.com/**', (route) => route.fulfill({ body: 'room' }));
  await setTime(page, world, '09:30');
  await page.goto('/');
  const row = byId(page, 'zebra-Планёрка-accepted').first();
  await expect(row).toContainText('10:00Планёркадо 10:15 в звонке');
  // Clicks the end time rather than the row's centre, to stay clear of the call button inside the
  // row.
  await row.getByText('до 10:15').click();
  await expect.poll(() => getPath(page)).toBe('/edit');
  const params = new URL(page.url()).searchParams;
  // Compares the keys as a list, so an extra parameter or a different order also fails.
  expect([...params.keys()]).toEqual(['uid', 'calendar', 'recurrenceId', 'source']);

  await page.goBack();
  await row.getByText('Присоединиться к звонку').click();
  await expect(page).toHaveURL('https://calls.example.com/room/standup');
});

test('the agenda keeps its scroll position on going back, and the tab scrolls to its top', async ({
  host,
}) => {
  await host.open();
  const list = byId(host.client, 'agenda-grid');
  const getTop = () => list.evaluate((container) => container.scrollTop);
  // Returns the position actually reached, since the browser limits it to the height of the
  // content. Polling repeats the scrolling itself until there is enough content for 700.
  const scroll = () =>
    list.evaluate((container) => {
      container.scrollTo(0, 700);
      return container.scrollTop;
    });
  // The days below the first screen are rendered later.
  await expect.poll(scroll).toBe(700);
  // Leave immediately, before the scroll position has been saved.
  await host.client.locator('.zebra').last().dispatchEvent('click');
  // Without this wait, the check for 700 could pass on a list that had never been left.
  await expect(list).toBeHidden();
  await host.client.locator('html').evaluate(() => window.history.back());
  await expect.poll(getTop).toBe(700);

  // The array stays in the page and the listener keeps filling it. It has to be attached before
  // the tab is pressed, or the first positions would be missed.
  const tops = await list.evaluateHandle((container) => {
    const seen: number[] = [];
    container.addEventListener('scroll', () => seen.push(container.scrollTop));
    return seen;
  });
  await host.send('TabPressed');
  await expect.poll(getTop).toBe(0);
  // A position strictly between 0 and 700 shows that the list scrolled gradually; a jump would
  // report just 0.
  expect((await tops.jsonValue()).some((top) => top > 0 && top < 700)).toBe(true);
});

test('an empty week offers event templates, which stay in place when the host polls', async ({
  page,
  host,
  world,
}) => {
  await setTime(page, world, '14:30', 'empty');
  // Noon leaves room on both sides, so that `noon + 1` is a different timestamp on the same day.
  const noon = new Date('2024-05-03T12:00+03:00').getTime();
  await host.open({}, `/agenda/${noon}`);
  const emptyState = byId(host.client, 'empty_state');
  await expect(emptyState).toContainText(/Нет событий\s{3}3 - 10 мая\s*Создайте событие или выберите шаблон/);
  await expect(emptyState.getByText('Добавить')).toHaveCount(9);

  // Observes the element itself, because a replacement with the same text would satisfy any
  // locator. `&&=` keeps the value false once the element has been detached, even if a new one
  // appears.
  const hasStayed = await emptyState.evaluateHandle((element) => {
    const seen = { hasStayed: true };
    new MutationObserver(() => {
      seen.hasStayed &&= element.isConnected;
    }).observe(document, { childList: true, subtree: true });
    return seen;
  });
  // Lets the requests of the first load finish, so that the one held back next is the poll's.
  await page.waitForLoadState('networkidle');
  const releaseRequests = await holdRequests(page, /FetchEvents/);
  // Starts waiting before the poll is sent, so that the response can't be missed. Requests without
  // a body have null as `postData()`.
  const polled = page.waitForResponse((response) => !!response.request().postData()?.includes('FetchEvents'));
  await host.send('Poll');
  // The host's agenda button sends the current time, which is on the same day.
  await host.send('OpenAgendaView', noon + 1);
  // Released only now, so that the command to open the agenda arrives while the poll is still
  // pending.
  releaseRequests();
  await (await polled).finished();

  await emptyState.getByText('Не забыть позвонить').click();
  await expect.poll(() => host.messages('OpenPopup')).toHaveLength(1);
  const [[address]] = (await host.messages('OpenPopup')) as [[string]];
  const { pathname, searchParams } = new URL(address);
  expect(pathname).toBe('/create');
  // The start is 12:00 in Moscow on 4 May, the day after the test's date.
  expect(Object.fromEntries(searchParams)).toMatchObject({
    title: 'Позвонить ',
    from: '2024-05-04T09:00:00.000Z',
    focus: 'title',
    createSource: 'onboarding',
    metric: 'onboarding_create_event_call',
  });
  // Checked last, to cover the poll, the command and the click on the template.
  expect(await hasStayed.evaluate((seen) => seen.hasStayed)).toBe(true);
});

test('a user with few events sees templates below the first day, which open a shorter form', async ({
  host,
  world,
}) => {
  await world.reset({ set: 'empty' });
  await host.open({ theme: 'dark', silent: 'popupParams' });
  const form = host.client;
  const agenda = byId(host.client, 'agenda-grid');
  // Waits for the title in the agenda, which shows that the event was saved and the list updated
  // before the next step.
  const save = async (title: string) => {
    await byId(form, 'summary-input').fill(title);
    await byId(form, 'save-button').click();
    await expect(agenda.getByText(title)).toBeVisible();
  };
  await agenda.getByRole('button', { name: 'Создать событие' }).click();
  const place = form.getByRole('textbox', { name: 'Укажите место' });
  await expect(place).toBeVisible();
  await expect(form.locator('body')).toHaveCSS('background-color', 'rgb(25, 25, 26)');
  await save('Обед');

  await agenda.getByRole('button', { name: 'Все шаблоны' }).click();
  await form.getByRole('button', { name: 'Напомнить завтра' }).click();
  await expect(form.getByRole('textbox', { name: 'Добавьте описание' })).toBeVisible();
  // The missing place field tells the shorter form from the full one above. The description is
  // awaited first, as a count of 0 would also hold before the form has rendered.
  await expect(place).toHaveCount(0);
  await save('Хор');
  const paths = (await host.messages('OpenPopup')).map(([address]) => new URL(String(address)).pathname);
  expect(paths).toEqual(['/create', expect.stringMatching(/^\/templateEvents\/\d+$/)]);
});

test('without a host the form opens in the same page, even if the URL names a host', async ({
  page,
  world,
}) => {
  await world.reset({ set: 'empty' });
  await page.goto('/?source=superapp');
  await page.getByRole('button', { name: 'Создать событие' }).click();
  await expect.poll(() => getPath(page)).toBe('/create');
});

test('a past day is replaced by today when the host polls', async ({ page, host, world }) => {
  await setTime(page, world, '14:30');
  const today = new Date('2024-05-03T00:00+03:00').getTime();
  // One millisecond before midnight is still 2 May. After the poll, the URL must hold the start of
  // 3 May exactly.
  await host.open({}, `/agenda/${today - 1}`);
  await expect(host.client.getByRole('heading', { level: 2 }).first()).toContainText('2 мая');
  await host.send('Poll');
  await expect(host.client.getByRole('heading', { level: 2 }).first()).toContainText('сегодня');
  const path = await host.client.locator('html').evaluate(() => window.location.pathname);
  expect(path).toBe(`/agenda/${today}`);
});

test('the agenda moves on to the current day when the page becomes visible', async ({ page, world }) => {
  // 20:00 UTC is 23:00 in Moscow, so twelve hours later it is 11:00 on 6 March.
  await page.clock.install({ time: '2026-03-05T20:00:00Z' });
  await world.reset({ now: '2026-03-05T20:00:00Z' });
  await page.goto('/');
  await expect(page.getByText('5 марта')).toContainText('сегодня');
  await page.clock.fastForward('12:00:00');
  // Moving the clock doesn't change the page's visibility, so the event is dispatched by hand.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('6 марта')).toContainText('сегодня');
  await expect(page.getByText('5 марта')).toHaveCount(0);
});

test('the agenda moves on to the current day when the user goes back from an event', async ({
  page,
  world,
}) => {
  const now = '2026-03-05T23:00:00+03:00';
  await page.clock.install({ time: now });
  await world.reset({ now });
  // The URL names 5 March explicitly, so going back returns to an address whose day has passed by
  // then.
  await page.goto(`/agenda/${Date.parse('2026-03-05T00:00+03:00')}`);
  await page.evaluate(() => window.ExternalRouter?.OpenAgendaView?.(Date.now()));
  await page.locator('.zebra').first().dispatchEvent('click');
  await expect(byId(page, 'form-small-edit')).toBeVisible();
  await page.clock.fastForward('12:00:00');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await page.evaluate(() => window.history.back());
  await expect(page.getByRole('heading', { level: 2 }).first()).toContainText('сегодня');
  await expect(page.getByText('5 марта')).toHaveCount(0);
});

for (const path of ['/', '/inbox']) {
  test(`${path} moves on to the next day at midnight`, async ({ page, world }) => {
    const now = '2026-03-05T23:59:00+03:00';
    await page.clock.install({ time: now });
    await world.reset({ now });
    await page.goto(path);
    await expect(page.getByText('6 марта')).toContainText('завтра');
    // Sixty seconds from 23:59 end exactly at midnight. `runFor` fires all timers on the way, and
    // no visibility event helps here.
    await page.clock.runFor(60_000);
    await expect(page.getByText('6 марта')).toContainText('сегодня');
  });
}

test.describe('after a change of time zone', () => {
  // The time zone can only be changed during a test if none was set before.
  test.use({ timezoneId: '' });

  test('events are shown in the new zone, and a form keeps the time that was entered', async ({
    page,
    world,
  }) => {
    // The zone is changed through the DevTools protocol, which only Chromium offers.
    const devTools = await page.context().newCDPSession(page);
    const flyTo = async (timezoneId: string) => {
      await devTools.send('Emulation.setTimezoneOverride', { timezoneId });
      await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    };
    // Changes the URL without loading the page, so that its state survives from one view to the
    // next.
    const open = (path: string) => page.evaluate((url) => window.history.pushState(null, '', url), path);
    await flyTo('Europe/Moscow');
    await setTime(page, world, '09:30');
    await page.goto(`/agenda/${Date.parse('2024-05-03T00:00+03:00')}`);
    const row = page.locator('.zebra', { hasText: 'Обсуждение макетов' }).first();
    await expect(row).toContainText('11:00');
    await flyTo('America/New_York');
    // 11:00 in Moscow is 08:00 UTC, which is 04:00 in New York in May, four hours behind UTC.
    await expect(row).toContainText('04:00');
    await expect(page.getByRole('heading', { level: 2 }).first()).toContainText('сегодня');

    await open('/day/2024/5/3');
    const block = page.locator('[data-day] [data-role=event]', { hasText: 'Обсуждение макетов' });
    await expect(block).toContainText('04:00 - 05:00');
    await flyTo('Europe/Moscow');
    await expect(block).toContainText('11:00 - 12:00');

    await open('/create');
    await byId(page, 'summary-input').fill('Хор');
    await page.getByLabel('Начало, время').fill('19:00');
    await flyTo('America/New_York');
    await expect(page.getByLabel('Начало, время')).toHaveValue('19:00');
    await byId(page, 'save-button').click();
    await expect.poll(() => world.log('CreateEvent')).toHaveLength(1);
    const [request] = await world.log('CreateEvent');
    // The entered 19:00 now counts as New York time, which is 23:00 UTC. Had it kept its Moscow
    // meaning, it would be 16:00 UTC.
    expect(request?.variables).toMatchObject({ input: { title: 'Хор', from: '2024-05-03T23:00:00.000Z' } });
  });
});

test('today is not shown as empty before the server has responded', async ({ page, world }) => {
  await setTime(page, world, '09:00');
  // The cache only contains the days around the last one that was shown.
  await page.goto('/day/2024/5/10');
  await expect(page.locator('[data-role=event]')).not.toHaveCount(0);
  await page.waitForLoadState('networkidle');
  const releaseRequests = await holdRequests(page, /FetchEvents/);
  await page.evaluate(() => window.history.pushState(null, '', '/'));
  await expect(page.getByText('сегодня')).toBeVisible();
  // `isVisible()` looks once and doesn't retry, so it judges the state while the requests are
  // still held. A retrying assertion could wait until a wrong message had gone.
  expect(await page.getByText('Нет событий').isVisible()).toBe(false);
  releaseRequests();
  await expect(page.getByText('Планёрка').first()).toBeVisible();
});

test('a URL with an invalid date shows today', async ({ page }) => {
  // The first value is no number. The second is the last millisecond that a `Date` can hold, so
  // any later time is invalid.
  for (const from of ['someday', '8640000000000000']) {
    await page.goto(`/agenda/${from}`);
    await expect(page.getByRole('heading', { level: 2 }).first()).toContainText('сегодня');
  }
});

test('hiding a calendar in the sidebar removes its events from the day and the agenda, even after a reload', async ({
  page,
  host,
}) => {
  const hidden = host.client.getByText('Конференция «Интерфейсы»').first();
  // Serves as a control: while this event is visible, the absence of the other one can't be due to
  // a page that hasn't rendered its events.
  const other = host.client.getByText('Новолуние').first();
  const openDay = async () => {
    await host.send('OpenDayView', Date.now());
    await expect(host.client.locator('[data-day]')).toBeVisible();
    await expect(other).toBeVisible();
  };
  await host.open();
  await expect(hidden).toBeVisible();
  await openDay();
  await expect(hidden).toBeVisible();

  await host.send('ToggleSidebar');
  await byId(host.client, 'sidebar-calendar-Работа').getByRole('button').first().click();
  await host.send('BackPressed');
  await expect(hidden).toBeHidden();
  await expect(other).toBeVisible();

  await page.reload();
  await expect(byId(host.client, 'agenda-grid')).toBeVisible();
  // Must come before the check for the hidden event, which would pass at once on a list that is
  // still empty.
  await expect(other).toBeVisible();
  await expect(hidden).toBeHidden();
  await openDay();
  await expect(hidden).toBeHidden();
});

test('the agenda links to a list of invitations, grouped by day', async ({ page, world }) => {
  await setTime(page, world, '14:30');
  await page.goto('/');
  await page.getByRole('button', { name: 'Приглашения' }).click();
  const inbox = byId(page, 'inbox-grid');
  // The list requires exactly these two headings in this order.
  await expect(inbox.getByRole('heading')).toHaveText(['3 мая\u00a0сегодня', '4 мая\u00a0завтра']);
  await byId(page, 'inbox-Разбор инцидентов-needs-action').click();
  await expect.poll(() => getPath(page)).toBe('/edit');
  expect(new URL(page.url()).searchParams.get('source')).toBe('superapp');

  await world.reset({ set: 'empty' });
  await page.goto('/inbox');
  await expect(byId(page, 'empty_state')).toContainText('У вас нет новых приглашений');
});

test('invitations are refreshed when the host polls, and when the page becomes visible', async ({
  page,
  world,
}) => {
  await page.goto('/inbox');
  await expect(page.getByText('Собеседование')).toBeVisible();
  // Changes the data behind the open page, which keeps showing the old invitation until something
  // makes it fetch again.
  await world.reset({ set: 'empty' });
  await page.evaluate(() => window.ExternalRouter?.Poll?.());
  await expect(page.getByText('У вас нет новых приглашений')).toBeVisible();
  // Without `set`, the default events return, so the invitation can reappear.
  await world.reset();
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('Собеседование')).toBeVisible();
});

test('going back from the invitations shows the agenda, even if the server does not respond', async ({
  page,
  world,
}) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Приглашения' }).click();
  await expect(byId(page, 'inbox-grid')).toBeVisible();
  // Set after the agenda has been loaded once, so going back has to work with what the page
  // already holds. The high count also covers repeated requests.
  await world.overrideResponse({ path: '/graphql', times: 100, drop: true });
  await page.evaluate(() => window.history.back());
  await expect(page.locator('.zebra').first()).toBeVisible();
});
