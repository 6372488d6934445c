/*
 * Checks what the logger stores and which error hits it sends. Most tests log through `logger()`
 * into the memory store, then read the last entry or compare `page.hits`. The last test uses
 * `IndexedDBLogStore` directly with a small limit. The logger's state is shared by the module, so
 * it is configured anew before each test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ACCOUNTS, TestPage } from '../testPage';
import { describeError } from './errors';
import { IndexedDBLogStore } from './IndexedDBLogStore';
import { LogStoreKind } from './LogStore';
import { initClientLogging, logger, setErrorReporting } from './logger';
import { releasePendingHits } from './metrics';

let page: TestPage;

beforeEach(() => {
  page = new TestPage();
  // Gives each test an empty store. It also creates the counter, which has to exist before the
  // pending hits are released, or they would be lost.
  initClientLogging('client@1.1.2', LogStoreKind.Memory);
  releasePendingHits();
  setErrorReporting(ACCOUNTS[0], false);
  // The first release sends "init", which the tests that compare all hits don't expect.
  page.hits.length = 0;
});
afterEach(() => vi.restoreAllMocks());

/**
 * The store already contains the line that `initClientLogging` writes, so only the last entry
 * belongs to the test.
 */
const lastEntry = async () => (await logger().getAllEntries()).slice(-1)[0];

/** Creates nested records, each with its depth. */
const nest = (depth: number, end = 12): object => ({ depth, ...(depth < end && { inner: nest(depth + 1) }) });

// Sensitive fields become lengths: "seven.." has 7 characters, `['a', 'b']` has 2 items and
// "secret" has 6 characters. A `name` that is a record has no length and becomes undefined, which
// `toEqual` treats as absent. Other arrays become records keyed by index.
it.each([
  [
    { title: 'seven..', items: [1, 2] },
    { title: 7, items: { 0: 1, 1: 2 } },
  ],
  [{ subject: ['a', 'b'], name: { first: 'Anna' } }, { subject: 2 }],
  [
    { element: document.body, nothing: null, count: 0 },
    { nothing: null, count: 0 },
  ],
  [{ toLogJSON: () => ({ body: 'secret', id: 1 }) }, { body: 6, id: 1 }],
  [
    { access_token: 'secret', url: '/x?token=secret' },
    { access_token: '<<CUT>>', url: '/x?token=<<CUT>>' },
  ],
])('logs %j without user content and tokens', async (given, logged) => {
  logger().log('line', given);
  expect(await lastEntry()).toEqual({
    ts: expect.any(Number),
    from: 'client@1.1.2',
    level: 'log',
    data: ['line', logged],
  });
});

it('keeps nested records up to a depth of eleven, and never throws', async () => {
  logger().log(nest(0));
  // A member is kept while its parent's depth is at most 10, so record 11 stays and record 12 is
  // dropped. The closing brace right after 11 shows that nothing is nested in it.
  expect(JSON.stringify(await lastEntry())).toContain('"depth":11}');
  const unreadable = {
    get field() {
      throw new Error('unreadable');
    },
  };
  // Copying the argument calls the getter, which throws inside the logger.
  expect(() => logger().error(unreadable)).not.toThrow();
});

// The first object counts as the error, and only the last argument is read as options. In the
// third case `silent` isn't last, so the hit is sent, with the e-mail of the last argument.
it.each([
  [['text', { reason: 1 }], { email: ACCOUNTS[0], error: { reason: 1 }, details: ['text'] }],
  [['text', { reason: 1 }, { silent: true }], undefined],
  [
    ['text', { reason: 1 }, { silent: true }, { email: 'other@example.org' }],
    {
      email: 'other@example.org',
      error: { reason: 1 },
      details: ['text', { silent: true }, { email: 'other@example.org' }],
    },
  ],
])('counts the error %j', (data, expected) => {
  logger().error(...data);
  if (!expected) return expect(page.hits).toEqual([]);
  const { email, ...told } = expected;
  expect(page.hits).toMatchObject([
    ['push_error', { rlog: 'sw-box', email, rlog_message: { from: 'client@1.1.2', data: told } }],
  ]);
});

it('counts silent errors, too, when the page asks for it', () => {
  setErrorReporting(ACCOUNTS[0], true);
  // An `Error` keeps its message in a field that isn't enumerable, so copying it directly would
  // lose the text. `describeError` turns it into a plain record first.
  logger().error('text', describeError(new Error('broken'), 'kind'), { silent: true });
  expect(page.hits).toMatchObject([
    ['push_error', { rlog_message: { data: { error: { type: 'kind', error: { message: 'broken' } } } } }],
  ]);
});

it('keeps the latest 200 lines', async () => {
  // With the initial line, 206 lines are written. The limit drops six, the initial line and 0 to
  // 4, so 5 is the oldest left.
  for (let index = 0; index < 205; index++) logger().log(index);
  const entries = await logger().getAllEntries();
  expect([entries.length, entries[0]?.data, entries[199]?.data]).toEqual([200, [5], [204]]);
});

it('keeps the latest entries of all pages in the database, and counts what it cannot write', async () => {
  const store = new IndexedDBLogStore('client@1.1.2', 3);
  for (let index = 0; index < 5; index++) {
    // Distinct times give the entries a definite order, so 0 and 1 are the ones trimmed.
    vi.spyOn(Date, 'now').mockReturnValue(index);
    store.log(index);
    await store.lastWritePromise;
  }
  expect(await store.getAllEntries()).toEqual(
    [2, 3, 4].map((index) => ({ ts: index, from: 'client@1.1.2', level: 'log', data: [index] })),
  );
  // IndexedDB can't clone functions, so this write fails.
  store.error(() => 'no data');
  await store.lastWritePromise;
  expect(page.countHits('db_logger_error')).toBe(1);
  store.clear();
  // `clear` returns no promise, so the test has to poll.
  await vi.waitFor(async () => expect(await store.getAllEntries()).toEqual([]));
});
