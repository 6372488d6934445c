/*
 * Checks in a browser that the cover lies over a button at first and disappears later.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { TapCover } from './TapCover';

test('blocks taps on a new button at first, then lets them through', async () => {
  const screen = await render(
    <div style={{ position: 'relative' }}>
      <button type="button">Удалить</button>
      <TapCover />
    </div>,
  );
  const button = screen.getByRole('button').element();
  const { x, y } = button.getBoundingClientRect();
  // `elementFromPoint` returns the topmost element, so it finds the button only once the cover is
  // gone.
  const isInReach = () => document.elementFromPoint(x + 5, y + 5) === button;
  expect(isInReach()).toBe(false);
  await expect.poll(isInReach).toBe(true);
});
