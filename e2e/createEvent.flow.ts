/*
 * Follows the event form from its first input to the `CreateEvent` request that reaches the
 * server. `typeTitle` and `expectOneEvent` frame the tests that start from the agenda: the first
 * opens the form and types, the second checks that the form is gone and that the event exists
 * once. Tests of links and validation open `/create` with a query and read the request log
 * themselves. Anything that disturbs the network is set up before the action it should affect.
 */
import type { FrameLocator, Page } from '@playwright/test';
import { expect, holdRequests, test, type World } from './fixtures';

const byId = (page: Page | FrameLocator, id: string) => page.locator(`[data-test-id="${id}"]`);

/** Opens a new form on top of the agenda and types a title into it. */
async function typeTitle(page: Page, title: string) {
  await page.goto('/');
  await expect(byId(page, 'agenda-grid')).toBeVisible();
  // Changing the address from inside keeps the loaded agenda as the previous history entry, to
  // which the form can return after saving.
  await page.evaluate(() => window.history.pushState({}, '', '/create'));
  // Keys go to whichever element has the focus, so typing earlier would lose letters.
  await expect(byId(page, 'summary-input')).toBeFocused();
  await page.keyboard.type(title);
}

/** Expects the agenda to be open again and to contain the event once. Returns the variables of `CreateEvent`. */
async function expectOneEvent(page: Page, world: World, title: string) {
  await expect(byId(page, 'agenda-grid').getByText(title)).toHaveCount(1);
  await expect(byId(page, 'form-small-create')).toBeHidden();
  // The log is read once, without polling. That works because the event and the closed form have
  // been awaited before.
  const requests = await world.log('CreateEvent');
  expect(requests).toHaveLength(1);
  return requests[0]!.variables;
}

test('typing a title and pressing Enter creates an event', async ({ page, world }) => {
  await typeTitle(page, 'Созвон с Леной');
  await page.keyboard.press('Enter');
  // The client makes the `uid` itself: 36 characters, hexadecimal digits in upper case and
  // hyphens. The reminder wasn't entered, so it is a default.
  expect(await expectOneEvent(page, world, 'Созвон с Леной')).toMatchObject({
    input: {
      uid: expect.stringMatching(/^[\dA-F-]{36}$/),
      title: 'Созвон с Леной',
      reminders: [{ type: 'push', interval: 900 }],
    },
  });
});

test('an event that could not be saved offline keeps its title, and is saved on retry', async ({
  page,
  world,
}) => {
  await typeTitle(page, 'Созвон с Леной');
  // Going offline has to wait until the form is open, because the page couldn't load otherwise.
  await page.context().setOffline(true);
  await page.keyboard.press('Enter');
  await expect(byId(page, 'message-text')).toHaveText('Подключитесь к интернету, чтобы сохранить событие');
  await expect(byId(page, 'summary-input')).toHaveText('Созвон с Леной');

  await page.context().setOffline(false);
  await byId(page, 'message-button').click();
  // The offline attempt didn't reach the server, so the retry is the one request in the log.
  await expectOneEvent(page, world, 'Созвон с Леной');
});

test('an event is not created twice if the first response was lost', async ({ page, world }) => {
  await typeTitle(page, 'Созвон с Леной');
  await page.route('/graphql', async (route) => {
    if (route.request().postDataJSON().operationName !== 'CreateEvent') return route.fallback();
    // The server handles the request and creates the event, but the client sees a failed
    // connection. The handler stays in place, so a second `CreateEvent` would be passed on too and
    // break the count of one.
    await route.fetch();
    await route.abort();
  });
  await page.keyboard.press('Enter');
  await byId(page, 'message-button').click();
  await expectOneEvent(page, world, 'Созвон с Леной');
});

test('saving in a form that was opened in a new window shows the agenda', async ({ page, world }) => {
  await page.goto('/');
  const opening = page.context().waitForEvent('page');
  // A window opened this way has no earlier page in its history, so the form can't just go back.
  // It has to show the agenda in its own window, which is why the check gets `form`.
  await page.evaluate(() => window.open('/create', '_blank', 'noopener'));
  const form = await opening;
  await byId(form, 'summary-input').fill('Созвон с Леной');
  await byId(form, 'save-button').click();
  await expectOneEvent(form, world, 'Созвон с Леной');
});

test('the save button is disabled while the host closes the form', async ({ host }) => {
  await host.open({ source: 'superapp' }, '/create');
  await byId(host.client, 'summary-input').fill('Созвон с Леной');
  await byId(host.client, 'save-button').click();
  await expect.poll(() => host.messages('ClosePopup')).toHaveLength(1);
  // The form is still on screen after it has asked to be closed. The disabled button prevents a
  // second save in that time.
  await expect(byId(host.client, 'save-disable-button')).toBeVisible();
});

test('a link can hide form fields, except those that it fills in', async ({ page }) => {
  const link = 'https://example.com/room';
  // All three fields are named as hidden, but `emails` and `call` give values to two of them.
  // Those stay visible, so the user sees what will be saved; the location alone disappears.
  const hiddenFields = JSON.stringify(['attendees', 'call', 'location']);
  const query = new URLSearchParams({ emails: 'stranger@example.com', call: link, hiddenFields });
  await page.goto(`/create?${query}`);
  await expect(page.getByText('stranger@example.com')).toBeVisible();
  await expect(page.getByPlaceholder('Ссылка на звонок')).toHaveValue(link);
  await expect(byId(page, 'location-input')).toBeHidden();
});

test('values that a link fills in are validated like typed ones', async ({ page, world }) => {
  // The title and the description are too long, which gives two equal messages. The call fails for
  // a different reason: "abc" isn't a link.
  const [title, call, description] = ['я'.repeat(128), 'abc', 'я'.repeat(1001)];
  // One address in two spellings. The request below must contain it once, in lower case, because
  // `toMatchObject` requires arrays of equal length.
  const emails = 'Stranger@example.com,stranger@example.com';
  await page.goto(`/create?${new URLSearchParams({ title, call, description, emails })}`);
  await expect(page.getByText('Превышено количество символов')).toHaveCount(2);
  await byId(page, 'save-button').tap();
  await expect(byId(page, 'save-disable-button')).toBeVisible();

  await byId(page, 'summary-input').fill('Обед');
  await byId(page, 'description-input').fill('');
  // The call is still refused after the other two fields are corrected. An empty call is valid, so
  // clearing it unblocks the form.
  await expect(page.getByText('Пожалуйста, укажите корректную ссылку.')).toBeVisible();
  await page.getByPlaceholder('Ссылка на звонок').fill('');
  await byId(page, 'save-button').tap();
  // Wait for the page to go back in its history, because Chromium may otherwise never close it.
  await expect(byId(page, 'form-small-create')).toBeHidden();
  // A single entry also proves that the first tap, with invalid values, sent nothing.
  expect(await world.log('CreateEvent')).toMatchObject([
    {
      variables: {
        input: { title: 'Обед', attendees: [{ role: 'REQUIRED' }, { email: 'stranger@example.com' }] },
      },
    },
  ]);
});

test('an invalid call link shows an error, which does not swallow the next tap', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto('/create');
  // The address lacks a scheme, which makes it invalid.
  await page.getByPlaceholder('Ссылка на звонок').fill('zoom.us/j/123');
  await byId(page, 'attendees-input').tap();
  // The previous tap took the focus from the call field, so the error may appear around now. The
  // checkbox shows whether this tap still arrived.
  await page.getByText('Событие на весь день').tap();
  await expect(page.getByText('Пожалуйста, укажите корректную ссылку.')).toBeVisible();
  await expect(page.getByLabel('Событие на весь день')).toBeChecked();
});

test('tapping save while the keyboard is open adds no suggested attendee, and keeps an incomplete e-mail', async ({
  page,
  world,
}) => {
  await page.goto('/create');
  await byId(page, 'summary-input').fill('Обед');
  const people = byId(page, 'attendees-input');
  // Forced, because the open picker disables the button until it is pressed.
  const save = () => page.getByText('Сохранить').tap({ force: true });
  await people.tap();
  await page.setViewportSize({ width: 375, height: 340 });
  // These two letters begin the surname of a contact, so a suggestion is open when save is
  // pressed. It must not be taken over as an attendee.
  await people.fill('ле');
  await expect(page.getByText('Ольга Лебедева')).toBeVisible();
  await save();
  await expect(page.getByText('Укажите почту полностью')).toBeVisible();

  // The first address is complete and becomes an attendee. The second lacks a top-level domain, so
  // it stays in the field to be finished.
  await people.fill('a@example.com, b@example');
  await save();
  await expect(people).toHaveValue('b@example');
  await people.fill('b@example.com');
  await save();
  await expect(byId(page, 'form-small-create')).toBeHidden();
  // The first entry wasn't typed; the other two must follow in the order of input. A suggested
  // contact would make the array longer and fail the match.
  const attendees = [{ role: 'REQUIRED' }, { email: 'a@example.com' }, { email: 'b@example.com' }];
  expect(await world.log('CreateEvent')).toMatchObject([{ variables: { input: { attendees } } }]);
});

test('a user without the calls feature sees a call from a link, and can remove it', async ({
  page,
  world,
}) => {
  // The features have to be removed before the page loads the user.
  await world.reset({ user: { features: [] } });
  await page.goto(`/create?${new URLSearchParams({ title: 'Обед', call: 'https://calls.example.com/1' })}`);
  // Filling waits for the field, so this step also proves that the call is shown without the
  // feature.
  await page.getByPlaceholder('Ссылка на звонок').fill('');
  await byId(page, 'save-button').tap();
  await expect(byId(page, 'form-small-create')).toBeHidden();
  const [created] = await world.log('CreateEvent');
  expect(created?.variables).toMatchObject({ input: { title: 'Обед' } });
  // The key must be absent altogether; an empty string or null would fail.
  expect(created?.variables).not.toHaveProperty('input.call');
});

test('an event that is submitted before the calendars have loaded is saved afterwards', async ({
  page,
  world,
}) => {
  // Held before the page opens, because the calendars are requested while it loads. The result is
  // a function that lets the requests go.
  const list = await holdRequests(page, /CalendarsQuery/);
  await typeTitle(page, 'Созвон с Леной');
  await page.keyboard.press('Enter');
  await expect(byId(page, 'save-disable-button')).toBeVisible();
  list();
  const variables = await expectOneEvent(page, world, 'Созвон с Леной');
  // The reminder is the default seen in the first test. An event submitted too early must not lose
  // it.
  expect(variables).toMatchObject({ input: { reminders: [{ type: 'push' }] } });
});
