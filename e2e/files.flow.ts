/*
 * Attaches files to events and checks when the form may be saved, what is stored with the event
 * and when a file is deleted from the cloud. `pick` feeds files made in memory to the file
 * chooser, and the outcome is read from the page and from the requests that `world` has logged.
 * Uploads are held back, refused or dropped through their paths in the cloud's interface, which
 * has to be arranged before a file is picked.
 */
import type { Page } from '@playwright/test';
import { expect, holdRequests, test, type World } from './fixtures';

const byId = (page: Page, id: string) => page.locator(`[data-test-id="${id}"]`);
const folder = encodeURIComponent('Календарь');
const api = '/cloud-api/api/v1/private';

async function openForm(page: Page) {
  await page.goto('/create');
  await expect(page.getByText('Прикрепите файлы')).toBeVisible();
}

async function pick(page: Page, ...names: string[]) {
  // The wait begins before the click, since the chooser opens during it. The button has one label
  // while there are no files and another afterwards, so the pattern accepts both.
  const chooser = page.waitForEvent('filechooser');
  await page.getByText(/Прикрепите файлы|\+ Добавить/).click();
  // The content is four bytes long, which is the size expected in the saved event.
  const files = names.map((name) => ({ name, mimeType: 'text/plain', buffer: Buffer.from('text') }));
  await (await chooser).setFiles(files);
}

async function expectSaved(page: Page, world: World, attach: { filename: string; size?: number }) {
  await byId(page, 'save-button').click();
  // Wait for the page to go back in its history, because Chromium may otherwise never close it.
  await expect(byId(page, 'form-small-create')).toBeHidden();
  const created = await world.log('CreateEvent');
  // Exactly one creation is allowed, so an attempt that slipped through earlier would fail here
  // too.
  expect(created).toHaveLength(1);
  expect(created[0]?.variables).toMatchObject({ input: { attaches: [attach] } });
}

/**
 * Counts requests to delete, not deleted files. A check for zero is made at once, while an
 * expected deletion is polled because it may follow later.
 */
const countDeleted = async (world: World) =>
  (await world.log('cloud')).filter(({ path }) => path.includes('/delete/')).length;

test('an event cannot be saved before its file is uploaded', async ({ page, world }) => {
  await openForm(page);
  const releaseUpload = await holdRequests(page, /\/create\/.*a\.txt/);
  await pick(page, 'a.txt');
  await expect(byId(page, 'save-disable-button')).toBeVisible();
  await byId(page, 'attendees').click();
  await byId(page, 'summary-input').fill('Встреча');
  // Enter in the title is another way to submit the form, and it has to be blocked like the button
  // while the upload is pending.
  await page.keyboard.press('Enter');
  await expect(byId(page, 'save-disable-button')).toBeVisible();
  expect(await world.log('CreateEvent')).toEqual([]);

  releaseUpload();
  await expectSaved(page, world, { filename: 'a.txt', size: 4 });
});

test('a selected file is shown before the cloud status has loaded, and the form waits for its upload', async ({
  page,
  world,
}) => {
  // Held before the form opens, because the status may be requested as soon as the page loads.
  const releaseRequests = await holdRequests(page, /\/user\/info/);
  await openForm(page);
  await pick(page, 'a.txt');
  await expect(byId(page, 'file-attach-a.txt')).toBeVisible();
  await expect(byId(page, 'save-disable-button')).toBeVisible();
  releaseRequests();
  await byId(page, 'summary-input').fill('Встреча');
  await expectSaved(page, world, { filename: 'a.txt' });
});

test('a failed upload shows the reason, and removing it deletes no other file', async ({ page, world }) => {
  await openForm(page);
  // Another event already has a file with this name.
  const name = 'Бюджет.xlsx';
  const body = JSON.stringify({ error: 'CONDITION/OVERQUOTA' });
  await world.overrideResponse({
    path: `${api}/create/${folder}/${encodeURIComponent(name)}`,
    status: 507,
    body,
  });
  // The upload of this file succeeds and the step that publishes it breaks off, unlike the first
  // file, whose upload is refused.
  await world.overrideResponse({ path: `${api}/share/${folder}/b.txt`, drop: true });
  await pick(page, name, 'b.txt');
  await expect(page.getByText('Не хватает места в Orvel Fernbox.')).toBeVisible();
  await page.getByLabel(`Удалить ${name}`).click();
  // Nothing of the refused upload is in the cloud. Deleting by name would hit the file of the
  // other event.
  expect(await countDeleted(world)).toBe(0);
  await expect(page.getByText('Что-то пошло не так. Эти файлы не прикреплены.')).toBeVisible();
  await expect(byId(page, 'save-disable-button')).toBeVisible();

  // This file was uploaded, but not published, so it must be deleted from the cloud.
  await page.getByLabel('Удалить b.txt').click();
  await expect(byId(page, 'save-button')).toBeVisible();
  await expect.poll(() => countDeleted(world)).toBe(1);
});

test('the first file is not attached before the user has created a cloud storage', async ({
  page,
  world,
}) => {
  await world.reset({ set: 'empty' });
  await openForm(page);
  await pick(page, 'a.txt');
  const accept = page.getByRole('button', { name: 'Создать Облако' });
  await expect(accept).toBeVisible();
  // A click beside the dialog dismisses it, which has to discard the file that was picked.
  await page.mouse.click(10, 10);
  await expect(accept).toBeHidden();
  await expect(page.getByText('Прикрепите файлы')).toBeVisible();

  await pick(page, 'b.txt');
  await accept.click();
  await expect(byId(page, 'file-attach-b.txt')).toBeVisible();
  // The dismissed file must not return once the storage has been created for the second one.
  await expect(byId(page, 'file-attach-a.txt')).toBeHidden();
  await expect(byId(page, 'save-button')).toBeVisible();
});

test('a removed file is deleted from the cloud, unless other occurrences still use it', async ({
  page,
  world,
}) => {
  // Occurrences of a series share their title, so the index selects which of the matching rows is
  // opened.
  const openEvent = async (title: string, index = 0) => {
    await byId(page, 'agenda-grid').getByText(title).nth(index).dispatchEvent('click');
    await expect(byId(page, 'form-small-edit')).toBeVisible();
  };
  const save = async (range?: string) => {
    await byId(page, 'save-button').click();
    if (range) {
      await page.getByText(range).click();
      await byId(page, 'popup-confirm-button').click();
    }
    await expect(byId(page, 'form-small-edit')).toBeHidden();
  };
  await page.goto('/');
  await openEvent('Планёрка', 1);
  await pick(page, 'a.txt');
  await save('Все события');
  await openEvent('Планёрка', 1);
  await page.getByLabel('Удалить a.txt').click();
  await save('Только это событие');
  // The neighbouring occurrence still lists the file, which is why the removal above may not
  // delete it from the cloud.
  await openEvent('Планёрка', 2);
  await expect(byId(page, 'file-attach-a.txt')).toBeVisible();
  expect(await countDeleted(world)).toBe(0);

  await page.goBack();
  await openEvent('Защита проекта');
  await page.getByLabel('Удалить Бюджет.xlsx').click();
  // Removing the file in the form has no effect on the cloud yet. The deletion is due after
  // saving, as the form could still be left without it.
  expect(await countDeleted(world)).toBe(0);
  await save();
  await expect.poll(() => countDeleted(world)).toBe(1);
});
