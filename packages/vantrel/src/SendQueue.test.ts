/*
 * Checks how the queue groups, times, limits and configures hits. Each test pushes hits into a new
 * queue under fake timers, then lets the timer run out or calls `process`, and compares what was
 * sent. A new queue is needed because pending hits and the effect of the first `setConfig` call
 * stay with the instance.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { SendQueue } from './SendQueue';
import { collectBatches, type SentBatch } from './testRequests';

let queue: SendQueue;
let batches: SentBatch[];

beforeEach(() => {
  vi.useFakeTimers();
  batches = collectBatches();
  queue = new SendQueue();
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

// The encoded record is %7B%22t%22%3A%22…%22%7D.
const hitOfSize = (size: number) => ({ t: 'x'.repeat(size - 22) });

it('sends all hits in order, one second after the first one', () => {
  queue.push('/c', { t: 'a', p: 'calendar' });
  vi.advanceTimersByTime(600);
  queue.push('/c', { t: 'b', p: 'calendar' });
  // `email` belongs to the query, so this hit gets another URL and a request of its own. `p` moves
  // to the query as well and is missing from the expected hits.
  queue.push('/c', { t: 'c', p: 'calendar', email: 'a@b.ru' });
  // 600 + 399 = 999 ms after the first hit. The later hits don't restart the timer.
  vi.advanceTimersByTime(399);
  expect(batches).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(batches).toEqual([
    { url: '/c/batch?p=calendar', hits: [{ t: 'a' }, { t: 'b' }] },
    { url: '/c/batch?p=calendar&email=a%40b.ru', hits: [{ t: 'c' }] },
  ]);
  // Nothing is sent twice, since `process` empties the queue and no timer is left.
  vi.runAllTimers();
  expect(batches).toHaveLength(2);
});

it('keeps every body within the limit, and only drops hits that are too large for a batch', () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const bodies: number[] = [];
  vi.stubGlobal('fetch', (_: string, { body }: { body: string }) => {
    bodies.push(body.length - 'batch='.length);
    return Promise.resolve();
  });
  // The first two hits fill a batch exactly, the third starts a new one, and the last is added to it.
  for (const size of [30000, 60000 - 30000 - 9, 40000, 100]) queue.push('/c', hitOfSize(size));
  // The sizes add up to 6 for the brackets + 30000 + 3 for the comma + 29991 = 60000.
  queue.process();
  expect(bodies).toEqual([60000, 40000 + 100 + 9]);

  bodies.length = 0;
  queue.push('/c', hitOfSize(59998));
  // One character more than the hit before, so this one is dropped with an error. The undefined
  // `uid` doesn't get into the body or change its size.
  queue.push('/c', { ...hitOfSize(59999), uid: undefined });
  queue.process();
  expect(bodies).toEqual([59998 + 6]);
  expect(error).toHaveBeenCalledOnce();
});

it('lets later setConfig calls only add missing settings', () => {
  const warning = vi.spyOn(console, 'warn').mockReturnValue();
  queue.setConfig({ timeout: 500 });
  const beforeSend = () => true;
  queue.setConfig({ idle: true, timeout: 2000, beforeSend });
  // The first call's 500 was raised to the minimum of 1000. `idle` counts as set because it has a
  // default.
  expect(queue.getConfig()).toMatchObject({ timeout: 1000, idle: false, beforeSend });
  expect(warning).toHaveBeenCalledExactlyOnceWith(
    "Queue config field(s) idle, timeout are already set and can't be modified",
  );
});

it('sends nothing while idle, but remembers the last hits', () => {
  queue.setConfig({ idle: true });
  // The log is filled before anything is sent, so it works while idle; with room for two, "a" is
  // dropped.
  queue.logger.maxSize = 2;
  for (const t of ['a', 'b', 'c']) queue.push('/c', { t, v: 1, p: 'calendar' });
  vi.runAllTimers();
  expect(batches).toEqual([]);
  expect(queue.logger.getLog()).toEqual([
    { t: 'b', v: 1 },
    { t: 'c', v: 1 },
  ]);
});
