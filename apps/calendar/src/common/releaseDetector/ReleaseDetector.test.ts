/*
 * Runs the detector on fake time, with a mocked manifest request and a stubbed `document`.
 * `mockManifest` decides what the following requests return, and `show` switches the visibility,
 * which triggers a fetch when the page becomes hidden. Most tests first let 6 seconds pass,
 * because the detector treats its construction as the last fetch and skips requests less than 5
 * seconds after it.
 */
import axios from 'axios';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

vi.mock('axios', () => ({ default: { get: vi.fn() } }));

const MINUTE = 60_000;
const current = 'Vellum@1-touch-1';

async function start() {
  const { ReleaseDetector } = await import('./ReleaseDetector');
  const counters: string[] = [];
  const reloadPage = vi.fn();
  const detector = new ReleaseDetector({});
  // The constructor has already started the detector once, but without metrics. The counters
  // therefore begin with a single `rds-reinit`, which comes from this call.
  detector.setOptions({
    info: { build: current, buildTime: 1 },
    manifestUrl: '/asset-manifest.json',
    polling: { visible: { minFrequency: 5 * MINUTE }, hidden: { minFrequency: MINUTE / 2 } },
    updateOnVisibilityChange: { hidden: true },
    metrics: { send: (name) => counters.push(name), sendImmediately: (name) => counters.push(`${name}!`) },
    reloadPage,
  });
  return { detector, counters, reloadPage };
}

/**
 * The 10 ms delay shapes the polling. A request sent at 5:00 ends at 5:00.010, so at 10:00 only
 * 299,990 of the required 300,000 ms have passed and that cycle is skipped. The next request goes
 * out at 15:00.
 */
const mockManifest = (data: unknown) =>
  vi
    .mocked(axios.get)
    .mockImplementation(() => new Promise((resolve) => setTimeout(() => resolve({ data }), 10)));

async function show(visibilityState: DocumentVisibilityState) {
  // The listener reads the state, so it must change before the event. Advancing by 0 ms lets the
  // queued fetch reach `axios.get`.
  Object.assign(document, { visibilityState });
  document.dispatchEvent(new Event('visibilitychange'));
  await vi.advanceTimersByTimeAsync(0);
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.mocked(axios.get).mockReset();
  vi.stubGlobal('document', Object.assign(new EventTarget(), { visibilityState: 'visible' }));
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a visible page looks for a new build in every second cycle, a hidden one more often', async () => {
  mockManifest({ build: current });
  await start();
  await vi.advanceTimersByTimeAsync(21 * MINUTE);
  expect(axios.get).toHaveBeenCalledTimes(2);
  await show('hidden');
  expect(axios.get).toHaveBeenCalledTimes(3);
  await vi.advanceTimersByTimeAsync(3 * MINUTE);
  // The poll at 21:30 comes 10 ms too early after the fetch at 21:00, so the three requests go out
  // at 22:00, 23:00 and 24:00.
  expect(axios.get).toHaveBeenCalledTimes(6);
});

test('a hidden page reloads once when a new build is there', async () => {
  const { counters, reloadPage } = await start();
  await vi.advanceTimersByTimeAsync(6000);
  mockManifest({ build: 'Vellum@2-touch-2' });
  await show('hidden');
  await vi.advanceTimersByTimeAsync(30 * MINUTE);
  expect(reloadPage).toHaveBeenCalledOnce();
  expect(counters).toEqual(['rds-reinit', 'rds-build-changed-ok', 'rds-reload-start!']);
});

test.each([
  ['the running build', { build: current, buildTime: 2 }],
  ['an HTML page', '<!doctype html>'],
  ['nothing', null],
  ['a manifest without a build', { files: {} }],
])('the page does not reload when the manifest request returns %s', async (_, manifest) => {
  const { reloadPage } = await start();
  await vi.advanceTimersByTimeAsync(6000);
  mockManifest(manifest);
  await show('hidden');
  await vi.advanceTimersByTimeAsync(5 * MINUTE);
  expect(axios.get).toHaveBeenCalled();
  expect(reloadPage).not.toHaveBeenCalled();
});

test('a condition prevents the reload until it is removed', async () => {
  const { detector, counters, reloadPage } = await start();
  const release = detector.addCanReloadCondition(() => false);
  await vi.advanceTimersByTimeAsync(6000);
  mockManifest({ build: 'Vellum@2-touch-2' });
  await show('hidden');
  await vi.advanceTimersByTimeAsync(3000);
  expect(reloadPage).not.toHaveBeenCalled();
  expect(counters).toContain('rds-reload-lock');
  // Removing the condition runs the check synchronously, so the reload needs no further timer.
  release();
  expect(reloadPage).toHaveBeenCalledOnce();
});

test('a failed request is counted and the next cycle tries again', async () => {
  const { counters, reloadPage } = await start();
  vi.mocked(axios.get).mockRejectedValueOnce(new Error('Network Error'));
  await vi.advanceTimersByTimeAsync(6000);
  await show('hidden');
  expect(counters).toContain('rds-fail-fetch');
  mockManifest({ build: 'Vellum@2-touch-2' });
  // The failure at 6 s also counts as the last fetch. The poll at 30 s comes only 24 s later and
  // is skipped, and the one at 60 s sends the request.
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(reloadPage).toHaveBeenCalledOnce();
});
