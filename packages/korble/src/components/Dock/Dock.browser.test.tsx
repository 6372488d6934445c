/*
 * Checks the height, the closing and the background scaling of a dock in a browser. `dock` builds
 * a shown dock with content 3000px high, so the sheet can scroll, and a test changes it by
 * rendering again with other props. Since `onHide` is a mock that doesn't change `show`, the sheet
 * stays after a press outside. The `background` element is shared: it is the place to press and
 * the element to scale.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Dock, { type DockProps, HEIGHT_MODES } from './Dock';

const onExpand = vi.fn();
const onHide = vi.fn();
const background = document.createElement('div');

beforeEach(() => {
  vi.clearAllMocks();
  // Replaces the whole inline style, so a height or transition left by the previous test is gone.
  background.style.cssText = 'height: 100px';
  document.body.append(background);
});
afterEach(() => background.remove());

const getSheet = () => document.querySelector<HTMLElement>('[data-test-id="dock"]')!;
const getHeight = () => getSheet().offsetHeight;
/**
 * `offsetHeight` is a whole number, so the expected share of the window is rounded too.
 */
const part = (share: number) => Math.round(window.innerHeight * share);

const dock = (props: DockProps) => (
  <Dock show testId="dock" onExpand={onExpand} onHide={onHide} {...props}>
    <div style={{ height: 3000 }}>content</div>
  </Dock>
);

/** Waits until the sheet has slid in. */
const waitForSheet = () =>
  vi.waitFor(() => expect(getSheet().getBoundingClientRect().bottom).toBe(window.innerHeight));

async function scroll() {
  getSheet().scrollTop += 10;
  // Scroll events arrive asynchronously; the pause lets the listener run before the next step.
  await new Promise((resolve) => setTimeout(resolve, 50));
}

it('slides up collapsed, expands on the first scroll and is collapsed again when reopened', async () => {
  background.style.height = '3000px';
  window.scrollTo(0, 900);
  const { rerender } = await render(dock({}));
  // The one animation is the slide: the sheet is laid out below the edge first, then loses its
  // `hidden` class.
  expect(getSheet().getAnimations()).toHaveLength(1);
  // Hiding unmounts the sheet and drops its expanded state, so the second round starts at 32%
  // again. Two scrolls in a round add one call of `onExpand`, because its listener is removed
  // after the first.
  for (const showings of [1, 2]) {
    await waitForSheet();
    expect(getHeight()).toBe(part(0.32));
    await scroll();
    await scroll();
    await vi.waitFor(() => expect(getHeight()).toBe(part(0.5)));
    expect(onExpand).toHaveBeenCalledTimes(showings);
    await rerender(dock({ show: false }));
    expect(getSheet()).toBe(null);
    expect(document.body.style.overflow).toBe('');
    await rerender(dock({}));
  }
});

it.each<[DockProps, number, number]>([
  [{ height: HEIGHT_MODES.ALWAYS_EXPANDED }, part(0.5), part(0.5)],
  [{ height: '300px' }, 300, 300],
  [{ autoExpandHeights: { collapsed: '20%', expanded: '90%' } }, part(0.2), part(0.9)],
])('has the requested height: %j', async (props, before, after) => {
  await render(dock(props));
  await waitForSheet();
  expect(getHeight()).toBe(before);
  await scroll();
  await vi.waitFor(() => expect(getHeight()).toBe(after));
  // Equal heights mean a mode that doesn't grow, where scrolling must not report an expansion.
  expect(onExpand).toHaveBeenCalledTimes(before === after ? 0 : 1);
});

it('calls onHide only on a press outside, and only with closeByBackdropClick', async () => {
  const { rerender } = await render(dock({}));
  await waitForSheet();
  await userEvent.click(background);
  await userEvent.keyboard('{Escape}');
  await rerender(dock({ closeByBackdropClick: true }));
  await userEvent.click(getSheet());
  expect(onHide).not.toHaveBeenCalled();
  await userEvent.click(background);
  expect(onHide).toHaveBeenCalledOnce();
});

it('restores the size of the page behind it when it is hidden or unmounted', async () => {
  const { rerender, unmount } = await render(dock({ show: false, scaleElement: background }));
  expect(background.style.transform).toBe('');
  await rerender(dock({ scaleElement: background }));
  // The bounding box includes the transform, so 100px scaled by 0.8 measures 80, while
  // `offsetHeight` would stay 100.
  await vi.waitFor(() => expect(background.getBoundingClientRect().height).toBe(80));
  await rerender(dock({ show: false, scaleElement: background }));
  await vi.waitFor(() => expect(background.getBoundingClientRect().height).toBe(100));
  await rerender(dock({ scaleElement: background }));
  await unmount();
  expect(background.style.transform).toBe('');
});
