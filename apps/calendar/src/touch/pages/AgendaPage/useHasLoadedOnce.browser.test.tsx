/*
 * Takes a single mounted hook through failure, success, polling and a change of range. Every step
 * starts from the state that the steps before it left behind, so reordering them changes what is
 * tested.
 */
import { expect, it } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { useHasLoadedOnce } from './useHasLoadedOnce';

it('waits for the first successful load of each range, and ignores polls', async () => {
  const [today, tomorrow] = [1, 2];
  // The default argument supplies the first render, in which the first range is loading; later
  // renders get their props from `rerender`.
  const { result, rerender } = await renderHook(
    (
      { from, loading, hasFailed }: { from: number; loading: boolean; hasFailed?: boolean } = {
        from: today,
        loading: true,
      },
    ) => useHasLoadedOnce(from, loading, Boolean(hasFailed)),
  );
  expect(result.current).toBe(false);
  for (const { isLoaded, ...step } of [
    { from: today, loading: false, hasFailed: true, isLoaded: false },
    { from: today, loading: true, hasFailed: true, isLoaded: false },
    { from: today, loading: false, isLoaded: true },
    { from: today, loading: true, isLoaded: true },
    { from: today, loading: false, hasFailed: true, isLoaded: true },
    // A new range hasn't been loaded, even if `loading` isn't set yet.
    { from: tomorrow, loading: false, isLoaded: false },
    { from: tomorrow, loading: true, isLoaded: false },
    { from: tomorrow, loading: false, isLoaded: true },
  ]) {
    // `step` no longer contains `isLoaded`, so the hook's props and the expected result stay
    // separate.
    await rerender(step);
    expect(result.current).toBe(isLoaded);
  }
});
