/*
 * Runs the page metrics against a fake page and compares the groups they write. `start` sets up
 * the page and the navigator and then imports the measurements, which begin on import. The tests
 * feed in performance entries and page events, and `takeGroups` collects what was written since
 * its last call. Time is simulated, so polling advances only when a test moves the clock.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createFakePage, type FakePage, type SeenGroup, watchGroups } from '../fakePage';

let page: FakePage;
let groups: SeenGroup[];

/**
 * The fake globals must be in place before the import: `platform/page` reads the navigator and the
 * document once, while it loads.
 */
const start = async (visibility?: 'visible' | 'hidden', navigator: object = {}) => {
  page = createFakePage(visibility);
  vi.stubGlobal('navigator', navigator);
  groups = await watchGroups();
  await import('./start');
};

/** Returns the groups written since the last call, by name. */
const takeGroups = async () => {
  // The asynchronous variant also lets promise callbacks run, such as those of `firstInput`. One
  // millisecond is too short to complete a poll of 250 ms by itself.
  await vi.advanceTimersByTimeAsync(1);
  return Object.fromEntries(
    groups.splice(0).map(({ name, total, metrics }) => [name, { total, ...metrics }]),
  );
};

beforeEach(() => {
  vi.useFakeTimers();
  // Modules keep state, such as `isOver` for long tasks or the time of the first hiding. Without a
  // reset, a test would inherit it from the one before.
  vi.resetModules();
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

// `type_` and `exp_` are judged separately: 8 cores with a memory of 2 give `type_high` but
// `exp_low`. Numbers the browser doesn't provide are left out of the expected metrics.
it.each([
  [
    'high-end',
    { hardwareConcurrency: 8, deviceMemory: 8 },
    { type_high: 1, exp_high: 1, memory: 8, hardware_concurrency: 8 },
  ],
  [
    'high-end but low on memory',
    { hardwareConcurrency: 8, deviceMemory: 2 },
    { type_high: 1, exp_low: 1, memory: 2, hardware_concurrency: 8 },
  ],
  ['low-end', { hardwareConcurrency: 4 }, { type_low: 1, exp_low: 1, hardware_concurrency: 4 }],
  ['unknown', {}, { type_unk: 1, exp_high: 1 }],
  ['on a slow connection', { connection: { effectiveType: '3g' } }, { type_unk: 1, exp_low: 1 }],
])('classifies a device that is %s', async (_, navigator, expected) => {
  await start('visible', navigator);
  expect((await takeGroups())['pk-device']).toEqual({ total: 1, ...expected });
});

it('reports the connection and its changes, without unknown numbers', async () => {
  const connection = Object.assign(new EventTarget(), {
    downlink: 1.5,
    effectiveType: '4g',
    saveData: false,
  });
  await start('visible', { connection });
  expect((await takeGroups())['pk-conn']).toEqual({
    total: 1,
    downlink: 1.5,
    save_data_false: 1,
    effective_type_4g: 1,
  });
  connection.effectiveType = '';
  connection.dispatchEvent(new Event('change'));
  expect((await takeGroups())['pk-conn']).toMatchObject({ effective_type_unk: 1 });
});

it('reports each part of the navigation as soon as it is complete', async () => {
  await start();
  Object.assign(page.navigation, {
    fetchStart: 10,
    domainLookupStart: 11,
    domainLookupEnd: 15,
    requestStart: 30,
    responseStart: 80,
    responseEnd: 100,
  });
  // The timestamps are set, but the next poll is still due, so nothing is reported yet.
  expect(await takeGroups()).not.toHaveProperty('pk-nav-net');
  vi.advanceTimersByTime(250);
  // Differences of the timestamps above: the total is 100 - 10 = 90, `dns` 15 - 11 = 4 and `tcp`
  // 30 - 15 = 15.
  expect(await takeGroups()).toEqual({
    'pk-nav-net': { total: 90, dns: 4, tcp: 15, request: 50, response: 20 },
  });
  Object.assign(page.navigation, {
    domInteractive: 300,
    domContentLoadedEventEnd: 350,
    domComplete: 500,
    loadEventEnd: 510,
  });
  vi.advanceTimersByTime(250);
  // One poll finds both remaining stages complete and sends them together. Both totals count from
  // `responseEnd`: 500 - 100 and 510 - 100.
  expect(await takeGroups()).toEqual({
    'pk-nav-dom-ready': { total: 400, interactive: 200, 'content-loaded': 50, complete: 150 },
    'pk-nav-dom-load': { total: 410, ready: 400, load: 10 },
  });
  // No poll may remain after the last stage.
  expect(vi.getTimerCount()).toBe(0);
});

it('reports the first paints, input delay, blocking time and time to interactive', async () => {
  await start();
  await takeGroups();
  page.measure('paint', { name: 'first-paint', startTime: 700 });
  page.measure('paint', { name: 'first-contentful-paint', startTime: 1200 });
  expect(await takeGroups()).toEqual({
    'pk-paint': {
      total: 1200,
      'first-paint': 700,
      'first-contentful-paint': 1200,
      'score_needs-improvement': 1200,
    },
  });
  // This task begins before the contentful paint at 1200 and doesn't count, although it lasts
  // beyond it. The tasks at 2000 and 3700 add 150 - 50 and 300 - 50, so 350 in total. The last of
  // them ends at 3700 + 300 = 4000, the time to interactive.
  page.measure('longtask', { name: 'self', startTime: 1100, duration: 400 });
  page.measure('longtask', { name: 'self', startTime: 2000, duration: 150 });
  page.measure('longtask', { name: 'same-origin-descendant', startTime: 2500, duration: 400 });
  page.measure('longtask', { name: 'self', startTime: 3700, duration: 300 });
  page.measure('first-input', { startTime: 5000, processingStart: 5008 });
  page.measure('first-input', { startTime: 6000, processingStart: 6008 });
  expect(await takeGroups()).toEqual({
    'pk-fid': { total: 8, value: 8, score_good: 8 },
    'pk-tbt': { total: 350, value: 350, 'score_needs-improvement': 350 },
    'pk-tti': { total: 4000, value: 4000, 'score_needs-improvement': 4000 },
  });
});

it.each<[string, () => void]>([
  ['the first input', () => page.dispatch('keydown')],
  ['the moment the page is first hidden', () => page.setVisibility('hidden')],
])('reports the largest paint at %s, including entries not delivered yet', async (_, settle) => {
  await start();
  await takeGroups();
  page.measure('largest-contentful-paint', { startTime: 800 });
  // Scrolling doesn't count as input: a page may scroll to its content by itself.
  page.dispatch('scroll');
  expect(await takeGroups()).toEqual({});
  // Unlike `measure`, this leaves the entry undelivered, so the code has to fetch it from the
  // observer when the value is settled.
  page.record('largest-contentful-paint', { startTime: 4100 });
  page.now = 5000;
  settle();
  expect(await takeGroups()).toEqual({ 'pk-lcp': { total: 4100, value: 4100, score_poor: 4100 } });
  // Once reported, the value is final: neither a later paint nor another input may produce a
  // second group.
  page.measure('largest-contentful-paint', { startTime: 4500 });
  page.dispatch('keydown');
  expect(await takeGroups()).toEqual({});
});

// A page hidden at first has 0 as its first hidden time. Becoming visible doesn't change that, so
// a paint at 1200 still counts as too late.
it('ignores paints and inputs of a page that was hidden at first', async () => {
  await start('hidden');
  await takeGroups();
  page.setVisibility('visible');
  page.measure('paint', { name: 'first-contentful-paint', startTime: 1200 });
  page.measure('largest-contentful-paint', { startTime: 1200 });
  page.measure('first-input', { startTime: 5000, processingStart: 5008 });
  expect(await takeGroups()).toEqual({});
});

it('reports layout shifts only when the page is unloaded', async () => {
  await start();
  await takeGroups();
  page.measure('layout-shift', { value: 0.125, hadRecentInput: false });
  page.measure('layout-shift', { value: 0.5, hadRecentInput: true });
  // Switching tabs hides the page without unloading it, so the sum must be kept and not reported.
  page.setVisibility('hidden');
  page.setVisibility('visible');
  expect(await takeGroups()).toEqual({});
  page.record('layout-shift', { value: 0.25, hadRecentInput: false });
  // `pagehide` has to come first, because the handler of the visibility change reads whether the
  // page is being unloaded. The shifts add up to 0.125 + 0.25 = 0.375; the one of 0.5 followed an
  // input and is left out.
  page.dispatch('pagehide', { persisted: false });
  page.setVisibility('hidden');
  expect(await takeGroups()).toEqual({ 'pk-cls': { total: 0.375, value: 0.375, score_poor: 0.375 } });
});
