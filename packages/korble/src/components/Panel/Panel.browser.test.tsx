/*
 * Renders the panel in a real browser, because the results depend on CSS and layout: which
 * elements are visible, how wide the panel gets and when its height changes. Tests that resize the
 * page set it back to 1024 px at the end, as others rely on a wide screen without setting one.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Responsive } from '../theming/theming';
import Panel, { type PanelProps } from './Panel';

const onClose = vi.fn();

// The spy is shared by all rows, so its calls must be cleared for the counts to hold.
beforeEach(() => vi.clearAllMocks());

const find = (testId: string) => document.querySelector<HTMLElement>(`[data-test-id="${testId}"]`);
/**
 * An element hidden with `display: none` is still in the document but has no client rects, so
 * finding it is not enough.
 */
const isVisible = (testId: string) => Boolean(find(testId)?.getClientRects().length);

// The cross and Escape are independent: `modal` removes the cross but leaves Escape working, and
// `closeByEsc: false` does the reverse.
it.each<[PanelProps, { cross: boolean; escapes: number }]>([
  [{}, { cross: false, escapes: 1 }],
  [{ closable: true }, { cross: true, escapes: 1 }],
  [
    { popup: true, closeByEsc: false },
    { cross: true, escapes: 0 },
  ],
  [
    { closable: true, modal: true },
    { cross: false, escapes: 1 },
  ],
])('closes by cross and Escape: %j', async (props, { cross, escapes }) => {
  await render(<Panel {...props} onClose={onClose} />);
  await userEvent.keyboard('{Escape}');
  expect(onClose).toHaveBeenCalledTimes(escapes);
  expect(isVisible('cross')).toBe(cross);
  if (!cross) return;
  await page.getByRole('button', { name: 'Закрыть' }).click();
  // Escape was pressed first, so the click adds one call to those already counted.
  expect(onClose).toHaveBeenCalledTimes(escapes + 1);
});

it('shows the cross on touch screens only with `mobileCross`', async () => {
  const draw = (mobileCross: boolean) => (
    <Responsive mode="touch">
      <Panel closable mobileCross={mobileCross} />
    </Responsive>
  );
  const { rerender } = await render(draw(false));
  expect(isVisible('cross')).toBe(false);
  await rerender(draw(true));
  expect(isVisible('cross')).toBe(true);
});

it.each<[PanelProps['controlsLine'], number, boolean]>([
  [true, 360, true],
  ['touch', 1024, true],
  ['desktopS', 360, false],
  ['desktopS', 1024, true],
  ['other', 1024, false],
])('draws a line above the controls: %s at %i px', async (controlsLine, width, isDrawn) => {
  await page.viewport(width, 700);
  await render(<Panel controlsLine={controlsLine} />);
  const line = find('panel-line');
  expect(Boolean(line && getComputedStyle(line).borderBottomStyle === 'solid')).toBe(isDrawn);
  await page.viewport(1024, 700);
});

// At 700 px a small panel may grow to 768 and fills the page, but `popup` and `exact-size` are
// exempt from that and keep 420. At 360 px the exact width gives way to the maximum of 100%.
it.each<[number, PanelProps, number]>([
  [1024, { size: 'small' }, 420],
  [700, { size: 'small' }, 700],
  [700, { size: 'small', popup: true }, 420],
  [700, { size: 'small', 'exact-size': true }, 420],
  [360, { size: 'small', 'exact-size': true }, 360],
  [1024, { size: 'infinity' }, 1024],
])('at %i px is as wide as its size allows: %j', async (viewport, props, width) => {
  await page.viewport(viewport, 700);
  const { container } = await render(<Panel testId="panel" {...props} />);
  const outer = container.getBoundingClientRect().width;
  // The container can be narrower than the viewport, so it limits the expected width too.
  expect(find('panel')!.offsetWidth).toBe(Math.min(width, outer));
  await page.viewport(1024, 700);
});

it('reports its height after each change, not at first', async () => {
  const onResizeHeight = vi.fn();
  const draw = (height: number) => (
    <Panel onResizeHeight={onResizeHeight}>
      <div style={{ height }} />
    </Panel>
  );
  const { container, rerender } = await render(draw(100));
  const before = container.querySelector<HTMLElement>(':scope > div')!.offsetHeight;
  // Gives an unwanted first report time to arrive before its absence is checked.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(onResizeHeight).not.toHaveBeenCalled();
  await rerender(draw(130));
  await vi.waitFor(() => expect(onResizeHeight).toHaveBeenCalled());
  // Compares the whole call list, so a second report or a wrong height would fail: 30 px more
  // content makes the panel 30 px higher.
  expect(onResizeHeight.mock.calls).toEqual([[before + 30]]);
});
