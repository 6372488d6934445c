/*
 * Checks the counter client where hits go out through `fetch`, which is stubbed to record batches
 * and then fail. Hits wait in a queue on fake timers until `sentHits` runs them, so a test sends
 * first and reads afterwards. The client's modules keep state such as the hit number and the
 * configured flag, which is why each test imports them afresh.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { collectBatches, type SentBatch } from './testRequests';
import type { Params } from './types';
import type { Vantrel } from './vantrel';

let vantrel: Vantrel;
let batches: SentBatch[];

beforeEach(async () => {
  vi.useFakeTimers();
  vi.resetModules();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  batches = collectBatches();
  // The import must follow `resetModules`. With cached modules the hit numbers would go on from
  // the previous test, and the client would already count as configured.
  ({ vantrel } = await import('./vantrel'));
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * Runs the timers before reading, because hits passed to `send` are not in `batches` until their
 * queue's timer has fired.
 */
const sentHits = () => {
  vi.runAllTimers();
  return batches.flatMap(({ hits }) => hits);
};
const sentNames = () => sentHits().map(({ t }) => t);

it('adds the default fields to a hit', () => {
  vantrel.setConfig({ verbose: false });
  vantrel.send(['events', 'fetch', 'success']);
  // Field values arrive as text, so the number 1 is expected as "1" and false as "false".
  expect(sentHits()).toEqual([{ t: 'events_fetch_success', v: '1', skipdwh: 'false', uid: '0' }]);
  // The project travels in the query of the request, not in the hit. The base address just lets
  // `URL` parse a relative URL.
  expect(new URL(batches[0]!.url, 'http://x').searchParams.get('p')).toBe('quillon');
});

it('puts feature and prefix before the name', () => {
  vantrel.setConfig({ zorvanPrefix: 'dev' });
  vantrel.send('click_title', { t_feature: 'edit' });
  expect(sentNames()).toEqual(['dev_edit_click_title']);
});

describe('intervals', () => {
  // In text and lists, an item with no number or with 0 gets the default 1, so "a:0" becomes
  // "a:1". A record is taken as it is, so there the 0 of `c` survives.
  it.each<[string, unknown, string | undefined]>([
    ['a text', 'a:2,b', 'a:2,b:1'],
    ['a list with the value 0', ['a:0'], 'a:1'],
    ['a record', { a: 1, b: 2.5, c: 0 }, 'a:1,b:2.5,c:0'],
    ['a number', 5, undefined],
  ])('given as %s', (_, i, expected) => {
    vantrel.setConfig({});
    vantrel.send('x', { i } as Params);
    expect(sentHits()[0]?.i).toBe(expected);
  });

  it('of the defaults are replaced as a whole, but merged with those of a hit', () => {
    vantrel.setConfig({ defaultParams: { i: 'a' } });
    vantrel.setConfig({ defaultParams: { i: ['b', 'c'] } });
    vantrel.send('x', { i: { c: 7 } });
    // The second default list replaced "a", leaving b and c at 1. The hit's record is then merged
    // over it, so c becomes 7 while b stays.
    expect(sentHits()[0]?.i).toBe('b:1,c:7');
  });
});

it('lets only the first configuration set fields that identify the page', () => {
  vantrel.setConfig({ zorvanPrefix: 'one', split: '12', defaultParams: { p: 'calendar', email: '' } });
  vantrel.setConfig({ zorvanPrefix: 'two', split: '9', defaultParams: { email: 'a@b.ru' } });
  vantrel.addSplit('34');
  vantrel.addSplit('');
  // The second call changes neither prefix nor split, but does fill in the email that was empty.
  // "12" is stored as "s12s", adding "34" makes "s12s34s", and adding empty text changes nothing.
  expect(vantrel.getConfig()).toMatchObject({
    zorvanPrefix: 'one',
    split: 's12s34s',
    defaultParams: { p: 'calendar', email: 'a@b.ru', v: 1 },
  });
  vantrel.unsafeSetConfig({ zorvanPrefix: 'two' });
  expect(vantrel.getConfig().zorvanPrefix).toBe('two');
});

it('returns copies of its configuration', () => {
  // Changes the nested record on purpose: a shallow copy would let this reach the client's own
  // defaults.
  vantrel.getConfig().defaultParams.p = 'changed';
  expect(vantrel.getConfig().defaultParams.p).toBe('quillon');
});

it('does not pollute prototypes with parsed JSON', () => {
  // `JSON.parse` creates an own property called `__proto__`, whereas an object literal would set
  // the prototype and test nothing.
  vantrel.setConfig(
    JSON.parse('{"defaultParams":{"__proto__":{"polluted":1}},"baseQuery":{"__proto__":{"polluted":1}}}'),
  );
  vantrel('x&__proto__={"polluted":1}&constructor={"prototype":{"polluted":1}}');
  expect(({} as Record<string, unknown>).polluted).toBeUndefined();
  expect(sentNames()).toEqual(['x']);
});

it('reports that it was not configured, before the hit itself', () => {
  vantrel.send('early');
  // The report takes number 0 and the hit number 1. Its message has no `value`, because JSON
  // leaves out undefined fields.
  expect(sentHits()).toMatchObject([
    {
      t: 'vantrel_not_configured',
      uid: '0',
      rlog: 'vantrel_err',
      rlog_message: '{"t":"early","err":"vantrel_not_configured"}',
    },
    { t: 'early', uid: '1' },
  ]);
});

describe('hits that the counter service would reject', () => {
  beforeEach(() => vantrel.setConfig({}));

  it('are reported first, and sent without invalid remote-log fields', () => {
    vantrel.send('x', { rlog: 'a.b', rlog_message: { some: 1 } });
    const [report, hit] = sentHits();
    // The hit was numbered before it was checked, so the report has the higher number although it
    // is sent first.
    expect(report).toMatchObject({ t: 'vantrel_rlog_dot_error', uid: '1', rlog: 'quillon_vantrel_err' });
    expect(JSON.parse(report?.rlog_message ?? '')).toEqual({
      t: 'x',
      err: 'vantrel_rlog_dot_error',
      value: 'a.b',
    });
    expect(hit).toEqual({ t: 'x', v: '1', skipdwh: 'false', uid: '0' });
  });

  // The project counts towards the length: "quillon_" has 8 characters, so a name of 56 gives
  // exactly 64 and one of 57 gives 65. In the last case 8 + 30 + 1 + 26 is 65 as well, although
  // each part is short enough. For a text that is too long, the report is all that gets sent.
  it.each<[string, string, Params, string[]]>([
    ['a log message without a key is reported', 'x', { rlog_message: {} }, ['vantrel_rlog_msg_abs', 'x']],
    ['a log key without a message is accepted', 'x', { rlog: 'key' }, ['x']],
    ['a 64-character metric is accepted', 'x'.repeat(56), {}, ['x'.repeat(56)]],
    ['a 65-character metric is too long', 'x'.repeat(57), {}, ['vantrel_too_long']],
    ['a 32-character interval name is accepted', 'x', { i: { ['i'.repeat(32)]: 1 } }, ['x']],
    ['a 33-character interval name is too long', 'x', { i: { ['i'.repeat(33)]: 1 } }, ['vantrel_too_long']],
    [
      'a metric and an interval name are too long together',
      'x'.repeat(30),
      { i: { ['i'.repeat(26)]: 1 } },
      ['vantrel_too_long'],
    ],
  ])('%s', (_, name, params, expected) => {
    vantrel.send(name, params);
    expect(sentNames()).toEqual(expected);
  });

  it('are reported with the beginning of the text that is too long', () => {
    vantrel.send('x'.repeat(57));
    expect(JSON.parse(sentHits()[0]?.rlog_message ?? '')).toEqual({
      t: 'x'.repeat(57),
      err: 'vantrel_too_long',
      value: `quillon_${'x'.repeat(56)}`,
    });
    // Counts the hit as well as its report, although a name of this length is itself never
    // delivered.
    expect(vantrel.getTotalSended()).toBe(2);
  });
});

it('does not let a hit override its page id, number or query', () => {
  vantrel.setConfig({ pgid: 'page', baseQuery: { b: 2, a: 'x y' } });
  vantrel.send('x', { pgid: 'own', uid: 77, baseQuery: { c: 3 } });
  expect(sentHits()[0]?.uid).toBe('0');
  // The end anchor proves that nothing of the hit's own `pgid` or `baseQuery` got into the URL.
  // The configured query fields come out sorted by name, a before b.
  expect(batches[0]?.url).toMatch(/\/batch\?p=quillon&pgid=page&a=x%20y&b=2$/);
});

it('runs each middleware once, and skips one that throws', () => {
  vantrel.setConfig({});
  const rename = vi.fn((_: unknown, params: Params) => ({ t: ['new', 'name'], params, ga: undefined }));
  vantrel.addMiddleware(() => {
    throw new Error('broken');
  });
  vantrel.addMiddleware(rename);
  // Adding the same function again must not register it twice, otherwise `rename` would run twice
  // for the first hit.
  vantrel.addMiddleware(rename);
  const params = { v: 2 };
  vantrel.send('old', params);
  vantrel.removeMiddleware(rename);
  vantrel.send('old');
  expect(rename).toHaveBeenCalledOnce();
  expect(sentNames()).toEqual(['new_name', 'old']);
  // The client completes hits with further fields, which must not show up in the caller's object.
  expect(params).toEqual({ v: 2 });
});

it('parses hits from text', () => {
  vantrel.setConfig({});
  // "100%" is malformed percent-encoding and is kept as it is, and "flag" has no "=" and becomes
  // empty text. `immediately` sends without the timer, so `batches` can be read directly.
  vantrel('events_fetch&v=5&i=%7B%22a%22%3A1%7D&rlog=12&rlog_message=100%&flag', { immediately: true });
  expect(batches[0]?.hits).toEqual([
    {
      t: 'events_fetch',
      v: '5',
      i: 'a:1',
      skipdwh: 'false',
      rlog: '12',
      rlog_message: '100%',
      flag: '',
      uid: '0',
    },
  ]);
});

it('sends a hit with circular details', () => {
  vantrel.setConfig({});
  const details: Record<string, unknown> = {};
  details.self = details;
  vantrel.send('x', { rlog: 'key', rlog_message: details });
  expect(sentHits()[0]?.rlog_message).toMatch(/circular/);
});

it('keeps the configuration of a copy separate', () => {
  vantrel.setConfig({ zorvanPrefix: 'dev', defaultParams: { p: 'calendar' } });
  const copy = vantrel.getInstanceCopy();
  copy.unsafeSetConfig({ defaultParams: { p: 'sw-box' } });
  copy.send('x');
  vantrel.send('y');
  expect(sentNames()).toEqual(['dev_x', 'dev_y']);
  // The project is part of the URL, so hits with different projects need separate batches.
  // `sentNames` has to run before this, because it fires the timers.
  expect(batches.map(({ url }) => new URL(url, 'http://x').searchParams.get('p'))).toEqual([
    'sw-box',
    'calendar',
  ]);
});
