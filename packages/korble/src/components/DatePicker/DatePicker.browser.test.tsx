/*
 * Checks paging, limits, keyboard focus and form submission of the date picker in a browser. The
 * tests reach elements through their test ids and share one `onChange` mock. It is cleared before
 * each test, so its calls can be compared as a complete list.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import DatePicker, { type DatePickerProps } from './DatePicker';

const onChange = vi.fn<(date: Date) => void>();

beforeEach(() => vi.clearAllMocks());

const draw = (props: DatePickerProps = {}) => <DatePicker onChange={onChange} {...props} />;
const find = (testId: string) => document.querySelector<HTMLButtonElement>(`[data-test-id="${testId}"]`)!;
/**
 * Takes the month from 0, as `Date` does. The id contains the date in the browser's locale, as in
 * the component.
 */
const findDay = (...date: [number, number, number]) => find(`date-${new Date(...date).toLocaleDateString()}`);
const click = (element: Element) => userEvent.click(element);
const getTitle = () => find('header-month').textContent!.trim();

it('pages through months and reports the chosen day with the time of day of its value', async () => {
  const value = new Date(2022, 0, 31, 10, 30, 15);
  const { rerender } = await render(draw({ value }));
  await click(find('next-month'));
  expect(getTitle()).toBe('февраль 2022');
  // The February page also shows 5 March. The 31st was limited to 28 February on the way, and
  // paging dropped the 15 seconds, so 10:30 is reported.
  await click(findDay(2022, 2, 5));
  // Choosing a day of March left the page on February, so a single click leads to March.
  await click(find('next-month'));
  expect(getTitle()).toBe('март 2022');
  await click(find('previous-month'));
  expect(onChange.mock.calls).toEqual([[new Date(2022, 2, 5, 10, 30)]]);

  // A new props object brings back the month of `value`, even though the date is the same.
  await rerender(draw({ value }));
  expect(getTitle()).toBe('январь 2022');
  await click(findDay(2022, 0, 1));
  expect(onChange).toHaveBeenLastCalledWith(new Date(2022, 0, 1, 10, 30, 15));
  await rerender(draw({ value: new Date(2023, 0, 1) }));
  expect(getTitle()).toBe('январь 2023');
  await click(find('next-month'));
  // Without a value there is no month to return to, so the page stays.
  await rerender(draw());
  expect(getTitle()).toBe('февраль 2023');
});

it('limits days, months and the reported time to min and max', async () => {
  const value = new Date(2022, 2, 20, 9);
  const min = new Date(2022, 2, 15, 12);
  const max = new Date(2022, 3, 2, 8);
  await render(draw({ value, min, max }));
  expect([findDay(2022, 2, 14), findDay(2022, 3, 3), find('previous-month')].map((b) => b.disabled)).toEqual([
    true,
    true,
    true,
  ]);
  // The days carry 9:00. On 15 March that is raised to 12:00 by `min`, on 2 April it is lowered to
  // 8:00 by `max`, and 16 March keeps it.
  for (const day of [findDay(2022, 2, 15), findDay(2022, 2, 16), findDay(2022, 3, 2)]) await click(day);
  expect(onChange.mock.calls.flat()).toEqual([min, new Date(2022, 2, 16, 9), max]);
  await click(find('next-month'));
  expect(find('next-month').disabled).toBe(true);
});

it('only lets the user page back from a value after max', async () => {
  await render(draw({ value: new Date(2022, 5, 1), max: new Date(2022, 2, 1) }));
  expect(getTitle()).toBe('июнь 2022');
  expect([find('previous-month').disabled, find('next-month').disabled]).toEqual([false, true]);
});

it('moves the focus into the next month with the arrow keys, up to max', async () => {
  await render(draw({ value: new Date(2022, 0, 29), max: new Date(2022, 1, 6) }));
  // Past the previous and next buttons, to the selected day.
  await userEvent.keyboard('{Tab}{Tab}{Tab}');
  expect(document.activeElement).toBe(findDay(2022, 0, 29));
  // Down leads from 29 January to 5 February and turns the page. The second one would reach 12
  // February, after `max`, and is ignored. Right then reaches the 6th.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{ArrowRight}');
  expect(getTitle()).toBe('февраль 2022');
  expect(document.activeElement).toBe(findDay(2022, 1, 6));
  // The other days aren't tab stops, so Tab leaves the picker.
  await userEvent.keyboard('{Enter}{Tab}');
  expect(onChange.mock.calls).toEqual([[new Date(2022, 1, 6)]]);
  expect(document.activeElement).toBe(document.body);
});

it('submits a surrounding form unless buttonType is "button"', async () => {
  // Without `preventDefault`, submitting would navigate away from the test page.
  const onSubmit = vi.fn((event: { preventDefault(): void }) => event.preventDefault());
  const drawForm = (props: DatePickerProps) => <form onSubmit={onSubmit}>{draw(props)}</form>;
  const { rerender } = await render(drawForm({ buttonType: 'button' }));
  await click(find('next-month'));
  expect(onSubmit).not.toHaveBeenCalled();
  await rerender(drawForm({}));
  await click(find('next-month'));
  expect(onSubmit).toHaveBeenCalledOnce();
});
