/*
 * Drives the calendar sidebar and calendar form by touch and checks the lists, messages and
 * requests that result. Most tests run inside the client frame that `host` provides and start with
 * `openSidebar`; the test of the keyboard opens the form directly in `page`. `world` stands on the
 * server side: it drops chosen responses and logs the requests that arrive. An override has to be
 * set before the tap that sends the request.
 */
import type { FrameLocator, Locator } from '@playwright/test';
import { clickRepeatably, expect, type Host, stopClock, test } from './fixtures';

const byId = (view: FrameLocator, id: string) => view.locator(`[data-test-id="${id}"]`);

async function openSidebar(host: Host) {
  await host.open();
  // The route message shows that the client is running. Sending the toggle earlier could address a
  // client that isn't listening yet.
  await expect.poll(() => host.messages('onRouteChange')).toHaveLength(1);
  await host.send('ToggleSidebar');
}

test('a calendar that could not be created offline is created on retry', async ({ host, world }) => {
  const { client } = host;
  await openSidebar(host);
  await byId(client, 'sidebar-create-calendar-PERSONAL').tap();
  const title = byId(client, 'calendar-title-input');
  await expect(title).toBeFocused();
  // Deleting the last letter leaves "Мой " with a space at its end. If the field lost that space,
  // the next letter would give "Мойд".
  await title.pressSequentially('Мой к');
  await title.press('Backspace');
  await title.pressSequentially('д');
  await expect(title).toHaveText('Мой д');

  // Without `times`, unlike the override in the counters test, this has to be used up by the first
  // request, or the retry below would fail too.
  await world.overrideResponse({ operation: 'CreateCalendar', drop: true });
  await byId(client, 'calendar-submit-button').tap();
  await expect(client.getByText('Подключитесь к интернету, чтобы создать календарь')).toBeVisible();
  await client.getByText('Повторить').tap();
  const sidebar = byId(client, 'sidebar');
  await expect(sidebar.getByText('Мой д', { exact: true })).toBeVisible();

  await byId(client, 'sidebar-edit-calendar-Мой д').tap();
  await byId(client, 'calendar-delete-button').tap();
  // Waiting for another heading first proves that the sidebar is back. A count of zero would also
  // hold while the sidebar is absent.
  await expect(sidebar.getByText('Личные')).toBeVisible();
  await expect(sidebar.getByText('Мой д', { exact: true })).toHaveCount(0);
});

test('the second tap of a double tap on the delete button changes nothing in the list of calendars', async ({
  page,
  host,
}) => {
  const { client } = host;
  // The clock has to be installed before the client loads, so that its timers run on the clock
  // that is stopped later.
  await page.clock.install();
  await openSidebar(host);
  await byId(client, 'sidebar-edit-calendar-Семья').tap();
  await expect(byId(client, 'calendar-delete-button')).toBeVisible();
  await stopClock(page);
  // The buttons of a new form ignore taps at first.
  await page.clock.runFor(1000);
  const clickAgain = await clickRepeatably(page, byId(client, 'calendar-delete-button'));
  // The heading of these calendars, which hides them, is where the button was.
  const imported = byId(client, 'sidebar').getByText('Расписание курсов');
  await expect(imported).toBeVisible();
  // No time has been run since the first click, so this is the second half of a double tap. It
  // lands on the heading, which must not react yet.
  await clickAgain();
  await expect(imported).toBeVisible();

  await page.clock.runFor(500);
  // The same click works half a second later. This proves that it does hit the heading, and that
  // the check above didn't pass for lack of a target.
  await clickAgain();
  await expect(imported).toBeHidden();
});

test('a calendar can only be imported once from the same link', async ({ host }) => {
  // Cyrillic letters, a space, an escaped percent sign and a slash after the question mark would
  // each reveal an address that is re-encoded or cut. The `href` below must equal this text
  // exactly.
  const link = 'https://sport.example/высшая лига?team=7&half=50%25/games.ics';
  const { client } = host;
  await openSidebar(host);
  const add = byId(client, 'sidebar-create-calendar-LOCKED');
  await add.tap();
  await byId(client, 'import-calendar-url-form-input').fill(link);
  await byId(client, 'calendar-submit-button').tap();
  await expect(byId(client, 'link-import').getByText(link)).toHaveAttribute('href', link);
  await byId(client, 'calendar-title-input').fill('Игры');
  await byId(client, 'calendar-submit-button').tap();
  await expect(byId(client, 'sidebar-calendar-Игры')).toBeVisible();

  await add.tap();
  await byId(client, 'import-calendar-url-form-input').fill(link);
  await byId(client, 'import-calendar-url-form-input').press('Enter');
  await expect(client.getByText('Такой календарь вы уже добавляли')).toBeVisible();
});

test('suggested contacts do not cover the save button while the keyboard is open', async ({
  page,
  world,
}) => {
  await page.goto('/calendar/create');
  await page.locator('[data-test-id="calendar-title-input"]').fill('Дача');
  await page.locator('[data-test-id="attendees-read"]').getByRole('textbox').tap();
  // The smaller viewport takes the place of an open on-screen keyboard.
  await page.setViewportSize({ width: 375, height: 340 });
  await expect(page.locator('[data-test-id="overlay"]')).toBeVisible();
  // A tap waits until the button itself would receive it, so a list lying on top would make the
  // test time out.
  await page.locator('[data-test-id="calendar-submit-button"]').tap();
  // Wait for the page to go back in its history, because Chromium may otherwise never close it.
  await expect(page.locator('[data-test-id="calendar-title-input"]')).toBeHidden();
  expect(await world.log('CreateCalendar')).toMatchObject([{ variables: { input: { attendees: [] } } }]);
});

test('suggested contacts and the message about a failed save do not cover the save button', async ({
  host,
  world,
}) => {
  const { client } = host;
  const save = byId(client, 'calendar-submit-button');
  // Returns the free pixels between two boxes. With a top at 100, a height of 50 and a lower box
  // at 170, the gap is 20; an overlap gives a negative number. Hidden elements have no box, so
  // callers wait for visibility first.
  const getGap = async (above: Locator, below: Locator) => {
    const [upper, lower] = [await above.boundingBox(), await below.boundingBox()];
    return lower!.y - upper!.y - upper!.height;
  };
  await openSidebar(host);
  await byId(client, 'sidebar-edit-calendar-Личный').tap();
  // The caret starts in front of the existing title, which is why the saved name is "!Личный" at
  // the end.
  await byId(client, 'calendar-title-input').pressSequentially('!');
  for (const group of ['attendees-write', 'attendees-read']) {
    await byId(client, group).getByRole('textbox').tap();
    const suggestions = byId(client, 'overlay');
    await expect(suggestions).toBeVisible();
    expect(await getGap(suggestions, save)).toBeGreaterThan(0);
    // Closes the list, which covers the other group.
    await byId(client, 'calendar-title-input').tap();
  }
  await world.overrideResponse({ operation: 'UpdateCalendar', drop: true });
  await save.tap();
  const message = byId(client, 'message-container');
  await expect(message).toBeVisible();
  // The arguments swap roles here: the suggestions open above the button, the message below it.
  expect(await getGap(save, message)).toBeGreaterThan(0);
  await save.tap();
  await expect(byId(client, 'sidebar').getByText('!Личный', { exact: true })).toBeVisible();
});
