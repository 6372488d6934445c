/*
 * Runs the phone field in a browser and checks that number, country and `onChange` reports stay in
 * step. By default `getPhone` uses touch mode, where the country is a native `select`, so
 * `getValues` reads both values from the DOM; the last test opens the desktop menu instead.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Phone, { type Country, type PhoneProps } from './Phone';

const countries: Country[] = [
  { value: 'a', name: 'A', code: '+1' },
  { value: 'b', name: 'B', code: '+7' },
  { value: 'c', name: 'C', code: '+7', icon: 'data:image/svg+xml,<svg xmlns="flag (c)"/>' },
];

const onChange = vi.fn();

beforeEach(() => onChange.mockReset());

const getPhone = (props: Partial<PhoneProps>) => (
  <Phone countries={countries} responsive="touch" testId="phone" onChange={onChange} {...props} />
);

const getInput = () => page.getByRole('textbox', { name: 'Номер телефона' }).element() as HTMLInputElement;
const getSelect = () => document.querySelector('select')!;
const getValues = () => [getInput().value, getSelect().value];

// `7 (12)` fits both `b` and `c`; `b` wins because a number that matches a code overrides
// `defaultCountry`. `99` matches none, so the first country stands in.
it.each([
  [{ value: '+7 (12)' }, '+7 (12)', 'b'],
  [{ defaultValue: '7 (12)', defaultCountry: 'c' }, '+712', 'b'],
  [{ defaultCountry: 'c' }, '+7', 'c'],
  [{ defaultValue: '99' }, '+99', 'a'],
  [{}, '+1', 'a'],
])('with %o first shows %s and country %s', async (props, phone, country) => {
  await render(getPhone(props));
  expect(getValues()).toEqual([phone, country]);
});

it('selects the country of a typed code and inserts the code of a chosen country', async () => {
  await render(getPhone({ defaultValue: '+712' }));
  await userEvent.selectOptions(getSelect(), 'c');
  await userEvent.type(getInput(), '3');
  expect(getValues()).toEqual(['+7123', 'c']);
  await userEvent.fill(getInput(), '15');
  expect(getValues()).toEqual(['+15', 'a']);
  // Both `b` and `c` match again and the current `a` doesn't, so the initial country `b` is taken,
  // not the earlier choice `c`.
  await userEvent.fill(getInput(), '+75');
  expect(getValues()).toEqual(['+75', 'b']);
  await userEvent.fill(getInput(), '+');
  // With no digits left, choosing a country inserts its bare code, hence the final `+1`.
  await userEvent.selectOptions(getSelect(), 'a');
  expect(onChange.mock.calls.flat()).toEqual(['+712', '+7123', '+15', '+75', '+', '+1']);
});

it('puts the code into a number that the caller has filled in later', async () => {
  const { rerender } = await render(getPhone({ value: '' }));
  await rerender(getPhone({ value: '+1 555' }));
  // The new `value` differs from the one at the last change, so its digits 1555 count, not the
  // stored code: 1 becomes 7.
  await userEvent.selectOptions(getSelect(), 'b');
  expect(onChange.mock.calls).toEqual([['+7555']]);
});

it('drops all but digits and keeps the caret among them', async () => {
  await render(getPhone({ defaultValue: '+712' }));
  getInput().focus();
  // The caret stands after the 7. The dropped `x` must not move it, or 5 and 6 would land
  // elsewhere.
  getInput().setSelectionRange(2, 2);
  await userEvent.keyboard('x5-6');
  expect(getInput().value).toBe('+75612');
});

it('shows the flag of the chosen country, whatever characters its URL contains', async () => {
  await render(getPhone({ defaultCountry: 'c' }));
  // The URL holds double quotes, which would end the quoted CSS `url()` early if they weren't
  // escaped.
  expect(getComputedStyle(getSelect()).backgroundImage).toContain('flag (c)');
});

it('shows flag and name on a desktop, and ticks the country in the menu', async () => {
  await render(getPhone({ responsive: 'desktopS', defaultCountry: 'b' }));
  const chosen = document.querySelector<HTMLElement>('[data-test-id=country-select]')!;
  expect([chosen.textContent, chosen.offsetWidth]).toEqual(['B', 115]);
  await userEvent.click(chosen);
  const ticked = [...document.querySelectorAll('[data-test-id^="select-value:"]')].filter((row) =>
    row.querySelector('svg'),
  );
  expect(ticked.map((row) => row.textContent)).toEqual(['B']);
});
