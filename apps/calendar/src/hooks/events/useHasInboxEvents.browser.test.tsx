/*
 * Checks that the inbox indicator reports each poll to the counters and survives a failed one. The
 * mocked clock is moved by one polling interval at a time, and the counters show when a response
 * has been handled.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { createTestWorld } from '../../testing/testWorld';
import { useHasInboxEvents } from './useHasInboxEvents';

/** Mocks only the timers, which the test advances itself. Requests and renders use real time. */
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
});
afterEach(() => {
  vi.useRealTimers();
});

it('counts every poll, and keeps the last result when one fails', async () => {
  const { wrapper, counters, server } = createTestWorld();
  const { result } = await renderHook(() => useHasInboxEvents(), { wrapper });
  await expect.poll(() => counters).toEqual(['inbox-agenda-success']);
  expect(result.current).toBe(true);

  vi.advanceTimersByTime(30_000);
  await expect.poll(() => counters).toHaveLength(2);

  server.beforeRequest = () => Promise.reject(new Error('offline'));
  vi.advanceTimersByTime(30_000);
  await expect.poll(() => counters.at(-1)).toBe('inbox-agenda-failed');
  // A failed poll brings no data, and the indicator must not fall back to false because of that.
  expect(result.current).toBe(true);
});
