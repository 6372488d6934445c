/*
 * Checks the computed styles of `InfoPanel` and how clicks on its cross are reported. The cases
 * share one page, so those that change the root element or the viewport put it back at the end.
 */
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import InfoPanel, { type InfoPanelProps } from './InfoPanel';

/**
 * Queries again on each call, so it also works after a rerender.
 */
const getStyle = () => getComputedStyle(document.querySelector('[data-test-id="panel"]')!);
const draw = (props: InfoPanelProps) =>
  render(<InfoPanel testId="panel" text="text" buttonProps={{ text: 'Go' }} {...props} />);

it('has a gradient from twice the tone of the page to the tone itself', async () => {
  // The tone of 0.2 is expected as the final opacity, and its double, 0.4, as the first.
  document.documentElement.style.setProperty('--orvelui--tone_value_active', '0.2');
  await draw({ mode: 'danger' });
  expect(getStyle().backgroundImage).toBe(
    'linear-gradient(98deg, rgba(237, 10, 52, 0.4) 0%, rgba(237, 10, 52, 0.2) 100%)',
  );
  document.documentElement.style.removeProperty('--orvelui--tone_value_active');
});

it('is a column only if responsive is "touch", whatever the viewport', async () => {
  await page.viewport(360, 700);
  const { rerender } = await draw({ mode: 'primary' });
  // Still a row at 360px wide, so a narrow viewport alone doesn't switch the layout.
  expect(getStyle().flexDirection).toBe('row');
  await rerender(<InfoPanel testId="panel" responsive="touch" buttonProps={{ text: 'Go' }} />);
  expect(getStyle().flexDirection).toBe('column');
  const { width } = page.getByRole('button').element().getBoundingClientRect();
  // In the column, the button fills the panel's width less 40px.
  expect(width).toBe(Number.parseFloat(getStyle().width) - 40);
  await page.viewport(1024, 700);
});

it('also calls onClick when its cross is clicked', async () => {
  const onClick = vi.fn();
  const onClose = vi.fn();
  await draw({ mode: 'notify', onClick, onClose });
  await page.elementLocator(document.querySelector('[data-test-id="close"]')!).click();
  // Compares call counts only, not which handler ran first.
  expect([onClose, onClick].map((handler) => handler.mock.calls.length)).toEqual([1, 1]);
});
