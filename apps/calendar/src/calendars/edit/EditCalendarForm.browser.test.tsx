/*
 * Tests the edit form on calendars that the test world already contains. `setUp` finds one by its
 * title, loads its details and renders the form with them, and the returned `load` reads the same
 * calendar again to check what was stored. Most of the cases are about saves that fail wholly or
 * in part, after which the form must know which changes the server already has.
 */
import { type CalendarDetails, CalendarQuery, CalendarsQuery, UserQuery } from '@quillon/calendar-api';
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { messageManager } from '../../components/toasts/MessageManager';
import { createTestWorld } from '../../testing/testWorld';
import { EditCalendarForm } from './EditCalendarForm';

afterEach(() => messageManager.hide());

async function setUp(title: string, options?: Parameters<typeof createTestWorld>[0]) {
  const world = createTestWorld(options);
  await world.client.query({ query: UserQuery });
  const { data } = await world.client.query({ query: CalendarsQuery });
  const { uid } = data!.calendars.find((calendar) => calendar.title === title)!;
  // Skips the cache, so that after a save it returns the server's state and not what the form
  // wrote locally.
  const load = async (): Promise<CalendarDetails> => {
    const answer = await world.client.query({
      query: CalendarQuery,
      variables: { uid },
      fetchPolicy: 'no-cache',
    });
    return answer.data!.calendar;
  };
  const calendar = await load();
  const onClose = vi.fn();
  const screen = await render(<EditCalendarForm calendar={calendar} onClose={onClose} />, {
    wrapper: world.wrapper,
  });
  const save = screen.getByRole('button', { name: 'Сохранить' });
  // Picks out the changes by name, such as `UpdateCalendar`, so that the queries made during
  // set-up do not count.
  const getChanges = () => world.requests.filter(({ operationName }) => /^(Up|De)/.test(operationName));
  return { ...world, screen, save, onClose, load, getChanges };
}

test('an unchanged calendar closes without a request, one with too long a title cannot be saved', async () => {
  const { screen, save, onClose, getChanges, counters } = await setUp('Работа');
  const title = screen.getByRole('textbox', { name: 'Придумайте название' });
  // One character more than the 256 that the title field allows.
  await title.fill('р'.repeat(257));
  await expect.element(save).toBeDisabled();
  // The form trims the title, so this equals the saved 'Работа' and there is nothing to send.
  await title.fill(' Работа ');
  await save.click();
  await expect.poll(() => onClose.mock.calls.length).toBe(1);
  expect(getChanges()).toEqual([]);
  expect(counters).toContain('edit_calendar_personal_success');
});

test('after a save that failed because of one unknown attendee, the others are not added again', async () => {
  const { screen, save, onClose, load } = await setUp('Работа');
  // Both groups have the same controls, so the one for read access is found by going up from its
  // heading.
  const readers = screen.getByText('Только просмотр').element().parentElement!.parentElement!;
  await userEvent.click(readers.querySelector('[data-test-id=attendees-invite]')!);
  await userEvent.keyboard('nobody@nowhere.example{Enter}s.pavlov@example.com{Enter}');
  // Gives write access to an attendee who had read access.
  await userEvent.click(screen.getByText('Доступ к редактированию'));
  await userEvent.click(screen.getByText('+ Добавить участников').first());
  // Typed without Enter and with other capitals than the stored address. The click on the heading
  // takes the focus away, which is enough to add it.
  await userEvent.keyboard('O.Lebedeva@example.com');
  await userEvent.click(screen.getByText('Доступ к редактированию'));
  await save.click();
  await expect
    .poll(() => messageManager.errorContainer?.textContent)
    .toBe('Nobody@nowhere.example пока не пользуется Календарем Quillon');
  // Unlike the create form, this one stays open when an attendee is unknown, so that the address
  // can be removed.
  expect(onClose).not.toHaveBeenCalled();

  await userEvent.click(screen.getByRole('button', { name: 'Удалить: nobody@nowhere.example' }));
  await userEvent.click(screen.getByText('Доступ к редактированию'));
  await save.click();
  await expect.poll(() => onClose.mock.calls.length).toBe(1);
  const { attendees } = await load();
  // Sorted, because the order of attendees does not matter. A repeated addition would show as an
  // extra entry, and a lost change as a wrong access.
  expect(attendees.map(({ user, access }) => `${user.email.split('@')[0]} ${access}`).sort()).toEqual([
    'anna.sokolova FULL',
    'i.zaitseva READ',
    'o.lebedeva WRITE',
    'p.kozlov WRITE',
    's.pavlov READ',
  ]);
});

test('a rejected e-mail is shown even if it is alone in its group, and the form can be saved without it', async () => {
  // The server also spells the owner's e-mail differently from that of the user.
  const { screen, save, onClose, load } = await setUp('Спорт и здоровье', { variants: ['capitals'] });
  await screen.getByPlaceholder('Выберите участников').last().click();
  await userEvent.keyboard('nobody@nowhere.example');
  await screen.getByText('Только просмотр').click();
  await save.click();
  await expect.poll(() => messageManager.errorContainer?.textContent).toContain('Nobody@nowhere.example');
  await screen.getByRole('button', { name: 'Удалить: nobody@nowhere.example' }).click();
  await screen.getByText('Только просмотр').click();
  await save.click();
  await expect.poll(() => onClose.mock.calls.length).toBe(1);
  // Only the owner is left, and is recognised despite the different capitals.
  expect((await load()).attendees).toHaveLength(1);
});

test('a change that was saved can be reverted, even if its response was lost', async () => {
  const { screen, save, onClose, load, server } = await setUp('Работа');
  const title = screen.getByRole('textbox', { name: 'Придумайте название' });
  // The server stores 'Служба', but the form is told that the save failed.
  server.isResponseLost = ({ operationName }) => operationName === 'UpdateCalendar';
  await title.fill('Служба');
  await save.click();
  await expect.poll(() => messageManager.errorContainer?.textContent).toContain('Повторить');
  server.isResponseLost = () => false;
  // Back to the title the form was opened with. If the form compared it only with that first
  // state, it would find no change and close, and 'Служба' would stay on the server.
  await title.fill('Работа');
  await save.click();
  await expect.poll(() => onClose.mock.calls.length).toBe(1);
  expect(await load()).toMatchObject({ title: 'Работа' });
});

test('a calendar is deleted at the first tap, and the form stays open if this fails', async () => {
  const { screen, save, onClose, getChanges, counters, server } = await setUp('Спорт и здоровье');
  // The buttons that remove attendees are named 'Удалить: ' and the address, so only an exact
  // match finds the one for the calendar.
  const remove = screen.getByRole('button', { name: 'Удалить', exact: true });
  server.beforeRequest = async () => {
    throw new Error('Network Error');
  };
  await remove.click();
  await expect.poll(() => counters).toContain('delete_calendar_personal_error');
  // The footer disables both buttons during a deletion, so this shows that the failed one has
  // ended.
  await expect.element(save).toBeEnabled();
  server.beforeRequest = async () => undefined;
  await remove.click();
  await expect.poll(() => onClose.mock.calls.length).toBe(1);
  // The failed attempt and the successful one, with no further request for either tap.
  expect(getChanges()).toHaveLength(2);
});

test('saving with a half-typed attendee scrolls to the error message', async () => {
  const { screen, save, onClose } = await setUp('Спорт и здоровье');
  screen.container.style.height = '400px';
  await screen.getByPlaceholder('Выберите участников').last().click();
  await userEvent.keyboard('Пётр');
  await screen.getByText('Только просмотр').click();
  const message = screen.getByRole('alert');
  // The message must be out of view before the click, so that only the click can have brought it
  // back.
  screen.getByText('Цвет').element().scrollIntoView();
  await expect.element(message).not.toBeInViewport();
  await save.click();
  await expect.element(message).toBeInViewport();
  expect(onClose).not.toHaveBeenCalled();
});
