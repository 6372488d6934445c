/*
 * Tests the text field in a real browser, where sizes, focus and the caret can be measured. The
 * cases cover the password toggle, controlled typing, the field inside a form and the variant with
 * a tooltip. The query helpers take the first match in the whole document, so each test renders a
 * single field.
 */
import { useState } from 'react';
import { describe, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Form from '../Form/Form';
import { Responsive } from '../theming/theming';
import Input, { type InputProps } from './Input';
import InputWithTooltip from './InputWithTooltip';

const getInput = () => document.querySelector('input')!;
/**
 * Null if the field has no toggle, which some cases below expect.
 */
const getToggle = () => document.querySelector<HTMLElement>('[data-test-id=toggle-password-mask]');

/**
 * Writes each reported text back as the value, so typing passes through a full controlled update.
 */
function Title() {
  const [title, setTitle] = useState('план');
  return <Input value={title} onChange={setTitle} />;
}

describe('Input', () => {
  // The columns are mode, outer height, right padding of the input, and distance from the toggle
  // to the inner edge of the frame. On touch, 48 is the input's 46 plus a border of 1 above and
  // below.
  it.each([
    ['desktopS', 40, '36px', 12],
    ['touch', 48, '40px', 16],
  ] as const)('has the sizes of %s', async (mode, height, paddingRight, distance) => {
    await render(
      <Responsive mode={mode}>
        <Input type="password" togglePasswordMask />
      </Responsive>,
    );
    // The input's parent is the box that also holds the toggle; the frame is one level further up.
    const frame = getInput().parentElement!.parentElement!.getBoundingClientRect();
    const toggle = getToggle()!.getBoundingClientRect();
    expect(frame.height).toBe(height);
    expect(getComputedStyle(getInput()).paddingRight).toBe(paddingRight);
    // The frame's border lies between them.
    expect(frame.right - toggle.right).toBe(distance + 1);
  });

  // `undefined` stands for a field without a button, so nothing is requested. A field of type text
  // gets none even with `togglePasswordMask`.
  it.each<[InputProps, string, boolean | undefined]>([
    [{ type: 'password' }, 'password', undefined],
    [{ type: 'text', togglePasswordMask: true }, 'text', undefined],
    [{ type: 'password', togglePasswordMask: true }, 'password', false],
    [{ type: 'password', togglePasswordMask: true, passwordMaskVisibility: true }, 'password', false],
    [{ type: 'password', togglePasswordMask: true, passwordMaskVisibility: false }, 'text', true],
  ])('renders %o as type %s; its button requests isMasked %s', async (props, type, requested) => {
    const onToggle = vi.fn();
    await render(<Input {...props} onTogglePasswordMask={onToggle} />);
    getToggle()?.click();
    // The click only requests a change. The props stay as they were, so the type is still the one
    // first rendered.
    expect(getInput().type).toBe(type);
    expect(onToggle.mock.calls.map(([isMasked]) => isMasked)).toEqual(
      requested === undefined ? [] : [requested],
    );
  });

  it('reports its text and keeps the caret where the user types', async () => {
    await render(<Title />);
    getInput().focus();
    // Places the caret after the first letter. Two typed letters move it from 1 to 3; if the first
    // update threw it to the end, "b" would land behind the last letter.
    getInput().setSelectionRange(1, 1);
    await userEvent.keyboard('ab');
    expect([getInput().value, getInput().selectionStart]).toEqual(['пabлан', 3]);
  });

  it('renders its own form field inside a form', async () => {
    const { container } = await render(
      <Form>
        <Input id="title" name="title" label="Название" errorMessage="Пусто" />
      </Form>,
    );
    expect(container.textContent).toBe('НазваниеПусто');
    // A click on the label reaches the input only if the two are linked.
    await page.getByText('Название').click();
    expect(document.activeElement).toBe(getInput());
  });
});

it('InputWithTooltip shows its hint while the field has the focus', async () => {
  const onFocus = vi.fn();
  await render(<InputWithTooltip testId="login" tooltip="hint" onFocus={onFocus} />);
  const getHint = () =>
    document.querySelector('[data-test-id=login__tooltip-wrapper] [data-test-id=overlay]');
  expect(getHint()).toBeNull();
  getInput().focus();
  // The hint need not appear or vanish in the same tick as the focus change, so both checks poll.
  await expect.poll(getHint).not.toBeNull();
  // The caller's handler runs exactly once and receives no arguments.
  expect(onFocus.mock.calls).toEqual([[]]);
  getInput().blur();
  await expect.poll(getHint).toBeNull();
});
