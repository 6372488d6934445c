/*
 * Renders `Collapsed` in a browser and checks its height as it is mounted, opened, refilled and
 * closed. `draw` gives the content an exact pixel height, and `getBlock` finds the block again for
 * each reading. Results of a finished transition are polled with `vi.waitFor`, while the other
 * assertions read the state right after a render.
 */
import { expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import Collapsed from './Collapsed';

/**
 * The id ends in `open` or `collapsed` with the state, so only its start is matched.
 */
const getBlock = () => document.querySelector<HTMLElement>('[data-test-id^="collapsed-"]')!;
const draw = (open: boolean | undefined, height: number) => (
  <Collapsed open={open}>
    <div style={{ height }} />
  </Collapsed>
);

it('mounts closed with no height, opens, follows the height of its content and closes', async () => {
  const { rerender } = await render(draw(undefined, 100));
  expect(getBlock().dataset.testId).toBe('collapsed-collapsed');
  expect([getBlock().clientHeight, getBlock().style.overflow]).toEqual([0, 'hidden']);

  await rerender(draw(true, 100));
  expect(getBlock().getAnimations()).toHaveLength(2);
  await vi.waitFor(() => expect(getBlock().style.height).toBe('auto'));
  await rerender(draw(true, 150));
  expect(getBlock().clientHeight).toBe(150);

  await rerender(draw(false, 150));
  // The closing style delays the height by 0.05s, so the block still has its full height here.
  expect(getBlock().clientHeight).toBe(150);
  await vi.waitFor(() => expect([getBlock().clientHeight, getBlock().style.overflow]).toEqual([0, 'hidden']));
});

it('mounts open at its natural height', async () => {
  await render(draw(true, 100));
  expect([getBlock().clientHeight, getBlock().style.height]).toEqual([100, '']);
});

it('shows content that arrives after it was opened empty', async () => {
  const { rerender } = await render(draw(false, 0));
  // Going from 0 to 0 starts no height transition, so no end event for the height can be relied
  // on.
  await rerender(draw(true, 0));
  await rerender(draw(true, 100));
  expect(getBlock().clientHeight).toBe(100);
});

it('follows the height of its content when it is reopened before it starts to close', async () => {
  const { rerender } = await render(draw(true, 100));
  await rerender(draw(false, 100));
  await rerender(draw(true, 100));
  await rerender(draw(true, 150));
  await vi.waitFor(() => expect(getBlock().clientHeight).toBe(150));
});
