/*
 * Covers the call row with a choice of methods, and the client that creates calls through the
 * social network's SDK. The form tests switch a feature on or off to get several methods or a
 * single one, then act on the rendered row and look at the recorded requests. The client test
 * needs no rendering, as it talks to a fake SDK that answers at once.
 */
import { features } from 'feature-registry';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { ECallStages } from '../../../helpers/eventForm/ECallStages';
import { createTestWorld } from '../../../testing/testWorld';
import { setTheme } from '../../../testing/theme';
import { CallContainer } from './CallContainer';
import { OrvelCallsClient, type OrvelSdk } from './OrvelCallsClient';

setTheme();
const TEAMS = 'orvel-teams-calls';

beforeEach(() => {
  // The chosen method outlives the form, so without this a test could start with the choice of an
  // earlier one.
  localStorage.clear();
  features.extend({ [TEAMS]: { state: true, data: true } });
  // Vitest runs the returned function after each test, which turns the feature off again.
  return () => features.extend({ [TEAMS]: { state: false } });
});

function Form({ onCreateSuccess }: { onCreateSuccess: (method: string) => void }) {
  const [call, setCall] = useState('');
  const [stage, setStage] = useState(ECallStages.DEFAULT);
  const field = { call, callStage: stage, onChange: setCall, setCallStage: setStage };
  return <CallContainer {...field} onCreateSuccess={onCreateSuccess} />;
}

async function openForm() {
  const { wrapper, requests } = createTestWorld();
  const onCreateSuccess = vi.fn();
  const screen = await render(<Form onCreateSuccess={onCreateSuccess} />, { wrapper });
  return { ...screen, requests, onCreateSuccess };
}

test('the selected method becomes the default', async () => {
  const first = await openForm();
  // No method is remembered yet, so this text is the placeholder of the select, and the click
  // opens the menu instead of creating a link.
  await first.getByText('Создать').click();
  await first.getByText('Orvel Teams').click();
  await expect.element(first.getByRole('link')).toBeVisible();
  expect(first.onCreateSuccess).toHaveBeenCalledWith('orvel_teams');
  // The queries search the whole page, so the first form has to be gone before the second one is
  // rendered.
  await first.unmount();

  const second = await openForm();
  // Now the label is a real button that creates the link without the menu.
  await second.getByRole('button', { name: 'Создать' }).click();
  await expect.element(second.getByRole('link')).toBeVisible();
  const created = second.requests.find(({ operationName }) => operationName === 'GqlCallsMutation');
  expect(created?.variables).toEqual({ input: { userEmail: expect.stringContaining('@') } });
});

test('with one method there is no menu', async () => {
  // Overrides `beforeEach`. With one option left, `CallCreateMenu` returns the bare button and no
  // select.
  features.extend({ [TEAMS]: { state: false } });
  const form = await openForm();
  await expect.element(form.getByRole('button', { name: 'Создать' })).toBeVisible();
  await expect.element(form.getByRole('combobox')).not.toBeInTheDocument();
});

test('a call in the social network begins with a login, which can be refused', async () => {
  // The fake login reads this variable when it is called, so changing it later affects the same
  // client.
  let loginStatus = 'connected';
  const sdk: OrvelSdk = {
    init: () => {},
    // Any status but "connected" sends `createLink` through the login, on both calls.
    getLoginStatus: (callback) => callback({ status: 'unknown' }),
    login: (callback) => callback({ status: loginStatus }),
    // Puts the version parameter into the link, so the expected "5.81" also proves that the client
    // sent it.
    callApi: (_method, params, callback) =>
      callback({ response: { join_link: `https://calls/${params.v}` } }),
  };
  const client = new OrvelCallsClient(sdk);
  expect(await client.createLink()).toBe('https://calls/5.81');
  // The login now answers with another status, so the client throws before it requests a call.
  loginStatus = 'not_authorized';
  await expect(client.createLink()).rejects.toThrow('Orvel login unsuccessful');
});
