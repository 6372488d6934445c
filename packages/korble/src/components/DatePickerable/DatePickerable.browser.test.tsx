/*
 * Operates the dropdown picker by keyboard alone, from opening it to the return of the focus.
 */
import { expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import DatePickerable from './DatePickerable';

it('opens beside its content and closes once a day is chosen and reported', async () => {
  const isShown = () => document.querySelector('[data-test-id="date-picker"]') !== null;
  // The check inside the mock proves the order: the day is reported while the picker is still
  // open.
  const onChange = vi.fn(() => expect(isShown()).toBe(true));
  await render(
    <DatePickerable date={new Date(2022, 0, 31)} onChange={onChange}>
      open
    </DatePickerable>,
  );
  // After opening, three Tabs pass the paging buttons to the 31st, and Up goes back a week.
  await userEvent.keyboard('{Tab}{Enter}{Tab}{Tab}{Tab}{ArrowUp}');
  expect(document.activeElement!.textContent).toBe('24');
  await userEvent.keyboard('{Enter}');
  expect(onChange).toHaveBeenCalledExactlyOnceWith(new Date(2022, 0, 24));
  expect(isShown()).toBe(false);
  expect(document.activeElement!.textContent).toBe('open');
});
