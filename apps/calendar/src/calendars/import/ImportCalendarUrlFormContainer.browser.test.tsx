/*
 * Tests the link form in a real browser against a test server, from typing to the onAdd callback.
 * Each test gets its own world from setUp, whose request list shows whether a link was refused
 * locally or by the server.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { createTestWorld } from '../../testing/testWorld';
import { ImportCalendarUrlFormContainer } from './ImportCalendarUrlFormContainer';

async function setUp() {
  const world = createTestWorld();
  const onAdd = vi.fn();
  const screen = await render(<ImportCalendarUrlFormContainer onAdd={onAdd} />, { wrapper: world.wrapper });
  const input = screen.getByPlaceholder('Ссылка на календарь');
  // Gives undefined when no alert is rendered, which is how the tests recognise that there is no
  // error.
  const getError = () => screen.container.querySelector('[role=alert]')?.textContent;
  return { ...world, screen, input, onAdd, getError };
}

const notValid = 'Ссылка не работает — наверное, в ней ошибка';

// The first three links are refused without a request, and the empty one shows no message either.
// The last two reach the server, one of them without a scheme.
test.each([
  ['webcal://a.b/c', 0, notValid],
  ['HTTPS://a.example/c.ics', 0, notValid],
  ['', 0, undefined],
  ['www.a.example/missing.ics', 1, 'По этой ссылке календарь не находится'],
  ['https://a.example/many.ics', 1, 'Календарь слишком крупный: в нём более 3000 событий'],
])('the link "%s" sends %d requests and is refused: %s', async (link, requestCount, error) => {
  const { input, onAdd, getError, requests } = await setUp();
  await input.fill(link);
  await userEvent.keyboard('{Enter}');
  await expect.poll(getError).toBe(error);
  expect(requests).toHaveLength(requestCount);
  // Typing a different link must remove the error without a new submit.
  await input.fill('https://a.example/c.ics');
  await expect.poll(getError).toBeUndefined();
  expect(onAdd).not.toHaveBeenCalled();
});

// Covers a slow check during which the user submits again and edits the text.
test('the link that was checked is imported, not what was typed meanwhile', async () => {
  const { screen, input, onAdd, server, requests } = await setUp();
  let respond = () => {};
  // Holds the request back until the test calls respond, which leaves time for the steps in
  // between.
  server.beforeRequest = () =>
    new Promise<void>((resolve) => {
      respond = resolve;
    });
  // The surrounding spaces must be gone from the link that onAdd gets.
  await input.fill(' https://a.example/c.ics ');
  await screen.getByRole('button', { name: 'Продолжить' }).click();
  await expect.element(input).toHaveFocus();
  // A second submit while the first check is running must not send another request, hence the
  // single request at the end.
  await userEvent.keyboard('{Enter}');
  await input.fill('javascript:alert(1)');
  respond();
  await expect.poll(() => onAdd.mock.calls).toEqual([['https://a.example/c.ics']]);
  expect(requests).toHaveLength(1);
});
