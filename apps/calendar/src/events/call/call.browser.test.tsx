/*
 * Runs the plain call row in a browser, inside a small form that holds the text and the stage in
 * its own state. `setUp` renders it and replaces the answers of the client's `mutate`, so each
 * test queues a response before it presses a button that requests a link. The tests cover
 * creating, deleting, failing, retrying and validating.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { ECallStages } from '../../helpers/eventForm/ECallStages';
import {
  AppConfigurationProvider,
  CallsApiType,
  defaultAppConfiguration,
} from '../../services/appConfiguration';
import { createTestWorld } from '../../testing/testWorld';
import { setTheme } from '../../testing/theme';
import { validateUrl } from '../../utils/validateText';
import { CallContainer } from './CallContainer';

const configuration = { ...defaultAppConfiguration, callsApiType: CallsApiType.GqlCalls };

setTheme();

/** The field in a form. If `isInvalid`, it has a validation error as long as the call isn't a valid link. */
function Form({ initial = '', isInvalid = false }) {
  // `initial` counts only on mount. A later render with other props keeps the typed text and the
  // stage.
  const [call, setCall] = useState(initial);
  const [stage, setStage] = useState(initial ? ECallStages.COMPLETE : ECallStages.DEFAULT);
  return (
    <CallContainer
      call={call}
      callStage={stage}
      onChange={setCall}
      setCallStage={setStage}
      validationError={isInvalid && !validateUrl(call)}
    />
  );
}

async function setUp(props?: Parameters<typeof Form>[0]) {
  const { client, wrapper } = createTestWorld();
  // The spy passes calls through to the client unless a response has been queued, and each queued
  // response serves one request.
  const mutate = vi.spyOn(client, 'mutate');
  /** Mocks the server's response to the next request for a link. */
  const mockResponse = (link: string | null) =>
    mutate.mockResolvedValueOnce({ data: { createCallLink: { link } } });
  const screen = await render(
    <AppConfigurationProvider appConfiguration={configuration}>
      <Form {...props} />
    </AppConfigurationProvider>,
    { wrapper },
  );
  const press = (name: string) => screen.getByRole('button', { name }).click();
  return { ...screen, mockResponse, press, field: screen.getByPlaceholder('Ссылка на звонок') };
}

const link = 'https://calls.example.com/1';

test('a created link replaces the typed text, even if it is the same link as before', async () => {
  const { field, mockResponse, press, getByRole } = await setUp();
  // The first text isn't a link and the second one is. Both rounds get the same link, so the
  // second also covers a link that returns right after it was deleted.
  for (const typed of ['abc', 'https://example.com']) {
    await field.fill(typed);
    mockResponse(link);
    await press('Создать');
    await expect.element(getByRole('link')).toHaveAttribute('href', link);
    await press('Удалить ссылку');
    // Deleting leaves an empty field, so the text typed before the creation must not come back.
    await expect.element(field).toHaveValue('');
  }
});

test('a response without a link shows an error, keeps the typed text and can be retried', async () => {
  const { field, mockResponse, press, getByText, getByRole } = await setUp();
  await field.fill('https://example.com');
  mockResponse(null);
  await press('Создать');
  await expect.element(getByText('Что-то пошло не так')).toBeVisible();
  await expect.element(field).toHaveValue('https://example.com');
  // Emptying the field after a failure is a step of its own: `CallContent` has to keep the field
  // mounted although `url` is now empty, or there would be nothing to fill next.
  await field.clear();
  await field.fill('https://example.org');
  mockResponse(link);
  await press('попробуйте еще раз');
  await expect.element(getByRole('link')).toHaveTextContent(link);
});

test('after a rejected save, a hint is shown until the link is valid', async () => {
  const { field, mockResponse, press, getByText, rerender } = await setUp();
  await field.fill('abc');
  // The tree has the same shape as in `setUp`, so React keeps the state of `Form`: "abc" is still
  // there and only `isInvalid` changes, as after a rejected save.
  await rerender(
    <AppConfigurationProvider appConfiguration={configuration}>
      <Form isInvalid />
    </AppConfigurationProvider>,
  );
  const hint = getByText('Пожалуйста, укажите корректную ссылку.');
  await expect.element(hint).toBeVisible();
  mockResponse(null);
  // The failed creation moves the row to the error stage, where the hint depends on the current
  // text and not on the validation stage.
  await press('Создать');
  await expect.element(getByText('Что-то пошло не так')).toBeVisible();
  // An address without a scheme counts as valid, so the hint goes away.
  await field.fill('www.example.com');
  await expect.element(hint).not.toBeInTheDocument();
});

test('a link without a scheme leads to its site, and is shown as it was written', async () => {
  const { getByRole } = await setUp({ initial: 'www.example.com/room' });
  await expect.element(getByRole('link')).toHaveAttribute('href', 'https://www.example.com/room');
  // The pattern is anchored at the start, so a scheme added to the visible text would fail here.
  await expect.element(getByRole('link')).toHaveTextContent(/^www/);
});
