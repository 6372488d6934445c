import type { FrameLocator, Page } from '@playwright/test';
import { clickRepeatably, expect, holdRequests, stopClock, test, type World } from './fixtures';

/**
 * Works for the page and for the host's frame alike, because both offer `locator`. A locator looks
 * its element up anew at each use, so it may be created before the element exists.
 */
const byId = (page: Page | FrameLocator, id: string) => page.locator(`[data-test-id="${id}"]`);

/**
 * Needs the agenda on screen. The title matches as a part of the text, so several rows can fit,
 * and the first one wins. The click is dispatched to the element directly, so it works even where
 * something covers the row. Callers that have just left another form must wait until it is hidden,
 * or the check below would be satisfied by the old form.
 */
async function openEvent(page: Page | FrameLocator, title: string) {
  await byId(page, 'agenda-grid').getByText(title).first().dispatchEvent('click');
  await expect(byId(page, 'form-small-edit')).toBeVisible();
}

/** Returns the date that a form shows, as the value of the native date input. */
const getDay = (page: Page, id: string) =>
  byId(page, `${id}-native-date-time-input`).locator('input').inputValue();

// One zone is behind UTC and two are ahead of it, so that a wrong conversion shows in either
// direction. Midnight UTC on 4 May is still 3 May in New York, while midnight on 4 May in Auckland
// is still 3 May in UTC.
for (const timezoneId of ['America/New_York', 'Europe/Moscow', 'Pacific/Auckland']) {
  test.describe(timezoneId, () => {
    test.use({ timezoneId });

    test('an all-day event keeps its dates when only its title changes', async ({ page, world }) => {
      await page.goto('/');
      await openEvent(page, 'Конференция');
      // A function, because the same two inputs are read once before the change and once after the
      // event has been reopened.
      const days = async () => [await getDay(page, 'dateNativeStart'), await getDay(page, 'dateNativeEnd')];
      const before = await days();
      await byId(page, 'summary-input').fill('Выставка');
      await byId(page, 'save-button').click();
      // Without this wait, opening the event again could find the form that is still closing and
      // read its dates.
      await expect(byId(page, 'form-small-edit')).toBeHidden();

      await openEvent(page, 'Выставка');
      expect(await days()).toEqual(before);
      const [update] = await world.log('UpdateEvent');
      // The whole value of `event` is compared, so the test also fails if dates that nobody
      // changed are sent along with the title.
      expect(update?.variables).toHaveProperty('event', { title: 'Выставка' });
    });
  });
}

test('an occurrence that could not be saved is saved on retry, which also closes the dialog', async ({
  page,
  world,
}) => {
  await page.goto('/');
  await openEvent(page, 'Йога');
  await byId(page, 'summary-input').fill('Пилатес');
  await byId(page, 'save-button').click();
  await expect(byId(page, 'popup-container')).toContainText('Изменение повторяющегося события');
  // Set for one response, so the first confirmation fails and the retry gets the normal answer.
  await world.overrideResponse({ operation: 'UpdateEvent', times: 1, errors: [{ message: 'broken' }] });
  await byId(page, 'popup-confirm-button').click();
  await expect(byId(page, 'message-text')).toHaveText('Не смогли сохранить изменения');
  // The dialog has to survive the failure, because the retry below repeats the save with the
  // choice made in it.
  await expect(byId(page, 'popup-container')).toBeVisible();

  await byId(page, 'message-button').click();
  // A count of one also fails if the new title has spread to a second row of the agenda.
  await expect(page.locator('.zebra', { hasText: 'Пилатес' })).toHaveCount(1);
  await expect(byId(page, 'popup-container')).toBeHidden();
});

test('a save that finishes after its form was left does not close the next form', async ({ page }) => {
  await page.goto('/');
  await openEvent(page, 'Защита проекта');
  await byId(page, 'summary-input').fill('Защита');
  // Held from before the click on, so that the save is still pending when the user leaves this
  // form and opens the next one.
  const update = await holdRequests(page, /UpdateEvent/);
  await byId(page, 'save-button').click();
  await page.goBack();
  await openEvent(page, 'Разбор инцидентов');
  // Starts waiting before the request is released, because a response that arrives earlier would
  // be missed.
  const updateResponse = page.waitForResponse(
    (response) => !!response.request().postData()?.includes('UpdateEvent'),
  );
  update();
  await (await updateResponse).finished();
  // The form is visible already, so the check below would pass at once. The pause gives the page
  // time to react to the finished save, which is when it could wrongly close the form.
  await page.waitForTimeout(1000);
  await expect(byId(page, 'form-small-edit')).toBeVisible();
});

test('the dialog about a series is closed when the user goes back', async ({ host }) => {
  await host.open();
  await openEvent(host.client, 'Йога');
  await byId(host.client, 'three_points-button').click();
  await byId(host.client, 'delete_button-button').click();
  await expect(byId(host.client, 'popup-container')).toContainText('Удаление повторяющегося события');
  // Sent while the dialog is open. One step back must remove both the dialog and the form beneath
  // it.
  await host.send('BackPressed');
  await expect(byId(host.client, 'agenda-grid')).toBeVisible();
  await expect(byId(host.client, 'popup-container')).toBeHidden();
});

test('going back from an event that the host has opened shows the previous event', async ({
  host,
  world,
}) => {
  await host.open();
  const title = byId(host.client, 'summary-input');
  await openEvent(host.client, 'Защита проекта');
  // The form can be visible before its request has reached the log, so the log is polled before
  // the ids are read from it.
  await expect.poll(() => world.log('FetchEvent')).not.toHaveLength(0);
  const [{ variables } = {}] = await world.log('FetchEvent');
  const { eventUID, calendarUID } = variables as Record<string, string>;
  await host.send('BackPressed');
  await openEvent(host.client, 'Разбор инцидентов');

  // The first event is now opened on top of the second one, so the next step back has to lead to
  // the second one and not to the agenda.
  await host.send('OpenEventView', { uid: eventUID, calendar: calendarUID });
  await expect(title).toHaveText('Защита проекта');
  await host.send('BackPressed');
  await expect(title).toHaveText('Разбор инцидентов');
});

test('going back from an event shows its day, even after a reload', async ({ host }) => {
  // With this source, going back closes the web view if the host has opened the client with the event.
  await host.open({ source: 'webview' });
  await host.send('OpenDayView', Date.now());
  await host.client.locator('[data-day] [data-role=event]').first().dispatchEvent('click');
  const form = byId(host.client, 'form-small-edit');
  await expect(form).toBeVisible();
  await host.client.locator('html').evaluate(() => window.location.reload());
  // One message comes from the first load and one from the reload. Until the second has arrived,
  // the form on screen may belong to the old document.
  await expect.poll(() => host.messages('onAppLoaded')).toHaveLength(2);
  await expect(form).toBeVisible();
  await host.send('BackPressed');
  await expect(host.client.locator('[data-day]')).toBeVisible();
  // `false` tells the host that the client has handled the step itself, so the web view stays
  // open. Exactly one such message is expected.
  expect(await host.messages('onBackPressed')).toEqual([[false]]);
});

test('the back button closes the web view if the host has opened the same event twice', async ({
  page,
  host,
  world,
}) => {
  await host.open();
  await openEvent(host.client, 'Защита проекта');
  await expect.poll(() => world.log('FetchEvent')).not.toHaveLength(0);
  const [{ variables } = {}] = await world.log('FetchEvent');
  const { eventUID: uid = '', calendarUID: calendar = '' } = variables as Record<string, string>;

  // The different query makes this a new load of the host's page, so its list of messages starts
  // empty and the counts below begin at one.
  await host.open({ source: 'webview' }, `/edit?${new URLSearchParams({ uid, calendar })}`);
  const expectPages = (count: number) =>
    expect.poll(() => host.messages('onRouteChange')).toHaveLength(count);
  await expectPages(1);
  // Reloads the client's frame alone. The host's page stays, and its messages keep adding up to
  // the expected two and then three.
  await host.client.locator('html').evaluate(() => window.location.reload());
  await expectPages(2);
  // The same event is already open at this point. The additional route change must not count as a
  // step to go back to.
  await host.send('OpenEventView', { uid, calendar, recurrenceId: '' });
  await expectPages(3);
  // Read the response in the same call, because going back leaves the host's page right afterwards.
  const lastMessage = await page.evaluate(() => {
    window.hostApp.send('BackPressed');
    return window.hostApp.messages.at(-1);
  });
  expect(lastMessage).toMatchObject({ name: 'onBackPressed', args: [true] });
  // Leaving the web view drops `source` from the address, which shows that the host has acted on
  // `true`.
  await page.waitForURL((url) => !url.searchParams.has('source'));
  await expect(byId(host.client, 'agenda-grid')).toBeVisible();
});

test('the second tap of a double tap on the save button opens no other event', async ({ page }) => {
  // Installed before the page loads, so that the page's timers run on the controlled clock from
  // the start.
  await page.clock.install();
  await page.goto('/');
  await openEvent(page, 'Защита проекта');
  await byId(page, 'summary-input').fill('Защита');
  // With the clock stopped, no time passes for the page between the two taps, however slow the
  // test machine is.
  await stopClock(page);
  // The buttons of a new form ignore taps at first.
  await page.clock.runFor(1000);
  const clickAgain = await clickRepeatably(page, byId(page, 'save-button'));
  // Proves that the form has given way to the agenda before the second tap. The exact match keeps
  // the old, longer title from passing.
  await expect(byId(page, 'agenda-grid').getByText('Защита', { exact: true })).toBeVisible();
  await clickAgain();
  expect(await page.evaluate(() => window.location.pathname)).toBe('/');

  // Counter-check: half a second later, a tap on the same spot does open an event. Without it, the
  // test would also pass if there were nothing to tap there.
  await page.clock.runFor(500);
  await clickAgain();
  await expect(byId(page, 'form-small-edit')).toBeVisible();
});

test('an event that does not repeat is deleted without confirmation', async ({ page }) => {
  await page.goto('/');
  await openEvent(page, 'Защита проекта');
  await byId(page, 'three_points-button').click();
  await byId(page, 'delete_button-button').click();
  await expect(byId(page, 'agenda-grid')).toBeVisible();
  await expect(page.locator('.zebra', { hasText: 'Защита проекта' })).toHaveCount(0);
});

test('a failed deletion shows an error and can be retried', async ({ page, world }) => {
  await page.goto('/');
  await openEvent(page, 'Защита проекта');
  // No `times` is given, yet the retry below has to succeed, so the test relies on the override
  // being used up by one request.
  await world.overrideResponse({ operation: 'DeleteEvent', errors: [{ message: 'busy' }] });
  await byId(page, 'three_points-button').click();
  await byId(page, 'delete_button-button').click();
  await expect(page.getByText('Не смогли сохранить изменения')).toBeVisible();
  await expect(byId(page, 'form-small-edit')).toBeVisible();
  await page.getByText('Повторить').click();
  await expect(byId(page, 'agenda-grid')).toBeVisible();
  await expect(page.locator('.zebra', { hasText: 'Защита проекта' })).toHaveCount(0);
});

test('closing the dialog about a series returns the focus to the menu', async ({ page }) => {
  await page.goto('/');
  await openEvent(page, 'Йога');
  // Operated by keyboard throughout, since the position of the focus matters most to those who
  // work without a pointer.
  await byId(page, 'three_points-button').press('Enter');
  await byId(page, 'delete_button-button').press('Enter');
  await expect(byId(page, 'popup-container')).toContainText('Удаление повторяющегося события');
  await page.keyboard.press('Escape');
  await expect(byId(page, 'popup-container')).toBeHidden();
  await expect(byId(page, 'three_points-button')).toBeFocused();
});

test('going back from an event that does not exist shows the agenda', async ({ host }) => {
  // The client starts directly at the event, so it has no earlier page of its own to return to and
  // must choose the agenda itself.
  await host.open({}, '/edit?uid=GONE&calendar=NOWHERE');
  await expect(host.client.getByText('Запрошенное событие не существует')).toBeVisible();
  await host.send('BackPressed');
  await expect(byId(host.client, 'agenda-grid')).toBeVisible();
  expect(await host.messages('onBackPressed')).toEqual([[false]]);
});

test('an error of the server stays on screen until the event has been loaded on retry', async ({
  page,
  world,
}) => {
  await page.goto('/');
  await openEvent(page, 'Защита проекта');
  await expect.poll(() => world.log('FetchEvent')).not.toHaveLength(0);
  const [{ variables } = {}] = await world.log('FetchEvent');
  const { eventUID: uid = '', calendarUID: calendar = '' } = variables as Record<string, string>;

  // Runs in documents that are loaded from now on, not in the current one. It empties the storage,
  // so that the event opened above cannot be shown from there instead of the error.
  await page.addInitScript(() => localStorage.clear());
  await page.clock.install();
  // Marked as an internal error of the server, in contrast to an event that is really absent, so
  // the client is expected to try again.
  const errors = [{ message: 'broken', extensions: { type: 'internal' } }];
  await world.overrideResponse({ operation: 'FetchEvent', errors });
  await page.goto(`/edit?${new URLSearchParams({ uid, calendar })}`);
  const error = page.getByText('Запрошенное событие не существует');
  await expect(error).toBeVisible();

  // The quotes belong to the pattern: without them it would also match `FetchEvents`, and the list
  // of events would be held as well.
  const release = await holdRequests(page, /"FetchEvent"/);
  // Must be registered before the clock moves, because the jump of five seconds triggers the
  // retry.
  const retry = page.waitForRequest((request) => !!request.postData()?.includes('"FetchEvent"'));
  await page.clock.fastForward(5000);
  await retry;
  // The retry is under way but unanswered here, and the error must not disappear before there is
  // something to show instead.
  await expect(error).toBeVisible();
  release();
  await expect(byId(page, 'summary-input')).toHaveText('Защита проекта');
});

/** Saves the open form, optionally for the given range of a series, and waits until the form is closed. */
async function save(page: Page, range?: string) {
  // Without a range no dialog is expected. For a series the caller must pass one, or the dialog
  // would keep the form open and the last check would time out.
  await byId(page, 'save-button').click();
  if (range) {
    await page.getByText(range).click();
    await byId(page, 'popup-confirm-button').click();
  }
  await expect(byId(page, 'form-small-edit')).toBeHidden();
}

async function removeGuest(page: Page, email: string) {
  // The delete button is searched within the chip of this address, so the buttons of other guests
  // do not match.
  await byId(page, `attendees-chip-${email}`).locator(byId(page, 'delete')).click();
  // Closes the list of contacts.
  await byId(page, 'summary-input').click();
}

/** An afternoon, when some of the day's events are over. */
const afternoon = new Date(2024, 4, 3, 15);

/** Returns title, description and attendee count of the week's events on the server whose title starts with `title`. */
async function listStored(world: World, title: string): Promise<unknown[][]> {
  const fields = 'title description attendeesCount';
  // Months count from zero, so the range runs from 15:00 on 3 May to midnight at the start of 10
  // May.
  const events = await world.listEvents(afternoon, new Date(2024, 4, 10), fields);
  // GraphQL returns fields in the order of the query, so the title comes first and each row reads
  // `[title, description, count]`.
  return events.map(Object.values).filter(([text]) => text.startsWith(title));
}

test.describe('changes made one after the other', () => {
  test.beforeEach(async ({ page, world }) => {
    // Triples the timeout, which the responses delayed by five seconds would otherwise use up.
    test.slow();
    // Replaces the default data by data made for the afternoon. The page gets the same time below,
    // as both must agree on which events are over.
    await world.reset({ now: afternoon.toISOString() });
    await page.clock.setFixedTime(afternoon);
    await page.goto('/');
    // The list has to arrive before the delay is set, otherwise the first load would be slowed
    // down too.
    await expect(page.locator('.zebra', { hasText: 'Защита проекта' })).toBeVisible();
    // Delays the server's events, so that the page has to show the changes by itself.
    await world.overrideResponse({ operation: 'FetchEvents', times: 100, delay: 5000 });
  });

  test('a series is shown as it is stored on the server', async ({ page, world }) => {
    const description = byId(page, 'description-input');

    // This occurrence has its own title and time, which must not be applied to the others.
    await openEvent(page, 'Планёрка с директором');
    await description.fill('Коротко');
    await save(page, 'Все события');
    await openEvent(page, 'Планёрка с директором');
    await expect(description).toHaveText('Коротко');
    await byId(page, 'summary-input').fill('Планёрка с гостями');
    await save(page, 'Только это событие');

    await openEvent(page, 'Планёрка с гостями');
    // The series starts with five guests. Two splits at the same occurrence remove one each, which
    // leaves the count of three expected below.
    await removeGuest(page, 'p.kozlov@example.com');
    await save(page, 'Это и последующее событие');
    await openEvent(page, 'Планёрка с гостями');
    // Shows that the form already contains the first removal, although the server's list is still
    // delayed.
    await expect(byId(page, 'attendees-chip-p.kozlov@example.com')).toBeHidden();
    await removeGuest(page, 'o.lebedeva@example.com');
    await save(page, 'Это и последующее событие');

    const stored = await listStored(world, 'Планёрка');
    expect(stored).toEqual([
      ['Планёрка с гостями', 'Коротко', 3],
      ...Array(4).fill(['Планёрка', 'Коротко', 3]),
    ]);
    // Given an array, the check demands as many rows as titles, in the same order: one with its
    // own title and four with that of the series.
    await expect(page.locator('.zebra', { hasText: 'Планёрка' })).toContainText(
      stored.map(([title]) => String(title)),
    );
  });

  test('a change that is saved before the previous one has finished does not revert it', async ({
    page,
    world,
  }) => {
    await openEvent(page, 'Защита проекта');
    await byId(page, 'summary-input').fill('Защита');
    const update = await holdRequests(page, /UpdateEvent/);
    await byId(page, 'save-button').click();
    await page.goBack();
    // The agenda still lists the old title, because the first save has not been answered. The
    // second form therefore starts from outdated data.
    await openEvent(page, 'Защита проекта');
    await byId(page, 'description-input').fill('Долго');
    await byId(page, 'save-button').click();
    update();
    await expect(byId(page, 'form-small-edit')).toBeHidden();
    // The title comes from the first save and the description from the second. If the second one
    // sent its outdated title too, the stored title would be the old one.
    await expect.poll(() => listStored(world, 'Защита')).toEqual([['Защита', 'Долго', 3]]);
    await expect(byId(page, 'agenda-grid').getByText('Защита', { exact: true })).toBeVisible();
  });

  test('an occurrence that was open while its series was split is saved in the new series', async ({
    page,
    world,
  }) => {
    await openEvent(page, 'Планёрка с директором');
    await byId(page, 'description-input').fill('Коротко');
    const update = await holdRequests(page, /UpdateEvent/);
    await byId(page, 'save-button').click();
    await page.getByText('Это и последующее событие').click();
    await byId(page, 'popup-confirm-button').click();
    await page.goBack();

    await openEvent(page, 'Планёрка с директором');
    // The split finishes while the form holds an occurrence of the undivided series, so the
    // following save has to find its new place.
    update();
    await byId(page, 'summary-input').fill('Планёрка с гостями');
    await save(page, 'Только это событие');
    // The description stems from the split and the title from the later save, which must change
    // one event and leave the other four alone.
    expect(await listStored(world, 'Планёрка')).toEqual([
      ['Планёрка с гостями', 'Коротко', 5],
      ...Array(4).fill(['Планёрка', 'Коротко', 5]),
    ]);
  });
});
