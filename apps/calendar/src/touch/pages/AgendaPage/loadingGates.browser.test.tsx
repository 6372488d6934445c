/*
 * Feeds a sequence of ranges and loading flags to a single instance of `useFirstLoadEnded`, and
 * checks its result after each step.
 */
import { expect, it } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { useFirstLoadEnded } from './loadingGates';

it('waits for one load of each range, not for polls', async () => {
  const [today, tomorrow] = [1, 2];
  const { result, rerender } = await renderHook(
    ({ from, loading }: { from: number; loading: boolean } = { from: today, loading: true }) =>
      useFirstLoadEnded(from, loading),
  );
  // Each step holds `from`, `loading` and the expected result. The order matters, since the hook
  // remembers what it has seen.
  const steps: [number, boolean, boolean][] = [
    [today, false, true],
    [today, true, true],
    [today, false, true],
    // The flag of the new load comes one render after the range.
    [tomorrow, false, false],
    [tomorrow, true, false],
    [tomorrow, false, true],
  ];
  expect(result.current).toBe(false);
  for (const [from, loading, hasEnded] of steps) {
    await rerender({ from, loading });
    expect(result.current).toBe(hasEnded);
  }
});
