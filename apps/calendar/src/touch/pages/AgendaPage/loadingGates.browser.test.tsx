import { expect, it } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { useFirstLoadEnded } from './loadingGates';

it('waits for one load of each range, not for polls', async () => {
  const [today, tomorrow] = [new Date(1), new Date(2)];
  const { result, rerender } = await renderHook(
    ({ range, loading }: { range: Date; loading: boolean } = { range: today, loading: true }) =>
      useFirstLoadEnded(range, loading),
  );
  const steps: [Date, boolean, boolean][] = [
    [today, false, true],
    [today, true, true],
    [today, false, true],
    // The flag of the new load comes one render after the range.
    [tomorrow, false, false],
    [tomorrow, true, false],
    [tomorrow, false, true],
  ];
  expect(result.current).toBe(false);
  for (const [range, loading, hasEnded] of steps) {
    await rerender({ range, loading });
    expect(result.current).toBe(hasEnded);
  }
});
