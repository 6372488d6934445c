/*
 * Checks selection, scrolling, dragging, fluid layout and keyboard use of the tab row in a
 * browser. `draw` puts the row into a box of fixed width, and the getters read the result from the
 * DOM by test attributes. The drag test sends raw mouse events through `fire` and `moveTo`, which
 * give it control over positions and pressed buttons. One `onClick` mock serves all tests and is
 * cleared before each.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Tabs, { type TabsProps } from './Tabs';

/**
 * Twenty tabs are wider than the 400px box, so the row has something to scroll.
 */
const items = Array.from({ length: 20 }, (_, index) => ({ text: `tab ${index}`, testId: `tab-${index}` }));
const onClick = vi.fn();

beforeEach(() => vi.clearAllMocks());

const draw = (props: Partial<TabsProps> = {}) => (
  <div style={{ width: 400 }}>
    <Tabs items={items} onClick={onClick} {...props} />
  </div>
);
const getBar = () => document.querySelector<HTMLElement>('[data-test-id="tabs"]')!;
const getTab = (index: number) => document.querySelector<HTMLElement>(`[data-test-id="tab-${index}"]`)!;
const getActive = () => document.querySelector('[data-test-active="true"]')?.textContent;
const getMiddle = (element: Element) => {
  const { left, width } = element.getBoundingClientRect();
  return left + width / 2;
};

it('scrolls the clicked tab to the middle', async () => {
  await render(draw());
  const { right } = getBar().getBoundingClientRect();
  // The tab before the first one that is cut off by more than the row's padding.
  const index = items.findIndex((_, i) => getTab(i).getBoundingClientRect().right > right + 8) - 1;
  // The next tab is cut off, which is enough to make the row scroll.
  await userEvent.click(getTab(index));
  expect(getActive()).toBe(`tab ${index}`);
  // Smooth scrolling takes time, so the two middles are compared until they are less than 10px
  // apart.
  await vi.waitFor(() => expect(Math.abs(getMiddle(getTab(index)) - getMiddle(getBar()))).toBeLessThan(10));
  expect(onClick).toHaveBeenCalledExactlyOnceWith(index, expect.anything());
});

it('highlights `activeItem` regardless of clicks, or the first tab if there is no such index', async () => {
  const { rerender } = await render(draw({ activeItem: 1 }));
  await page.getByText('tab 2').click();
  // Tab 1 is already active, and its click must be reported all the same.
  await page.getByText('tab 1', { exact: true }).click();
  expect(onClick.mock.calls.map(([index]) => index)).toEqual([2, 1]);
  expect(getActive()).toBe('tab 1');
  await rerender(draw({ activeItem: 2 }));
  expect(getActive()).toBe('tab 2');
  await rerender(draw({ activeItem: 99 }));
  expect(getActive()).toBe('tab 0');
});

/**
 * The event bubbles from a tab, so `mousedown` reaches the row and the other types reach the
 * listeners on `window`. A `buttons` value of 1 means that the main button is held, 0 that none
 * is.
 */
const fire = (type: string, clientX: number, buttons = 1) =>
  getTab(3).dispatchEvent(new MouseEvent(type, { clientX, buttons, bubbles: true }));

/** Moves the pressed mouse, then waits until the next move is no longer throttled. */
async function moveTo(clientX: number, buttons?: number) {
  fire('mousemove', clientX, buttons);
  // Must stay longer than the 10ms throttle in useDragScroll.ts, or the next move could be held
  // back.
  await new Promise((resolve) => setTimeout(resolve, 15));
  return getBar().scrollLeft;
}

it('follows the mouse once it has been dragged some way', async () => {
  await render(draw());
  // Without a press no listener is attached, so the move does nothing.
  expect(await moveTo(100)).toBe(0);
  fire('mousedown', 300);
  // A move of 4px is below the tolerance of 5px.
  expect(await moveTo(296)).toBe(0);
  expect(getComputedStyle(getBar()).cursor).not.toBe('grabbing');
  // The row scrolls by the distance from the press: 300 - 250 = 50.
  expect(await moveTo(250)).toBe(50);
  expect(getComputedStyle(getBar()).cursor).toBe('grabbing');
  // Once the drag has begun the tolerance no longer counts, so a distance of 2px scrolls to 2.
  expect(await moveTo(298)).toBe(2);
  // 300 - 400 is negative and is clamped to 0.
  expect(await moveTo(400)).toBe(0);
  await moveTo(200);
  fire('mouseup', 200, 0);
  // The move to 200 left the row at 100, and after the release it stays there.
  expect(await moveTo(100)).toBe(100);

  // This drag starts from a scroll position of 100. The move with no button held ends it, so the
  // next move leaves the row at 100 instead of taking it to 100 + 300 - 200 = 200.
  fire('mousedown', 300);
  await moveTo(250, 0);
  expect(await moveTo(200)).toBe(100);
});

it('shares its width out among text tabs', async () => {
  // Four tabs share 400px, which gives exactly 100px each because a fluid row has no padding.
  await render(draw({ fluid: true, items: items.slice(0, 4) }));
  expect([0, 1, 2, 3].map((index) => getTab(index).getBoundingClientRect().width)).toEqual(
    Array(4).fill(100),
  );
});

it('can be used with the keyboard, with and without links', async () => {
  await render(draw({ items: [{ text: 'a' }, { text: 'b', href: '#b' }, { text: 'c' }] }));
  // Each tab is a single Tab stop, so the second press lands on the link of `b`. Enter clicks the
  // link, and the click bubbles to the tab.
  await userEvent.keyboard('{Tab}{Tab}{Enter}');
  expect(getActive()).toBe('b');
  await userEvent.keyboard('{Tab} ');
  expect(getActive()).toBe('c');
  expect(onClick).toHaveBeenCalledTimes(2);
});
