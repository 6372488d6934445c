/*
 * Renders a wrapped input in a real browser and checks both forms of its hint. `draw` puts the
 * wrapper into a box 200 px wide. The two getters query the document anew on each call, so a poll
 * sees the bubble come and go.
 */
import { afterEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import TooltipWrapper, { type TooltipWrapperProps } from './TooltipWrapper';

const draw = (props: TooltipWrapperProps) =>
  render(
    <div style={{ width: 200 }}>
      <TooltipWrapper tooltip="hint" {...props}>
        {(handlers) => <input {...handlers} />}
      </TooltipWrapper>
    </div>,
  );

const getBubble = () => document.querySelector('[data-test-id="overlay"]')?.getBoundingClientRect();
/**
 * Also false if only an ancestor is hidden, as on desktop after the focus, when the text itself
 * has no `display: none`.
 */
const isTextVisible = () =>
  document.querySelector<HTMLElement>('[data-test-id="mobile-tooltip"]')!.checkVisibility();

// The touch test narrows the window to 360 px; the cases after it need the desktop width.
afterEach(() => page.viewport(1024, 700));

it('shows a bubble beside the focused control on desktop, and none afterwards', async () => {
  await draw({});
  const input = document.querySelector('input')!;
  input.focus();
  await expect.poll(() => getBubble()?.left).toBeGreaterThan(200);
  expect(isTextVisible()).toBe(false);
  input.blur();
  await expect.poll(getBubble).toBeUndefined();
});

it('shows a text below the control on touch screens, which stays', async () => {
  await page.viewport(360, 700);
  await draw({});
  const input = document.querySelector('input')!;
  expect(isTextVisible()).toBe(false);
  input.focus();
  await expect.poll(isTextVisible).toBe(true);
  // The overlay element exists here too, but takes no width.
  expect(getBubble()?.width).toBe(0);
  input.blur();
  await expect.poll(getBubble).toBeUndefined();
  expect(isTextVisible()).toBe(true);
});

// `tooltip: null` replaces the default "hint" and beats `showTooltip`, which in turn beats
// `dangerFocus`.
it.each<[TooltipWrapperProps, boolean]>([
  [{ showTooltip: true }, true],
  [{ showTooltip: false, dangerFocus: true }, false],
  [{ dangerFocus: true }, true],
  [{ tooltip: null, showTooltip: true }, false],
])('with %o: shown %s from the start', async (props, isShown) => {
  await draw(props);
  expect(Boolean(getBubble())).toBe(isShown);
});
