/*
 * Renders three rows in a browser and checks their indentation and the arguments of the toggle
 * callback.
 */
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import CheckedList from './CheckedList';

it('indents its rows by their levels and reports which one was toggled', async () => {
  const onToggleOption = vi.fn();
  const options = [
    { checked: true, value: { id: 'a', label: 'first' } },
    { checked: true, value: { id: 'b', label: 'second', level: 1 } },
    { checked: false, value: { id: 'c', label: 'third', level: 2 } },
  ];
  await render(<CheckedList options={options} levelPadding="10px" onToggleOption={onToggleOption} />);
  const rows = [...document.querySelectorAll('[data-test-id^="check-option-"]')];
  // Offsets are measured from the first row, so the position of the list on the page does not
  // matter: levels 1 and 2 at 10 px give 10 and 20.
  const [start = 0, ...others] = rows.map((row) => row.getBoundingClientRect().left);
  expect(others.map((left) => left - start)).toEqual([10, 20]);

  await page.getByText('third').click();
  await page.getByText('second').click();
  expect(onToggleOption.mock.calls).toEqual([
    [2, true],
    [1, false],
  ]);
});
