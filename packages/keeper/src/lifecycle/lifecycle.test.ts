/*
 * Tests the keeper's life from `init` to the closing of the page, with a fake page, fake timers
 * and a mocked counter client and error logger. Each test gets a new module registry and page,
 * then usually calls `start` and moves `page.now` by hand. Results are read from the recorded
 * metric groups or from the calls of the mocks.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createFakePage, type FakePage, type SeenGroup, watchGroups } from '../fakePage';
import type { KeeperInitOptions } from './init';

let page: FakePage;
let groups: SeenGroup[];
let keeper: typeof import('../index');
/**
 * Both mocks outlive a single test, so `afterEach` has to clear their calls.
 */
const counter = { send: vi.fn(), sendImmediately: vi.fn() };
const dispatchError = vi.fn();

/** Loads and initializes the keeper in a page that has been open for `now` ms. */
const start = async (options?: KeeperInitOptions, now = 0) => {
  // Must come before `init`, whose own groups, such as "pk-init", are to be recorded as well.
  groups = await watchGroups();
  keeper = await import('../index');
  page.now = now;
  // Spread last, so that a test can replace the counter client.
  keeper.init({ vantrel: counter, ...options });
};

const find = (name: string) => {
  // Runs the timers that are due within 1 ms before reading the groups. Each call therefore moves
  // the fake clock, though not `page.now`.
  vi.advanceTimersByTime(1);
  return groups.filter((group) => group.name === name);
};

beforeEach(() => {
  vi.useFakeTimers();
  // The keeper keeps state in its modules, such as whether it is initialized. Without the reset,
  // `init` would do nothing from the second test on.
  vi.resetModules();
  page = createFakePage();
  vi.stubGlobal('coreLogger', { dispatchError });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.clearAllMocks();
});

it('initializes once and sends metrics through the given counter client', async () => {
  await start({}, 20000);
  keeper.init({ vantrel: counter });
  // No package version is defined here, hence -1. 20000 ms lies between the limits of 15 s and 30
  // s, so the score is "very-slow".
  expect(find('pk-init')).toEqual([
    {
      name: 'pk-init',
      total: 20000,
      metrics: { 'ver_-1': 1, total: 20000, 'score_very-slow': 20000, tab_visible: 1 },
    },
  ]);
  expect(find('pk-vis-state')).toMatchObject([{ total: 1, metrics: { visible: 1 } }]);
  vi.advanceTimersByTime(100);
  expect(counter.send.mock.calls.filter(([name]) => name === 'pk-init')).toHaveLength(1);
});

it('marks the init metrics as idle if the page has been hidden', async () => {
  // The keeper has to be loaded before the page is hidden at 100 ms. `start` then gets the same
  // modules again, and 3000 ms is past that moment, hence the "idle_" prefix.
  keeper = await import('../index');
  page.now = 100;
  page.setVisibility('hidden');
  await start({}, 3000);
  expect(find('pk-init')[0]?.metrics).toMatchObject({ idle_total: 3000, idle_score_moderate: 3000 });
});

it('reports the application as ready, once', async () => {
  await start();
  page.now = 1234;
  keeper.appReady();
  keeper.appReady(new Error('late'));
  expect(find('pk-app-ready')).toEqual([
    { name: 'pk-app-ready', total: 1234, metrics: { success: 1234, total: 1234, score_fast: 1234 } },
  ]);
  expect(find('pk-tfc-app-ready')).toHaveLength(1);
  // Passes the default timeout of a minute, which must stay silent after `appReady`.
  vi.advanceTimersByTime(60000);
  expect(dispatchError).not.toHaveBeenCalled();
});

it('reports the error that an application failed to start with, even if the error logger throws', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  await start();
  page.now = 500;
  // Throws only on the first call, to show that the "fail" metrics are still reported afterwards.
  dispatchError.mockImplementationOnce(() => {
    throw new Error('logger');
  });
  const error = new TypeError('render');
  keeper.appReady(error);
  expect(dispatchError).toHaveBeenCalledWith(
    error,
    undefined,
    expect.objectContaining({ category: 'app-err', tag: 'self' }),
  );
  expect(find('pk-app-ready')[0]?.metrics).toEqual({ fail: 500, error_TypeError: 500 });
  page.dispatch('beforeunload');
  expect(counter.sendImmediately.mock.calls[0]?.[1].i).toHaveProperty('ready-err');
});

// Each row holds a description, the options, a step to take after the start and the expected
// messages. In the last row the page is hidden before the timer fires, so the late application
// isn't reported.
it.each<[string, KeeperInitOptions, (() => void) | undefined, string[]]>([
  ['after a minute', {}, undefined, ['AppTimeout: 60000']],
  ['after the given timeout', { appReadyTimeout: 500 }, undefined, ['AppTimeout: 500']],
  ['never if the timeout is 0', { appReadyTimeout: 0 }, undefined, []],
  ['never on a page that was hidden', {}, () => page.setVisibility('hidden'), []],
])('reports an application that does not become ready: %s', async (_, options, meanwhile, expected) => {
  await start(options);
  meanwhile?.();
  page.now = 60000;
  vi.advanceTimersByTime(60000);
  expect(dispatchError.mock.calls.map(([error]) => error)).toEqual(expected);
});

it('reports the state in which the page is closed, and marks a cancelled close as a duplicate', async () => {
  // Replaces the visible page from `beforeEach`, so that the view count starts at 0.
  page = createFakePage('hidden');
  await start({}, 1500);
  page.dispatch('beforeunload');
  // 1500 ms is below the default limit of 2000 ms, hence "fast". "noview" carries the view count,
  // the other facts carry the time.
  const first = { fast: 1500, noview: 0, nofocus: 1500, noready: 1500, fast_noview_nofocus_noready: 1500 };
  const closes = () => counter.sendImmediately.mock.calls.filter(([name]) => /close/.test(name));
  expect(closes()).toEqual([['pk-page-close', { v: 1500, i: first }]]);

  page.setVisibility('visible');
  keeper.appReady();
  page.now = 7000;
  page.dispatch('beforeunload');
  // The duplicate has the time of the second close but the facts of the first. Meanwhile the page
  // was visible once and became ready, which changes all four facts.
  expect(closes().slice(1)).toEqual([
    ['pk-close-dupl', { v: 7000, i: first }],
    [
      'pk-page-close',
      { v: 7000, i: { nofast: 7000, view: 1, focus: 7000, ready: 7000, nofast_view_focus_ready: 7000 } },
    ],
  ]);
  // 7000 ms is above 5 s and at most 10 s, so it falls into "10s".
  expect(find('pk-unload').at(-1)?.metrics).toEqual({ beforeunload: 7000, type_score_10s: 7000 });
});

it('reports a failed initialization without throwing', async () => {
  const failing = {
    ...counter,
    getConfig: () => ({ defaultParams: { p: 'calendar' } }),
  };
  const options = Object.defineProperty({ vantrel: failing }, 'systemAddons', {
    enumerable: true,
    // The getter throws inside `init` after the counter client has been set, so the failure can
    // still be sent through it.
    get: () => {
      throw Object.assign(new Error('no addons'), { code: 5 });
    },
  });
  groups = await watchGroups();
  keeper = await import('../index');
  // Called directly, because the spread in `start` would already run the getter outside `init`.
  keeper.init(options);
  keeper.init(options);
  // Combines the client's default parameters, the error's own `code` and its message and stack.
  // The second `init` sends nothing.
  expect(counter.send).toHaveBeenCalledExactlyOnceWith('pk-init-fail', {
    rlog: 'pk-init-fail',
    rlog_message: { p: 'calendar', code: 5, message: 'no addons', stack: expect.any(String) },
  });
  // The traffic report was never set up, and `appReady` has to cope with that.
  keeper.appReady();
  expect(find('pk-app-ready')).toHaveLength(1);
});

it('reports what the page has timed with its own userKeeper', async () => {
  // Entries hold a name, a kind (0 starts a timer, others end it) and a time. The timer runs from
  // 120 to 480 ms, which gives 360 under "ut-boot-cold".
  const queue = Object.assign(
    [
      ['boot', 0, 120],
      ['boot', 1, 480, { appendix: 'cold' }],
    ],
    { time: vi.fn(), timeEnd: vi.fn() },
  );
  vi.stubGlobal('userKeeper', queue);
  await start();
  const { userKeeper } = keeper;
  const answer = userKeeper.group('load', () => Promise.resolve(5));
  // The promise's callbacks run only at the `await`, so the timer started at 0 ends at 90.
  page.now = 90;
  await expect(answer).resolves.toBe(5);
  expect(() =>
    userKeeper.group('broken', () => {
      throw new Error('operation');
    }),
  ).toThrow('operation');
  vi.advanceTimersByTime(1);
  vi.advanceTimersByTime(1);
  const sent = Object.fromEntries(counter.send.mock.calls.map(([name, { v }]) => [name, v]));
  expect(sent).toMatchObject({ 'ut-boot-cold': 360, 'ut-load': 90 });
  // The keeper empties the page's own array instead of replacing it.
  expect(queue).toHaveLength(0);
});

// With base 10000, "1.2.3" is 1 * 10000² + 2 * 10000 + 3. A pre-release suffix is ignored, and a
// version without three parts gives undefined.
it.each([
  ['1.2.3', 100020003],
  ['2.0.0-rc.28', 200000000],
  ['1.2', undefined],
  [undefined, undefined],
])('turns the version %s into %s', async (version, number) => {
  const { semverToNumber } = await import('./pkg');
  expect(semverToNumber(version)).toBe(number);
});
