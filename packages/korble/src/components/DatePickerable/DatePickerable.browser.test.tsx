import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import DatePickerable from './DatePickerable';

it('opens beside its content and closes once a day is chosen and reported', async () => {
  const isShown = () => document.querySelector('[data-test-id="date-picker"]') !== null;
  const onChange = vi.fn(() => expect(isShown()).toBe(true));
  await render(
    <DatePickerable date={new Date(2022, 0, 31)} onChange={onChange}>
      open
    </DatePickerable>,
  );
  await page.getByText('open').click();
  await page.getByText('15').click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith(new Date(2022, 0, 15));
  expect(isShown()).toBe(false);
});
