/*
 * Renders the spinner with different props and measures the result, since the picture's size and
 * the winning colour come out of the combined styles.
 */
import { expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import Progress, { type ProgressProps } from './Progress';

/**
 * The second row sets two colours at once and expects the white of `accent`. The third checks that
 * the secondary colour survives a stopped animation.
 */
const cases: [ProgressProps, number, string, string][] = [
  [{}, 32, 'rgb(44, 45, 46)', 'spin'],
  [{ size: 16, primary: true, accent: true }, 16, 'rgb(255, 255, 255)', 'spin'],
  [{ secondary: true, dangerouslyStopAnimation: true }, 32, 'rgb(135, 137, 143)', 'none'],
];

it.each(cases)('draws its picture with %o as large as its box', async (props, size, fill, animationName) => {
  const { container } = await render(<Progress {...props} />);
  const box = container.firstElementChild as HTMLElement;
  const picture = box.querySelector('svg')!;
  expect([box.offsetWidth, box.offsetHeight]).toEqual([size, size]);
  expect([picture.clientWidth, picture.clientHeight]).toEqual([size, size]);
  expect(getComputedStyle(picture).fill).toBe(fill);
  expect(getComputedStyle(box).animationName).toBe(animationName);
});
