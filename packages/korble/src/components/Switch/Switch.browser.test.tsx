/*
 * Checks in a browser how the switch reports clicks, works with a label and the keyboard, and
 * moves its knob. The tests share one `onChange` mock, cleared before each of them, and read the
 * state from the checkbox itself.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Switch, { type SwitchProps } from './Switch';

const onChange = vi.fn();

beforeEach(() => vi.clearAllMocks());

const find = () => page.elementLocator(document.querySelector('[data-test-id="switch"]')!);
/**
 * Joins the arguments of all calls into one list, so an unexpected second call or argument shows
 * up as an extra entry.
 */
const getReports = () => onChange.mock.calls.flat();
const isOn = () => document.querySelector('input')!.checked;

// The columns are name, props, state after three clicks and reported values. The switch kept at
// `false` reports `true` each time, because every click negates the same unchanged prop.
it.each<[string, SwitchProps, boolean, boolean[]]>([
  ['uncontrolled', {}, true, [true, false, true]],
  ['uncontrolled and initially on', { defaultChecked: true }, false, [false, true, false]],
  ['controlled and kept off', { checked: false }, false, [true, true, true]],
  ['disabled', { disabled: true, defaultChecked: true }, true, []],
])('%s: three clicks', async (_, props, expected, reports) => {
  await render(<Switch testId="switch" {...props} onChange={onChange} />);
  for (let click = 0; click < 3; click++) await find().click();
  expect(getReports()).toEqual(reports);
  expect(isOn()).toBe(expected);
});

it('toggles once for each click on it or on a label around it, and for Space', async () => {
  await render(
    // biome-ignore lint/a11y/noLabelWithoutControl: the switch holds one
    <label>
      label <Switch testId="switch" onChange={onChange} />
    </label>,
  );
  await find().click();
  // The position is near the label's corner, so that the click lands beside the switch and not on
  // it.
  await page.getByText('label').click({ position: { x: 2, y: 5 } });
  // The key goes to the focused element, so this step also needs the checkbox to have the focus by
  // now.
  await userEvent.keyboard(' ');
  expect(getReports()).toEqual([true, false, true]);
  expect(isOn()).toBe(true);
});

// The expected offset is width - diameter - gap: 64 - 26 - 3 = 35 and 32 - 16 - 2 = 14.
it.each([
  [false, 35],
  [true, 14],
])('slides its knob to the other end: compact %s', async (compact, expected) => {
  await render(<Switch testId="switch" compact={compact} onChange={onChange} />);
  const knob = document.querySelector<HTMLElement>('[data-test-id="switch"] div div')!;
  await find().click();
  // The knob slides in a transition, so its offset reaches the final value only after a while.
  await expect.poll(() => knob.offsetLeft).toBe(expected);
});
