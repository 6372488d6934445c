/*
 * Checks in a browser where the dot is drawn relative to its content and which element gets the
 * handlers.
 */
import { expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import NotificationBadge from './NotificationBadge';

it('pins a dot with a ring just over the corner of its content, and passes its handlers to the dot', async () => {
  const onClick = vi.fn();
  const { container } = await render(
    <NotificationBadge onClick={onClick}>
      <div style={{ width: 40, height: 40 }} />
    </NotificationBadge>,
  );
  const wrapper = container.firstElementChild as HTMLElement;
  const dot = container.querySelector<HTMLElement>('[data-test-id=notification-badge]')!;
  const outer = wrapper.getBoundingClientRect();
  const inner = dot.getBoundingClientRect();
  // The width is 8px for the default `sizeX` plus a 2px ring on both sides.
  expect([inner.width, inner.right - outer.right, outer.top - inner.top]).toEqual([12, 2, 2]);

  // A click on the wrapper doesn't reach its child, so only the second click counts.
  wrapper.click();
  dot.click();
  expect(onClick).toHaveBeenCalledOnce();
});
