/*
 * Checks in a real browser that the checkbox reports what a user asks for, while its box is drawn
 * from the props alone. A shared mock collects the reports and is cleared before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Checkbox, { type CheckboxProps } from './Checkbox';

const onChange = vi.fn();

beforeEach(() => vi.clearAllMocks());

/**
 * Each call has one argument, so two calls `[true]` and `[false]` become `[true, false]`.
 */
const getReports = () => onChange.mock.calls.flat();
const isTicked = () => getComputedStyle(document.querySelector('label svg')!).visibility === 'visible';

it.each<[string, CheckboxProps, boolean, boolean[]]>([
  ['unchecked', { checked: false }, false, [true, true]],
  ['checked', { checked: true }, true, [false, false]],
  ['without `checked`', {}, false, [true, false]],
  ['disabled', { disabled: true, checked: true }, true, []],
  ['read-only', { readonly: true, checked: false }, true, []],
])('%s: reports the requested state, but renders only its props', async (_, props, ticked, reports) => {
  await render(<Checkbox label="label" {...props} onChange={onChange} />);
  // `force` skips the checks for an enabled target, so the disabled cases are clicked too.
  await page.getByText('label').click({ force: true });
  await page.getByText('label').click({ force: true });
  expect(getReports()).toEqual(reports);
  // Hovering shows the tick in an unticked box, so the pointer must leave first.
  await userEvent.unhover(page.getByText('label'));
  expect(isTicked()).toBe(ticked);
});

it('works with the keyboard alone', async () => {
  await render(<Checkbox label="label" checked={false} onChange={onChange} />);
  await userEvent.keyboard('{Tab} ');
  expect(getReports()).toEqual([true]);
  expect(getComputedStyle(document.querySelector('label > div')!).outlineStyle).toBe('solid');
});
