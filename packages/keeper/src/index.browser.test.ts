/*
 * Runs the keeper in a real browser page with a counter client that stores the last value for each
 * metric name. The first test checks the metrics of a normal start, the second those sent on
 * hiding. Both share one initialized keeper, so their order matters.
 */
import { expect, it, vi } from 'vitest';
import { appReady, init, system, systemSend } from './index';

const values = new Map<string, number>();

// Called in the same task as the import, because the first measurements are sent on the next frame.
init({
  vantrel: {
    // A hit without `v` is stored as 0, which the first test's check for positive values rejects.
    send: (name, hit) => values.set(name, hit?.v ?? 0),
    sendImmediately: () => {},
  },
});

it('measures a real page from the start', async () => {
  document.body.append('content');
  appReady();
  const expected = [
    'pk-device',
    'pk-conn',
    'pk-init',
    'pk-vis-state',
    'pk-nav-net',
    'pk-nav-dom-ready',
    'pk-nav-dom-load',
    'pk-paint',
    'pk-app-ready',
    'pk-tfc-app-ready',
  ];
  await vi.waitFor(() => expect([...values.keys()]).toEqual(expect.arrayContaining(expected)));
  for (const value of values.values()) expect(value).toBeGreaterThan(0);
  expect(system.entries).toEqual([]);
});

it('sends pending metrics when the page is hidden, without waiting for another frame', async () => {
  // This frame callback never runs, so the metrics can only arrive through the visibility change.
  vi.stubGlobal('requestAnimationFrame', () => 0);
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  values.clear();
  systemSend('pk-waiting', 0, 1, {});
  document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
  const expected = ['pk-waiting', 'pk-vis-state'];
  await vi.waitFor(() => expect([...values.keys()]).toEqual(expect.arrayContaining(expected)));
});
