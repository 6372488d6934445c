/*
 * Opens a list four times to check how `useAgendaScroll` restores a position that doesn't fit yet.
 * Each opening starts from the position that the previous one left, so their order matters.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { useRefCallback } from '../../../utils/useRefCallback';
import { useAgendaScroll } from './useAgendaScroll';

/**
 * The box is 100 pixels high, so a content height of 300 allows scrolling to 200 at most, and 1000
 * to 900.
 */
function List({ height }: { height: number }) {
  const [container, setContainer] = useRefCallback<HTMLDivElement>();
  useAgendaScroll(container);
  return (
    <div ref={setContainer} style={{ height: 100, overflow: 'auto' }}>
      <div style={{ height }} />
    </div>
  );
}

async function open(height: number) {
  const screen = await render(<List height={height} />);
  const list = screen.container.firstElementChild!;
  return {
    list,
    getTop: () => list.scrollTop,
    grow: (to: number) => screen.rerender(<List height={to} />),
    leave: () => screen.unmount(),
  };
}

/**
 * Gives a wrong scroll time to happen. Polling would pass at once, because the expected value is
 * already there.
 */
const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

test('a growing list is scrolled to the saved position, unless the user scrolls or touches it', async () => {
  const first = await open(1000);
  first.list.scrollTo(0, 700);
  await first.leave();

  const second = await open(300);
  await expect.poll(second.getTop).toBe(200);
  await second.grow(1000);
  await expect.poll(second.getTop).toBe(700);
  await second.leave();

  const third = await open(300);
  await expect.poll(third.getTop).toBe(200);
  third.list.scrollTo(0, 50);
  await third.grow(1000);
  await nextFrame();
  expect(third.getTop()).toBe(50);
  // Saves 700 again for the next opening, in place of 50.
  third.list.scrollTo(0, 700);
  await third.leave();

  // The tap expands rows.
  const fourth = await open(300);
  await expect.poll(fourth.getTop).toBe(200);
  fourth.list.firstElementChild!.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }));
  await fourth.grow(1000);
  await nextFrame();
  expect(fourth.getTop()).toBe(200);
});
