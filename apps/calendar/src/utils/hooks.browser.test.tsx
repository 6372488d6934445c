/*
 * Tests three small hooks by rendering each one alone and reading `result.current` or a mock after
 * each step. State changes go through `act`, so that React has applied them before the assertions
 * run. The clock test installs fake timers, and the shared cleanup restores the real ones even if
 * that test fails.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { useCurrentTime } from './useCurrentTime';
import { useToggleState } from './useToggleState';
import { useUpdateEffect } from './useUpdateEffect';

afterEach(() => {
  vi.useRealTimers();
});

test('useToggleState inverts the latest value and keeps its functions', async () => {
  const { result, act } = await renderHook(() => useToggleState());
  const { toggle, on } = result.current;
  await act(() => {
    // Two calls in one batch: a toggle that worked from the rendered value would set true twice
    // and end at true.
    toggle();
    toggle();
  });
  expect(result.current.isOn).toBe(false);
  await act(toggle);
  expect(result.current).toMatchObject({ isOn: true, isOff: false });
  expect(result.current.on).toBe(on);
});

test('useUpdateEffect runs on changes only', async () => {
  const callback = vi.fn();
  const { rerender } = await renderHook((value?: number) => useUpdateEffect(callback, [value]), {
    initialProps: 1,
  });
  await rerender(1);
  expect(callback).not.toHaveBeenCalled();
  await rerender(2);
  expect(callback).toHaveBeenCalledOnce();
});

test('useCurrentTime updates at full minutes, and when the page becomes visible again', async () => {
  vi.useFakeTimers({
    now: new Date(2026, 4, 7, 10, 20, 30, 500),
    toFake: ['Date', 'setTimeout', 'clearTimeout'],
  });
  const { result, act } = await renderHook(() => useCurrentTime());
  const minutes = () => result.current.getMinutes();

  // The clock starts at 10:20:30.500, so the next full minute is 29,500 ms away: after 29,499 ms
  // it is still 10:20, and 1 ms later 10:21.
  await act(() => vi.advanceTimersByTime(29_499));
  expect(minutes()).toBe(20);
  await act(() => vi.advanceTimersByTime(1));
  expect(minutes()).toBe(21);
  await act(() => vi.advanceTimersByTime(60_000));
  expect(minutes()).toBe(22);

  // Changes the time without firing any timer, so the new minute can only come from the event.
  vi.setSystemTime(new Date(2026, 4, 7, 12, 45));
  await act(() => document.dispatchEvent(new Event('visibilitychange')));
  expect(minutes()).toBe(45);
});
