/*
 * Runs the tutorial's hooks and page in a browser against a test world, and judges them by the
 * recorded requests, the counters and the address. The redirect cases mount the hook alone. The
 * others render the page, click tiles and the footer's button, and replace `server.beforeRequest`
 * to make a request fail, wait or hang.
 */
import { TutorialState } from '@quillon/calendar-api';
import { beforeEach, expect, test, vi } from 'vitest';
import { render, renderHook } from 'vitest-browser-react';
import { createTestWorld } from '../../testing/testWorld';
import { Tutorial } from './Tutorial';
import { TutorialFooter } from './TutorialFooter';
import { useTutorial } from './useTutorial';
import { useTutorialRedirect } from './useTutorialRedirect';

// The tests navigate the very page that they run in, so its address is put back after each one.
// Vitest calls the returned function as the cleanup.
beforeEach(() => {
  const { href } = window.location;
  return () => window.history.replaceState(null, '', href);
});

/** Long enough for a response to cause an unwanted effect. */
const pause = () => new Promise((resolve) => setTimeout(resolve, 100));

const { START_SCREEN, COMPLETED } = TutorialState;

test.each<{
  name: string;
  path: string;
  state: TutorialState;
  isSkipped?: boolean;
  target: string;
  ends?: boolean;
}>([
  { name: 'for a new user', path: '/', state: START_SCREEN, target: '/tutorial' },
  { name: 'not for a user who has completed it', path: '/', state: COMPLETED, target: '/' },
  {
    name: 'not from an exempt path',
    path: '/create',
    state: START_SCREEN,
    target: '/create',
  },
  { name: 'not while an event form is open', path: '/edit', state: START_SCREEN, target: '/edit' },
  {
    name: 'not while a calendar form is open',
    path: '/calendar/create',
    state: START_SCREEN,
    target: '/calendar/create',
  },
  {
    name: 'not with isSkipped, which marks it as completed',
    path: '/',
    state: START_SCREEN,
    isSkipped: true,
    target: '/',
    ends: true,
  },
])('redirect to the tutorial: $name', async ({ path, state, isSkipped = false, target, ends = false }) => {
  // The path must be set before the hook is rendered, because its first render decides whether the
  // path is exempt. With `/create` it starts as done and never asks for the user.
  window.history.replaceState(null, '', path);
  const { wrapper, requests, counters } = createTestWorld({ user: { tutorial: state } });
  const { rerender } = await renderHook(() => useTutorialRedirect('/tutorial', isSkipped, ['/create']), {
    wrapper,
  });
  // A new user at `/` gets `tutorial_open`. With isSkipped the path equals the target, so only
  // `tutorial_auto_skip_success` is expected.
  const expected = [
    ...(path === target ? [] : ['tutorial_open']),
    ...(ends ? ['tutorial_auto_skip_success'] : []),
  ];
  // Without an expected counter there is nothing to poll for, and an immediate check would pass
  // before a late response could redirect.
  if (expected.length) await expect.poll(() => counters).toEqual(expected);
  else await pause();
  expect(window.location.pathname).toBe(target);
  expect(requests.filter(({ operationName }) => operationName === 'TutorialUpdate')).toMatchObject(
    ends ? [{ variables: { tutorial: COMPLETED } }] : [],
  );

  // The redirect happens only once per page load.
  window.history.pushState(null, '', '/');
  // In the `/create` case the path is no longer exempt now, but the hook must remain done.
  await rerender();
  await pause();
  expect(window.location.pathname).toBe('/');
});

const Page = () => (
  <Tutorial {...useTutorial()} text="Выберите" renderFooter={(props) => <TutorialFooter {...props} />} />
);

test('changes are saved in one request, and a failure keeps the selection', async () => {
  const { wrapper, requests, counters, server } = createTestWorld();
  const screen = await render(<Page />, { wrapper });
  const tile = (title: string) => screen.getByRole('button', { name: title });
  const isChosen = (title: string) => tile(title).element().getAttribute('aria-pressed') === 'true';
  await expect.element(tile('Праздники России')).toBeVisible();
  // The last button belongs to the footer, so it is cut off to leave only the calendars' tiles.
  const titles = screen
    .getByRole('button')
    .elements()
    .map(({ textContent }) => textContent ?? '')
    .slice(0, -1);
  const added = titles.filter((title) => !isChosen(title)).slice(0, 2);
  const dropped = titles.find(isChosen)!;

  // Removing a calendar and adding it back leaves no net change, so the footer must offer to save
  // after the first click and to skip again after the second.
  await tile(dropped).click();
  await expect.element(screen.getByText('Сохранить')).toBeVisible();
  await tile(dropped).click();
  await expect.element(screen.getByText('Пропустить')).toBeVisible();

  // The removal is clicked between the two additions, yet the request must group the uids by kind.
  for (const title of [added[0]!, dropped, added[1]!]) await tile(title).click();
  server.beforeRequest = async () => {
    throw new Error('Network Error');
  };
  await screen.getByText('Сохранить').click();
  await expect.poll(() => counters).toContain('tutorial_finish_failed');
  expect([...added, dropped].map(isChosen)).toEqual([true, true, false]);

  server.beforeRequest = async () => undefined;
  await screen.getByText('Сохранить').click();
  await expect.poll(() => window.location.pathname).toBe('/');
  // The failed attempt is recorded too, so there are two saves. Both must carry the same two
  // additions and one removal, which shows that the retry lost nothing.
  const saves = requests.filter(({ operationName }) => operationName === 'TutorialUpdate');
  expect(saves.map(({ variables }) => Object.keys(variables))).toEqual(
    Array(2).fill(['tutorial', 'subscribeUid0', 'subscribeUid1', 'deleteUid0']),
  );
  // The list of the user's own calendars is refetched after saving, so the tiles are polled until
  // they agree with the selection.
  await expect.poll(() => [...added, dropped].map(isChosen)).toEqual([true, true, false]);
});

test.each(['Сохранить', 'Пропустить'])(
  'the response to "%s" does not redirect a user who has left the page',
  async (text) => {
    const { wrapper, counters, server } = createTestWorld();
    const screen = await render(<Page />, { wrapper });
    const tile = screen.getByRole('button', { name: 'Праздники России' });
    await expect.element(tile).toBeVisible();
    if (text === 'Сохранить') await tile.click();
    // Holds the request open until the test calls `respond`, by which time the user has left.
    let respond = () => {};
    server.beforeRequest = () => new Promise<void>((resolve) => (respond = resolve));
    await screen.getByText(text).click();

    await screen.rerender(null);
    window.history.pushState(null, '', '/inbox');
    server.beforeRequest = async () => undefined;
    respond();
    // Both hooks send this counter right before they try to open the start page, so once it
    // appears, an unwanted redirect would show in the address.
    await expect.poll(() => counters.join()).toMatch(/(finish|skip)_success/);
    expect(window.location.pathname).toBe('/inbox');
  },
);

test('skipping times out after a minute without a response, and can be retried', async () => {
  const { wrapper, counters, server } = createTestWorld();
  const screen = await render(<Page />, { wrapper });
  await expect.element(screen.getByRole('button', { name: 'Праздники России' })).toBeVisible();
  // The clock is faked only after the page has loaded, and just for the click and the wait, so
  // that a minute passes at once. Polling below needs real time again.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  server.beforeRequest = () => new Promise(() => {});
  await screen.getByText('Пропустить').click();
  vi.advanceTimersByTime(60_000);
  vi.useRealTimers();
  await expect.poll(() => counters).toEqual(['tutorial_skip_failed']);

  // The second click has an effect only if the failed attempt no longer blocks new ones.
  server.beforeRequest = async () => undefined;
  await screen.getByText('Пропустить').click();
  await expect.poll(() => window.location.pathname).toBe('/');
});
