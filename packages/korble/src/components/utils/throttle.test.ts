import { afterEach, expect, it, vi } from 'vitest';
import { throttle } from './throttle';

afterEach(() => {
  vi.useRealTimers();
});

it('passes the first call of each period and drops the others', () => {
  vi.useFakeTimers();
  const callback = vi.fn();
  const throttled = throttle(callback, 10);
  throttled(0);
  vi.advanceTimersByTime(5);
  throttled(5);
  vi.advanceTimersByTime(7);
  throttled(12);
  vi.runAllTimers();
  expect(callback.mock.calls).toEqual([[0], [12]]);
});
