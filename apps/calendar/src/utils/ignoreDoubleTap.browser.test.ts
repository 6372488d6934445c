/*
 * Dispatches synthetic taps on the body to check which of them reach a bubbling click listener
 * after `ignoreDoubleTap`.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { ignoreDoubleTap } from './ignoreDoubleTap';

test('only the second tap of a double tap is ignored, even if a slow phone handles it late', () => {
  const onClick = vi.fn();
  document.body.addEventListener('click', onClick);
  onTestFinished(() => document.body.removeEventListener('click', onClick));
  const create = (type: string, clientX: number) => new MouseEvent(type, { bubbles: true, clientX });

  document.body.dispatchEvent(create('pointerdown', 100));
  ignoreDoubleTap();
  // Its `timeStamp` is set here, within the 300 ms limit, although the busy wait delays its
  // dispatch to 400 ms.
  const secondTap = create('click', 110);
  const end = performance.now() + 400;
  while (performance.now() < end);
  document.body.dispatchEvent(secondTap);
  expect(onClick).not.toHaveBeenCalled();
  // Created after the limit, so it passes and also ends the ignoring, which is why the next case
  // calls `ignoreDoubleTap` again.
  document.body.dispatchEvent(create('click', 110));
  expect(onClick).toHaveBeenCalledTimes(1);

  ignoreDoubleTap();
  // In time, but 100 px from the press at x = 100, beyond the 50 px limit.
  document.body.dispatchEvent(create('click', 200));
  expect(onClick).toHaveBeenCalledTimes(2);
});
