/*
 * Renders the card in a real browser and checks computed styles and sizes: the escaping of picture
 * URLs, what reacts to the pointer, and the reset of the error colour.
 */
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Thumb from './Thumb';

const find = (testId: string) => document.querySelector(`[data-test-id="${testId}"]`)!;

/**
 * Left unencoded on purpose: its double quotes would end the CSS `url("...")` early if they
 * weren't escaped.
 */
const picture = `data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="10" height="10"/>`;

it('shows a picture whatever characters its URL contains', async () => {
  const { container } = await render(<Thumb content={picture} mode="preview" />);
  const image = container.querySelector('[data-test-id="preview"] > div')!;
  expect(getComputedStyle(image).backgroundImage).toBe(`url("${picture.replaceAll('"', '\\"')}")`);
  // With a border of 1px and `x3` of 12px, the width is 232 - 2 - 2 * 12 = 206. With a footnote
  // line of 18px, the height is 174 - 2 * 12 - 18 - 2 = 130.
  expect(image.getBoundingClientRect()).toMatchObject({ width: 206, height: 130 });
});

it('shows its footer while the pointer is over the card, and its hint only over the picture', async () => {
  await render(<Thumb mode="noPreview" content="text" footer="footer" tooltip="hint" />);
  const getFooterOpacity = () => getComputedStyle(find('thumb-footer')).opacity;
  expect(getFooterOpacity()).toBe('0');
  await page.getByText('text').hover();
  await expect.element(page.getByText('hint')).toBeVisible();
  await page.getByText('footer').hover();
  await expect.poll(() => page.getByText('hint').query()).toBeNull();
  // Polled, because the opacity changes in a transition.
  await expect.poll(getFooterOpacity).toBe('1');
});

it('removes the error colour when `bgMode` is reset', async () => {
  const { rerender } = await render(<Thumb bgMode="error" />);
  const getBackground = () => getComputedStyle(find('wrapper-bg')).backgroundColor;
  expect(getBackground()).toBe('rgba(237, 10, 52, 0.12)');
  await rerender(<Thumb />);
  // Transparent again, because without `bgMode` the inline background is dropped.
  expect(getBackground()).toBe('rgba(0, 0, 0, 0)');
});
