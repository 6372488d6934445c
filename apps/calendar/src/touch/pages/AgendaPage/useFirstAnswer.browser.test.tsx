import { expect, it } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { useFirstAnswer } from './useFirstAnswer';

it('waits for one answer for each range, not for polls', async () => {
  const [today, tomorrow] = [1, 2];
  const { result, rerender } = await renderHook(
    (
      { from, loading, hasFailed }: { from: number; loading: boolean; hasFailed?: boolean } = {
        from: today,
        loading: true,
      },
    ) => useFirstAnswer(from, loading, Boolean(hasFailed)),
  );
  expect(result.current).toBe(false);
  for (const { isAnswered, ...step } of [
    { from: today, loading: false, hasFailed: true, isAnswered: false },
    { from: today, loading: true, hasFailed: true, isAnswered: false },
    { from: today, loading: false, isAnswered: true },
    { from: today, loading: true, isAnswered: true },
    { from: today, loading: false, hasFailed: true, isAnswered: true },
    // The flag of the new load comes one render after the range.
    { from: tomorrow, loading: false, isAnswered: false },
    { from: tomorrow, loading: true, isAnswered: false },
    { from: tomorrow, loading: false, isAnswered: true },
  ]) {
    await rerender(step);
    expect(result.current).toBe(isAnswered);
  }
});
