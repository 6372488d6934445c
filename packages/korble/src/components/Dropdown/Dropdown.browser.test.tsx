/*
 * Checks when a dropdown opens, closes and reports, using real clicks and keys. `draw` resets the
 * shared mock and renders a dropdown whose area reads "closed" or "opened", next to a paragraph
 * that serves as the outside. Clicks therefore find their target by the text of the current state,
 * and `getReports` lists the requested states in order.
 */
import { useState } from 'react';
import { expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Dropdown, { type DropdownProps } from './Dropdown';

const onChange = vi.fn();

async function draw(props: DropdownProps) {
  onChange.mockReset();
  await render(
    <div style={{ padding: 50 }}>
      <Dropdown overlay={<b>panel</b>} onChangeExpandState={onChange} {...props}>
        {props.children ?? ((isOpen) => (isOpen ? 'opened' : 'closed'))}
      </Dropdown>
      <p>elsewhere</p>
    </div>,
  );
  // Clicks outside are only handled from the next task after mounting.
  await new Promise((resolve) => setTimeout(resolve));
}

const click = (text: string) => page.getByText(text, { exact: true }).click();
const isShown = () => page.getByText('panel').query() !== null;
const getReports = () => onChange.mock.calls.flat();

/**
 * Its click removes the clicked element from the document, so the dropdown can't find the target
 * inside itself afterwards.
 */
function Pages() {
  const [isNext, setIsNext] = useState(false);
  return isNext ? <i>next page</i> : <b onClick={() => setIsNext(true)}>panel</b>;
}

it('opens and closes on clicks if it is uncontrolled', async () => {
  await draw({});
  await click('closed');
  expect(isShown()).toBe(true);
  await click('panel');
  expect(isShown()).toBe(true);
  await click('opened');
  expect(isShown()).toBe(false);
  await click('closed');
  await click('elsewhere');
  expect(isShown()).toBe(false);
  await click('elsewhere');
  // The last `false` comes from the click outside while the panel was already closed: an
  // uncontrolled dropdown reports that too.
  expect(getReports()).toEqual([true, false, true, false, false]);
});

// With `open: true`, the click on the area and the one outside both request `false`, as the state
// doesn't follow. With `open: false`, the area requests `true` and the click outside is silent.
it.each([
  [true, 'opened', [false, false]],
  [false, 'closed', [true]],
])('only reports clicks if it is controlled: open %s', async (open, area, reports) => {
  await draw({ open });
  await click(area);
  await click('elsewhere');
  expect(isShown()).toBe(open);
  expect(getReports()).toEqual(reports);
});

it('closes on a click in a panel that is rendered into another element, after calling its handler', async () => {
  // The check inside the handler proves that the panel is still there when the handler runs.
  const onClick = vi.fn(() => expect(isShown()).toBe(true));
  await draw({ overlayContainer: document.body, overlay: <b onClick={onClick}>panel</b> });
  await click('closed');
  await click('panel');
  expect(onClick).toHaveBeenCalledOnce();
  expect(isShown()).toBe(false);
});

it('stays open when the click replaces the clicked part of its panel', async () => {
  await draw({ overlay: <Pages /> });
  await click('closed');
  await click('panel');
  await expect.element(page.getByText('next page')).toBeVisible();
  expect(getReports()).toEqual([true]);
});

it('closes when its content calls closeOverlay', async () => {
  await draw({ overlay: ({ closeOverlay }) => <b onClick={closeOverlay}>panel</b> });
  await click('closed');
  await click('panel');
  expect(isShown()).toBe(false);
});

// Plain content makes the area itself the button that takes the focus; with a real button inside,
// that button takes it and its click bubbles to the area.
it.each([
  ['plain content', 'area'],
  [
    'a button',
    <button key="button" type="button">
      area
    </button>,
  ],
])('opens and closes with the keyboard around %s', async (_, children) => {
  await draw({ children });
  await userEvent.keyboard('{Tab}{Enter}');
  expect(isShown()).toBe(true);
  await userEvent.keyboard(' ');
  // Exactly two reports: a key press must not toggle twice, once through the button's own click
  // and once through the area.
  expect(getReports()).toEqual([true, false]);
});

it('closes on Escape, restores the focus and leaves a surrounding popup open', async () => {
  const onEscape = vi.fn();
  await draw({
    overlay: <button type="button">panel</button>,
    children: <button type="button">area</button>,
  });
  await page.getByText('area').click();
  // Puts the focus into the panel, so Escape starts there and closing has a focus to give back.
  page.getByText('panel').element().focus();
  // Plays the part of a surrounding popup that listens on the document. It must get no call,
  // because the dropdown stops the event.
  document.addEventListener('keydown', onEscape);
  await userEvent.keyboard('{Escape}');
  document.removeEventListener('keydown', onEscape);
  expect([isShown(), onEscape.mock.calls.length]).toEqual([false, 0]);
  expect(document.activeElement!.textContent).toBe('area');
});
