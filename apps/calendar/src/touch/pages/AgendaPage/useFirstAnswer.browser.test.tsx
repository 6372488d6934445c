/*
 * Drives one instance of the hook through a sequence of renders and checks the result after each.
 * The steps share the hook's state, so their order matters: a case can't be moved or run alone.
 */
import { expect, it } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { useFirstAnswer } from './useFirstAnswer';

it('waits for the first successful load of each range, and ignores polls', async () => {
  const [today, tomorrow] = [1, 2];
  // No initial props are passed, so the first render takes these defaults: the first range,
  // already loading.
  const { result, rerender } = await renderHook(
    (
      { from, loading, hasFailed }: { from: number; loading: boolean; hasFailed?: boolean } = {
        from: today,
        loading: true,
      },
    ) => useFirstAnswer(from, loading, Boolean(hasFailed)),
  );
  expect(result.current).toBe(false);
  // A failure leaves the range unanswered until a load succeeds; after that, a failed poll doesn't
  // take the answer back.
  for (const { isAnswered, ...step } of [
    { from: today, loading: false, hasFailed: true, isAnswered: false },
    { from: today, loading: true, hasFailed: true, isAnswered: false },
    { from: today, loading: false, isAnswered: true },
    { from: today, loading: true, isAnswered: true },
    { from: today, loading: false, hasFailed: true, isAnswered: true },
    // `loading` is set one render after the range has changed.
    { from: tomorrow, loading: false, isAnswered: false },
    { from: tomorrow, loading: true, isAnswered: false },
    { from: tomorrow, loading: false, isAnswered: true },
  ]) {
    await rerender(step);
    expect(result.current).toBe(isAnswered);
  }
});
