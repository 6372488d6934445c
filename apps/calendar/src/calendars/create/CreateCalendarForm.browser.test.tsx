/*
 * Drives the create form in a browser against a test world whose server can be made to fail, stall
 * or lose answers. `setUp` loads the user, renders the form and fills in a title, so a test starts
 * from a form that is ready to submit. The tests then swap hooks on `server`, click, and compare
 * what the user sees with the logged requests and the calendars that the server really holds.
 */
import { CalendarsQuery, UserQuery } from '@quillon/calendar-api';
import { lazy, Suspense } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { messageManager } from '../../components/toasts/MessageManager';
import { createTestWorld } from '../../testing/testWorld';
import { CreateCalendarForm } from './CreateCalendarForm';

// The message manager is shared by the whole module, so a toast left open would be read by the
// next test.
afterEach(() => messageManager.hide());

/**
 * Gives an empty string while no toast is mounted, so it can be polled before the toast appears.
 */
const toast = () => messageManager.errorContainer?.textContent ?? '';
const repeat = () =>
  messageManager.errorContainer?.querySelector<HTMLElement>('[data-test-id="message-button"]')?.click();

/** Its code never finishes loading, so the previous page is hidden, but still mounted. */
const NextPage = lazy(() => new Promise<never>(() => {}));

async function setUp() {
  const world = createTestWorld();
  // The form puts the user into its attendees on mount, so the user has to be loaded before the
  // render.
  await world.client.query({ query: UserQuery });
  const onClose = vi.fn();
  const screen = await render(
    <Suspense>
      <CreateCalendarForm onClose={onClose} />
    </Suspense>,
    { wrapper: world.wrapper },
  );
  const title = screen.getByRole('textbox', { name: 'Придумайте название' });
  await title.fill('Дача');
  // The footer uses this short text only when `isTouch()` is true. Without `exact`, longer names
  // that contain the word would match too.
  const submit = screen.getByRole('button', { name: 'Добавить', exact: true });
  const findCreated = async () => {
    // Bypasses the cache, which the form itself updates, to see what the server holds. The prefix
    // also matches later titles such as 'Дача и сад', so a duplicate under either title would be
    // found.
    const { data } = await world.client.query({ query: CalendarsQuery, fetchPolicy: 'no-cache' });
    return data!.calendars.filter((calendar) => calendar.title.startsWith('Дача'));
  };
  // The log includes requests that failed, so its length counts attempts and not successes.
  const sent = (name: string) => world.requests.filter(({ operationName }) => operationName === name);
  return { ...world, screen, title, submit, onClose, findCreated, sent };
}

test('a retry sends the values that failed to save, and then the changes made since', async () => {
  const { server, title, submit, onClose, findCreated, sent, counters } = await setUp();
  server.beforeRequest = async () => {
    throw new Error('Network Error');
  };
  await submit.click();
  await expect.poll(toast).toContain('Подключитесь к интернету, чтобы создать календарь');
  // Edits the form between the failure and the retry. The retry must still send 'Дача', and the
  // new title must follow in a request of another kind, which is why both `CreateCalendar` inputs
  // below have the old title.
  await title.fill('Дача и сад');
  server.beforeRequest = async () => undefined;
  repeat();
  await expect.poll(() => onClose.mock.calls.length).toBe(1);
  expect(await findCreated()).toMatchObject([{ title: 'Дача и сад' }]);
  const inputs = sent('CreateCalendar').map(({ variables }) => variables.input as { uid: string });
  expect(inputs).toMatchObject([{ title: 'Дача' }, { title: 'Дача' }]);
  // The second attempt has a `uid` of its own and does not reuse that of the failed one.
  expect(inputs[0]!.uid).not.toBe(inputs[1]!.uid);
  expect(counters.filter((name) => !name.includes('click'))).toEqual([
    'create_calendar_error',
    'create_calendar_success',
  ]);
});

test('a calendar is created only once if the response is lost, even after a server error, and is listed', async () => {
  const { client, server, submit, onClose, findCreated, sent } = await setUp();
  // The server creates the calendar, but the form sees a failure and cannot know that it exists.
  server.isResponseLost = ({ operationName }) => operationName === 'CreateCalendar';
  await submit.click();
  await expect.poll(toast).toContain('Повторить');
  const { execute } = server;
  // Now every request is answered with an error, including whatever the form sends to find out if
  // the first attempt worked. That error must not make it forget the attempt.
  server.execute = async () => ({ status: 200, body: { errors: [{ message: 'internal server error' }] } });
  await submit.click();
  await expect.poll(toast).toContain('Не смогли сохранить календарь');
  server.execute = execute;
  await submit.click();
  await expect.poll(() => onClose.mock.calls.length).toBe(1);
  // Three clicks, but one create request: the later saves must find the existing calendar and not
  // send it again.
  expect(sent('CreateCalendar')).toHaveLength(1);
  expect(client.readQuery({ query: CalendarsQuery })?.calendars).toContainEqual(
    expect.objectContaining({ title: 'Дача' }),
  );
  expect(await findCreated()).toHaveLength(1);
});

test('changes made while saving are saved too, and `onClose` is not called if the user has left the form', async () => {
  const { server, screen, title, submit, onClose, findCreated } = await setUp();
  let respond = () => {};
  // Holds back the create request until `respond` is called and lets the others through, so the
  // title can be changed while the save is surely running.
  server.beforeRequest = ({ operationName }) =>
    operationName === 'CreateCalendar'
      ? new Promise<void>((resolve) => {
          respond = resolve;
        })
      : Promise.resolve();
  await submit.click();
  await expect.element(submit).toBeDisabled();
  await title.fill('Дача летом');
  await screen.rerender(
    <Suspense>
      <NextPage />
    </Suspense>,
  );
  respond();
  // Polls the server, because `onClose` cannot signal the end of the save here.
  await expect
    .poll(async () => (await findCreated()).map((calendar) => calendar.title))
    .toEqual(['Дача летом']);
  expect(onClose).not.toHaveBeenCalled();
});

test('attendees are in one group only, e-mails are added without Enter, and the toast names unknown people', async () => {
  const { screen, submit, onClose, sent, counters } = await setUp();
  // The first picker gives write access and the last one read access. The same person is typed
  // into both with different capitals, and the later choice, `READ`, must win.
  const pickers = screen.getByPlaceholder('Выберите участников');
  await pickers.first().click();
  await userEvent.keyboard('P.Kozlov@example.com{Enter}nobody@nowhere.example{Enter}');
  await pickers.last().click();
  await userEvent.keyboard('p.kozlov@example.com');
  await submit.click();
  // The form closes although one attendee is unknown, because the calendar itself exists by then.
  await expect.poll(() => onClose.mock.calls.length).toBe(1);
  expect(sent('CreateCalendar')[0]!.variables.input).toMatchObject({
    attendees: [
      { email: 'p.kozlov@example.com', access: 'READ' },
      { email: 'nobody@nowhere.example', access: 'WRITE' },
    ],
  });
  expect(toast()).toBe('Nobody@nowhere.example пока не пользуется Календарем Quillon');
  expect(counters).toContain('create_calendar_error_attendees');
  expect(counters).not.toContain('create_calendar_success');
});

test('saving with a half-typed attendee scrolls to the error message', async () => {
  const { screen, title, submit, sent } = await setUp();
  screen.container.style.height = '400px';
  await screen.getByPlaceholder('Выберите участников').last().click();
  await userEvent.keyboard('Пётр');
  // Moves the focus out of the picker, so that the unfinished text is reported as an error.
  await title.click();
  const message = screen.getByRole('alert');
  // Scrolls the message out of sight first. Otherwise its visibility after the click would prove
  // nothing.
  screen.getByText('Цвет').element().scrollIntoView();
  await expect.element(message).not.toBeInViewport();
  await submit.click();
  await expect.element(message).toBeInViewport();
  expect(sent('CreateCalendar')).toEqual([]);
});
