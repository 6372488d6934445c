/*
 * Checks the path from a stopped timing entry through the reporter and the batch to a fake counter
 * client. Every test gets a new tree with the reporter as its addon, and new modules, so no
 * pending hits or client carry over. Hits leave on a timer, so the tests first move the fake clock
 * and then read the calls.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { create } from '../timing/create';
import type { RootEntry } from '../timing/types';

let tree: RootEntry;
let setVantrel: typeof import('./counterInstance').setVantrel;
let processing: typeof import('./counterBatch').processing;
const counter = { send: vi.fn(), sendImmediately: vi.fn() };

beforeEach(async () => {
  vi.useFakeTimers();
  vi.resetModules();
  ({ setVantrel } = await import('./counterInstance'));
  // Imported after the reset and along with the reporter, so that both work on the same list of
  // pending hits.
  ({ processing } = await import('./counterBatch'));
  const { vantrelReporter } = await import('./vantrelReporter');
  tree = create({ now: () => 1, addons: [vantrelReporter()] });
});

afterEach(() => {
  vi.useRealTimers();
  vi.clearAllMocks();
});

/**
 * Needs a counter client: without one, `schedule` keeps setting new timers and they would never
 * run out.
 */
const sent = () => {
  vi.runAllTimers();
  return counter.send.mock.calls.map(([, hit]) => hit);
};

describe('with a counter client', () => {
  beforeEach(() => setVantrel(counter));

  it('sends everything that a group measured within a frame as one hit', () => {
    const ready = tree.group('pk-app-ready', 0, true);
    ready.add('success', 0, 1234);
    // Names of metrics are cut to 32 characters.
    ready.add('x'.repeat(40), 0, 5);
    // Never stopped, so its missing end counts as 0. With a start of 0 the value is 0, which is
    // still sent.
    ready.time('running', 0);
    ready.stop(1234);
    // The second `pk-api` group joins the pending hit of the first and replaces its value: 7
    // becomes 9.
    tree.group('pk-api', 0, true).stop(7);
    const api = tree.group('pk-api', 0, true);
    api.add('hit', 0, 9);
    api.stop(9);
    expect(counter.send).not.toHaveBeenCalled();
    expect(sent()).toEqual([
      { t: 'pk-app-ready', v: 1234, i: { success: 1234, ['x'.repeat(32)]: 5, running: 0 } },
      { t: 'pk-api', v: 9, i: { hit: 9 }, skipdwh: true },
    ]);
  });

  it('sends groups with different data for the warehouse as separate hits', () => {
    for (const [total, user] of [
      [600, 'anna'],
      [30, 'boris'],
    ] as const) {
      const group = tree.group('pk-timespent', 0, true);
      group.add('duration', 0, total);
      // Both records have warehouse data, so the second opens a new hit although the name is the
      // same. Each duration joins the newest hit of that name.
      group.stop(total, { dwh: { user } });
    }
    expect(sent()).toEqual([
      { t: 'pk-timespent', v: 600, i: { duration: 600 }, dwh: { user: 'anna' } },
      { t: 'pk-timespent', v: 30, i: { duration: 30 }, dwh: { user: 'boris' } },
    ]);
  });

  it('reports only top-level entries with a reported name and a duration', () => {
    const outer = tree.group('outer', 0);
    tree.group('pk-inner', 0).stop(5);
    outer.stop(10);
    tree.group('pk-nothing', 0, true).stop(0);
    // The only entry to pass: 480 - 120 = 360. The others lack the prefix, have a parent or have a
    // total of 0.
    tree.time('ut-boot', 120).stop(480);
    expect(sent()).toEqual([{ t: 'ut-boot', v: 360, i: {}, skipdwh: true }]);
  });

  // The `route` thresholds are 200, 400 and 800, and each belongs to the range below it: 800 is
  // still `needs-imp`, 801 is `poor`.
  it.each([
    [200, 'good'],
    [401, 'needs-imp'],
    [800, 'needs-imp'],
    [801, 'poor'],
  ])('scores a route change of %i ms as %s', (total, range) => {
    const meta = { score: 'route', appendix: 'cached', postfix: '_x', dwh: { a: 1 } };
    tree.group('pk-route', 0, true).stop(total, meta);
    expect(sent()).toEqual([{ t: 'pk-route-cached_x', v: total, i: { [range]: total }, dwh: { a: 1 } }]);
  });

  it('sends everything immediately when forced', () => {
    tree.group('pk-a', 0, true).stop(5);
    processing(true);
    expect(counter.sendImmediately).toHaveBeenCalledExactlyOnceWith(
      'pk-a',
      expect.objectContaining({ v: 5 }),
    );
    // The frame scheduled earlier still runs, but finds the list empty.
    expect(sent()).toEqual([]);
  });
});

it('keeps values until there is a counter client', () => {
  tree.group('pk-a', 0, true).stop(5);
  vi.advanceTimersByTime(1000);
  // Without a client this returns before touching the list, so the hit survives and 6 can replace
  // 5 in it.
  processing(true);
  tree.group('pk-a', 0, true).stop(6);
  setVantrel(counter);
  vi.advanceTimersByTime(101);
  expect(counter.send.mock.calls).toEqual([['pk-a', { t: 'pk-a', v: 6, i: {}, skipdwh: true }]]);
});
