/*
 * Checks in a browser how an open popup handles focus, page scrolling, Escape, clicks, its
 * container and its size. A popup is controlled and only asks to be hidden through `onHide`, so
 * some tests use `Opener`, which keeps the state and really closes it, while others pass the
 * shared mocks and count calls as the popup stays open. The mocks are cleared before each test,
 * but body styles and the viewport outlive a test, so tests that change them set them again at the
 * end.
 */
import { type RefObject, useRef, useState } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Panel from '../Panel/Panel';
import { Responsive } from '../theming/theming';
import Popup, { type PopupProps } from './Popup';

const onHide = vi.fn();
const onShow = vi.fn();
const onBackdropClick = vi.fn();
const handlers = { onHide, onShow, onBackdropClick };

beforeEach(() => vi.clearAllMocks());

/**
 * Gives null at run time, despite the `!`, when the popup is closed; tests compare with null to
 * see that.
 */
const getSurface = (testId = 'popup-wrapper') =>
  document.querySelector<HTMLElement>(`[data-test-id="${testId}"]`)!;
/**
 * The surface's parent is the dialog element, which can hold the focus itself. The focus guards
 * are its siblings, so focus on a guard counts as outside.
 */
const isFocusIn = (testId: string) => getSurface(testId).parentElement!.contains(document.activeElement);
const clickBeside = () => userEvent.click(document.body, { position: { x: 5, y: 5 } });

/** A button that opens a popup, which may hold another of the same kind. */
function Opener({ name, children, ...props }: PopupProps & { name: string }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setIsOpen(true)}>
        open {name}
      </button>
      <Popup testId={name} {...props} show={isOpen} onHide={() => setIsOpen(false)}>
        <input aria-label={name} />
        {children}
      </Popup>
    </>
  );
}

const open = (name: string) => page.getByRole('button', { name: `open ${name}` }).click();

it('closes the upper of two popups, restores the focus and lets the page scroll again', async () => {
  // A value other than the default shows that closing restores the earlier style instead of just
  // clearing it.
  document.body.style.overflow = 'scroll';
  await render(
    <Opener name="lower">
      <Opener name="upper" />
    </Opener>,
  );
  await open('lower');
  // No field has `autoFocus`, so the dialog element itself gets the focus, not the input.
  expect(document.activeElement).toBe(getSurface('lower').parentElement);
  await open('upper');
  expect(isFocusIn('upper')).toBe(true);

  await userEvent.keyboard('{Escape}');
  expect(getSurface('upper')).toBe(null);
  expect(document.activeElement).toHaveTextContent('open upper');
  // The lower popup is still open, so the page must stay locked until that one closes too.
  expect(document.body.style.overflow).toBe('hidden');

  await userEvent.keyboard('{Escape}');
  expect(getSurface('lower')).toBe(null);
  expect(document.activeElement).toHaveTextContent('open lower');
  expect(document.body.style.overflow).toBe('scroll');
  expect(document.body.className).toBe('');
  document.body.style.overflow = '';
});

it('is named by the header of its panel', async () => {
  // There is no `title`, so the name comes through `aria-labelledby`: the popup passes its title
  // id down in `DialogTitleContext`, and the header has to carry it.
  await render(
    <Popup show>
      <Panel header="Напоминание">content</Panel>
    </Popup>,
  );
  await expect.element(page.getByRole('dialog', { name: 'Напоминание', exact: true })).toBeVisible();
});

it('tidies up when it unmounts while open', async () => {
  const { unmount } = await render(<Popup show />);
  expect(document.body.style.overflow).toBe('hidden');
  await unmount();
  expect(document.body.style.overflow).toBe('');
  expect(getSurface()).toBe(null);
});

it('keeps the focus inside with `enforceFocus`', async () => {
  await render(
    <>
      <input aria-label="before" />
      <Opener name="popup" enforceFocus>
        <input aria-label="last" />
      </Opener>
      <input aria-label="after" />
    </>,
  );
  await open('popup');
  // The popup has two fields, so four Tabs run past its end. The focus may rest on a guard for a
  // moment before it returns, hence the waiting.
  for (const key of ['{Tab}', '{Tab}', '{Tab}', '{Tab}', '{Shift>}{Tab}{/Shift}', '{Shift>}{Tab}{/Shift}']) {
    await userEvent.keyboard(key);
    await vi.waitFor(() => expect(isFocusIn('popup')).toBe(true));
  }
  await clickBeside();
  await vi.waitFor(() => expect(isFocusIn('popup')).toBe(true));
});

it('leaves the focus in a field with `autoFocus`', async () => {
  await render(
    <Popup show>
      {/* biome-ignore lint/a11y/noAutofocus: what is tested */}
      <input aria-label="field" autoFocus />
    </Popup>,
  );
  expect(document.activeElement).toBe(page.getByLabelText('field').element());
});

// The numbers are the expected calls of `onBackdropClick` and `onHide`. Without a backdrop neither
// is called, even with `closeByBackdropClick`.
it.each<[PopupProps, number, number]>([
  [{}, 1, 0],
  [{ closeByBackdropClick: true }, 1, 1],
  [{ closeByBackdropClick: true, backdrop: false }, 0, 0],
])('reports clicks next to it: %j', async (props, clicks, hides) => {
  await render(
    <Popup {...handlers} {...props} show>
      content
    </Popup>,
  );
  await page.getByText('content').click();
  expect(onBackdropClick).not.toHaveBeenCalled();
  await clickBeside();
  expect(onBackdropClick).toHaveBeenCalledTimes(clicks);
  expect(onHide).toHaveBeenCalledTimes(hides);
});

it('closes on a click on its margins when it fills the screen', async () => {
  await render(
    <Popup {...handlers} closeByBackdropClick show>
      <div style={{ width: 3000, height: 3000 }} />
    </Popup>,
  );
  // The content is larger than the screen, so only the surface's margins of 8 px stay free, and
  // points 4 px from the left and bottom edges hit them.
  const { innerWidth, innerHeight } = window;
  for (const position of [
    { x: 4, y: innerHeight / 2 },
    { x: innerWidth / 2, y: innerHeight - 4 },
  ]) {
    await userEvent.click(document.documentElement, { position });
  }
  expect(onHide).toHaveBeenCalledTimes(2);
});

it('treats a tap next to it as a backdrop click, even if the browser dispatches it to a button', async () => {
  const onClick = vi.fn();
  await render(
    <Popup {...handlers} closeByBackdropClick show>
      <button type="button" onClick={onClick}>
        button
      </button>
    </Popup>,
  );
  const button = document.querySelector('[role=dialog] button')!;
  const { x, y } = button.getBoundingClientRect();
  // The first press, at y = 1, is above the surface, so its click counts as a backdrop click and
  // never reaches the button. The second is on the button, whose handler then runs. `detail: 1`
  // marks a pointer click; with 0 it would pass for a keyboard click and go through to the button.
  for (const clientY of [1, y + 1]) {
    button.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true, clientX: x + 1, clientY }));
    button.dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1 }));
  }
  expect([onHide.mock.calls.length, onClick.mock.calls.length]).toEqual([1, 1]);
});

// The last number is the expected count of `onHide` calls. A handler alone doesn't stop the
// closing; `preventDefault` does.
it.each<[string, PopupProps, number]>([
  ['requests to close the popup', { onEscapeKeyDown: () => {} }, 1],
  ['does nothing if `closeByEsc` is false', { closeByEsc: false }, 0],
  ['does nothing if its default is prevented', { onEscapeKeyUp: (event) => event.preventDefault() }, 0],
])('Escape %s', async (_, props, hides) => {
  await render(<Popup {...handlers} {...props} show />);
  await userEvent.keyboard('{Escape}');
  expect(onHide).toHaveBeenCalledTimes(hides);
});

/**
 * The popup comes before its container, so when both mount together the ref is still null during
 * the popup's first render.
 */
function WithContainer({ show = true }) {
  const container = useRef<HTMLDivElement>(null) as RefObject<HTMLDivElement | null>;
  return (
    <>
      <Popup {...handlers} show={show} container={container} />
      <div ref={container} id="container" />
    </>
  );
}

it('waits for a container that is mounted in the same render', async () => {
  const { rerender } = await render(<WithContainer show={false} />);
  expect(onShow).not.toHaveBeenCalled();
  await rerender(<WithContainer />);
  await vi.waitFor(() => expect(onShow).toHaveBeenCalledOnce());

  // The new key makes React mount everything afresh with `show` already true, unlike the rerender
  // above, where the container existed before the popup opened.
  await rerender(<WithContainer key="mounted open" />);
  await vi.waitFor(() => expect(onShow).toHaveBeenCalledTimes(2));
  const container = document.querySelector<HTMLElement>('#container')!;
  expect(container.contains(getSurface())).toBe(true);
  expect(container.style.overflow).toBe('hidden');
  expect(document.body.style.overflow).toBe('');
});

// A device name limits the overflow to that kind of screen; on the other kind the surface keeps
// scrolling.
it.each<[PopupProps['overflowVisible'], 'touch' | 'desktopS', string]>([
  [undefined, 'touch', 'auto'],
  [true, 'touch', 'visible'],
  ['desktop', 'touch', 'auto'],
  ['desktop', 'desktopS', 'visible'],
  ['mobile', 'touch', 'visible'],
  ['mobile', 'desktopS', 'auto'],
])('with overflowVisible %s on "%s" its content is "%s"', async (overflowVisible, mode, overflowY) => {
  await render(
    <Responsive mode={mode}>
      <Popup show overflowVisible={overflowVisible} width={300} height={0} />
    </Responsive>,
  );
  const style = getComputedStyle(getSurface());
  expect([style.overflowY, style.width]).toEqual([overflowY, '300px']);
});

// On a screen of 360 by 640 px, margins of 8 px leave the surface 8 to 352 across and 8 to 632
// down.
it.each<[string, PopupProps]>([
  ['a width larger than the screen', { width: 800, children: <div style={{ height: 3000 }} /> }],
  ['a panel of exact size', { children: <Panel exact-size content={<div style={{ height: 3000 }} />} /> }],
])('fits on a narrow screen with %s', async (_, props) => {
  await page.viewport(360, 640);
  await render(<Popup {...props} show />);
  const { left, right, top, bottom } = getSurface().getBoundingClientRect();
  expect([left, right, top, bottom]).toEqual([8, 352, 8, 632]);
  expect(getSurface().scrollWidth).toBe(getSurface().clientWidth);
  await page.viewport(1024, 700);
});
