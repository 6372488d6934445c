/*
 * Checks the traffic totals, the tagging of hosts and the size ranges against a stubbed browser.
 * `load` sets up the page and the performance API, imports the modules afresh and adds an addon
 * that copies each finished group into `groups`. Tests then fill `resources`, trigger a report or
 * advance the fake timers, and compare what `groups` holds.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { TimingEntry } from '../timing/types';

interface Entry {
  name: string;
  initiatorType: string;
  encodedBodySize: number;
  decodedBodySize: number;
  transferSize: number;
  nextHopProtocol: string;
}

/**
 * By default a script that counts as measurable: its transfer size of 5300 stays below the decoded
 * 20000.
 */
const entry = (fields: Partial<Entry>): Entry => ({
  name: 'https://calendar.example/app.js',
  initiatorType: 'script',
  encodedBodySize: 5000,
  decodedBodySize: 20000,
  transferSize: 5300,
  nextHopProtocol: 'h2',
  ...fields,
});

/**
 * The stub reads this variable on each call, so a test can supply new entries after `load`.
 */
let resources: Entry[];
let groups: Map<string, Record<string, number>>;

const load = async () => {
  // The stubs must be in place before the imports, because the timing system reads the page's URL
  // while it loads.
  vi.stubGlobal('location', { host: 'calendar.example', href: 'https://calendar.example/' });
  vi.stubGlobal('performance', {
    now: () => 1,
    getEntriesByType: (type: string) =>
      type === 'navigation'
        ? [
            entry({
              name: 'https://calendar.example/',
              initiatorType: 'navigation',
              nextHopProtocol: 'http/1.1',
            }),
          ]
        : resources,
    // Empties the list as the browser does, so that entries already read don't turn up again in a
    // later report.
    clearResourceTimings: () => {
      resources = [];
    },
  });
  const traffic = await import('./traffic');
  const { system } = await import('../timing/system');
  // `system.addons` is the very array that the timing tree iterates over, so an addon pushed later
  // still gets called.
  system.addons.push({
    start: () => {},
    // A group's entries are complete by the time it ends, so their names and ends can be copied
    // here.
    end: (group) => {
      if ('entries' in group) {
        groups.set(
          group.name,
          Object.fromEntries(group.entries.map(({ name, end }: TimingEntry) => [name, end ?? 0])),
        );
      }
    },
  });
  return traffic;
};

beforeEach(() => {
  vi.useFakeTimers();
  // Modules keep their state between imports; without the reset, totals and addons from one test
  // would leak into the next.
  vi.resetModules();
  resources = [];
  groups = new Map();
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('sums up all that the page has loaded, each entry once', async () => {
  const { initTraffic, unmeasurableEntries } = await load();
  // Five resources, to which the stub adds the navigation entry, hence a 'summary-count' of 6.
  resources = [
    entry({}),
    // From the cache.
    entry({ name: 'https://calendar.example/b.js?1', transferSize: 0 }),
    // The browser hides the sizes.
    entry({ name: 'https://other.example/c.png', encodedBodySize: 0, decodedBodySize: 0, transferSize: 0 }),
    // The transfer size exceeds the decoded size.
    entry({ decodedBodySize: 100 }),
    entry({ name: 'https://calendar.example/d.png', decodedBodySize: 100, nextHopProtocol: '' }),
  ];
  initTraffic()();
  // The totals cover unmeasurable entries too: five times 5000 bytes are 25000, or 24.4 KB, which
  // falls into the range up to 28. The breakdown by protocol and type leaves them out, so 'h2'
  // scripts come to 10000: one from the network (c-0) and one from the cache (c-1). The image
  // 'd.png' stays in although its transfer size exceeds its decoded size, because images aren't
  // among the types expected to be compressed.
  expect(groups.get('pk-tfc-app-ready')).toEqual({
    'encoded-size': 25000,
    'decoded-size': 60200,
    'transfer-size': 21200,
    'encoded-size-s-28': 25000,
    'transfer-size-s-28': 21200,
    'summary-count': 6,
    'gzip-count': 4,
    'transfer-count': 4,
    'unmeasurable-count': 2,
    'e-p-unk-t-img-s-14': 5000,
    'e-p-unk-t-img-c-0-s-14': 5000,
    'e-p-unk-t-img-c-0-f-host-s-14': 5000,
    'e-p-h2-t-js-s-14': 10000,
    'e-p-h2-t-js-c-1-s-14': 5000,
    'e-p-h2-t-js-c-1-f-host-s-14': 5000,
    'e-p-h2-t-js-c-0-s-14': 5000,
    'e-p-h2-t-js-c-0-f-host-s-14': 5000,
    'e-p-h1-t-html-s-14': 5000,
    'e-p-h1-t-html-c-0-s-14': 5000,
    'e-p-h1-t-html-c-0-f-host-s-14': 5000,
  });
  expect(unmeasurableEntries).toHaveLength(2);

  // One new entry raises the count from 6 to 7. The navigation entry isn't added again, although
  // the stub still returns it.
  resources = [entry({})];
  vi.advanceTimersByTime(60000);
  expect(groups.get('pk-tfc-1m')).toMatchObject({ 'encoded-size': 30000, 'summary-count': 7 });
  // Reaches five minutes in all. Nothing was loaded since, so the totals stay the same.
  vi.advanceTimersByTime(240000);
  expect(groups.get('pk-tfc-5m')).toMatchObject({ 'encoded-size': 30000, 'summary-count': 7 });
});

it('reports a missing Resource Timing API once, and stays disabled', async () => {
  const dispatchError = vi.fn();
  vi.stubGlobal('coreLogger', { dispatchError });
  const { initTraffic } = await load();
  // Removed only after the import, so the API has to be checked when `initTraffic` runs or later.
  Reflect.deleteProperty(performance, 'clearResourceTimings');
  initTraffic()();
  // Passes the time of the one-minute report, which must neither send a group nor log a second
  // error.
  vi.advanceTimersByTime(60000);
  expect(groups.size).toBe(0);
  expect(dispatchError).toHaveBeenCalledExactlyOnceWith(
    'Resource Timing API (get: true, clear: false)',
    undefined,
    expect.objectContaining({ category: 'pk-tfc', tag: 'ign' }),
  );
});

// Some URLs fit several rules and show their order: 'analytics.js' on the page's own host is
// tagged 'analyt', not 'host'. 'quillonxexample' shows that the dot in the domain is compared
// literally.
describe('getHostTag', () => {
  it.each([
    ['https://any.example/ph/x.js', 'portal'],
    ['https://any.example/lustrin/x.js', 'lustrin'],
    ['https://any.example/pkgs/x.js', 'pkgs'],
    ['https://a.imgs.quillon.example/x.png', 'imgs'],
    ['https://a.glimmet.quillon.example/x.png', 'glimmet'],
    ['https://mail.quillon.example/x.png', 'quillon'],
    ['https://notquillon.example/x.png', 'unk'],
    ['https://mail.quillonxexample/x.png', 'unk'],
    ['https://zelq.any.example/counter', 'zelq'],
    ['https://calendar.example/analytics.js', 'analyt'],
    ['https://calendar.example/x.js', 'host'],
  ])('tags %s as %s', async (url, tag) => {
    await load();
    const { getHostTag } = await import('./getHostTag');
    expect(getHostTag(url)).toBe(tag);
  });
});

// Most rows lie just above a limit where the step changes: 43 KB use steps of 50, and 501 KB use
// steps of 250, which rounds up to 750.
it.each([
  [0, 0],
  [10, 14],
  [43, 50],
  [151, 200],
  [501, 750],
  [3001, 3500],
  [4999, 5000],
  [5000, 'max'],
])('%i KB fall into the range %s', async (kilobytes, range) => {
  const { sizeRange } = await import('./sizeRange');
  expect(sizeRange(kilobytes * 1024)).toBe(range);
});
