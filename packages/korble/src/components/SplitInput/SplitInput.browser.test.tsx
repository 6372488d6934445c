/*
 * Runs the control in a real browser, because its behaviour depends on native number fields, focus
 * and input events. Each test draws a row through `draw`, types or pastes into it, and compares
 * the cells' texts, the focused cell and the values reported to `onChange`.
 */
import { expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import SplitInput, { type SplitInputProps } from './SplitInput';

/**
 * Shared by the tests. `draw` resets it, so the recorded calls belong to the current row.
 */
const onChange = vi.fn();

async function draw(props: SplitInputProps) {
  onChange.mockReset();
  const { container } = await render(<SplitInput autoFocus onChange={onChange} {...props} />);
  const cells = [...container.querySelectorAll('input')];
  return {
    container,
    cells,
    // Reads the DOM on each call. An empty cell gives an empty string, so "1|2||" means four cells
    // of which two are filled.
    getTexts: () => cells.map((cell) => cell.value).join('|'),
    getFocused: () => cells.indexOf(document.activeElement as HTMLInputElement),
  };
}

// Test ids count all characters of the mask, while the labels count only the cells. The last cell
// is at position 10 but is number 3 of 3.
it('draws the mask: fixed boxes, plain characters and cells named by their place', async () => {
  const { container, cells } = await draw({ mask: '+P (PP)II-I', prefix: '79*', testId: 'code' });
  expect(container.textContent).toBe('+7 (9●)-');
  expect(cells.map((cell) => cell.dataset.testId)).toEqual([
    'code__input_7',
    'code__input_8',
    'code__input_10',
  ]);
  expect(page.getByRole('spinbutton', { name: 'Цифра 3 из 3' }).element()).toBe(cells[2]);
});

// "e" and "-" are ignored. The first Backspace meets an empty cell and only moves the focus, and
// the second one deletes the digit there.
it('moves the focus to the next cell after each digit, and back with Backspace', async () => {
  const { getTexts, getFocused } = await draw({ mask: 'II-II' });
  await userEvent.keyboard('1e-2');
  expect([getTexts(), getFocused()]).toEqual(['1|2||', 2]);
  await userEvent.keyboard('{Backspace}');
  expect([getTexts(), getFocused()]).toEqual(['1|2||', 1]);
  await userEvent.keyboard('{End}{Backspace}');
  expect([getTexts(), getFocused()]).toEqual(['1|||', 1]);
  expect(onChange.mock.calls.flat()).toEqual(['1   ', '12  ', '1   ']);
});

// The point is dropped, and the four digits start at the second cell. Polling waits until React
// has rendered them.
it('spreads a pasted number over the cells', async () => {
  const { cells, getTexts, getFocused } = await draw({ mask: 'IIIIII' });
  cells[1]!.focus();
  document.execCommand('insertText', false, '12.34');
  await expect.poll(getTexts).toBe('|1|2|3|4|');
  expect(getFocused()).toBe(5);
});

it('replaces a digit only with other digits', async () => {
  const { cells, getTexts, getFocused } = await draw({ mask: 'IIIII' });
  await userEvent.keyboard('2');
  cells[0]!.focus();
  await userEvent.keyboard('{End}.e-');
  expect([getTexts(), getFocused()]).toEqual(['2||||', 0]);
  document.execCommand('insertText', false, '0012');
  await expect.poll(getTexts).toBe('0|0|1|2|');
  cells[0]!.select();
  document.execCommand('insertText', false, '01');
  await expect.poll(getTexts).toBe('0|1|1|2|');
  expect(onChange.mock.calls.flat()).toEqual(['2    ', '0012 ', '0112 ']);
});

it('never changes a digit with the arrow keys or the mouse wheel', async () => {
  const { cells, getTexts } = await draw({ mask: 'II', value: '5 ' });
  await userEvent.keyboard('{ArrowUp}{ArrowDown}{ArrowDown}');
  // It must bubble to reach the listener on the row, and be cancelable for `defaultPrevented` to
  // become true.
  const wheel = new WheelEvent('wheel', { deltaY: 100, bubbles: true, cancelable: true });
  cells[0]!.dispatchEvent(wheel);
  expect([getTexts(), wheel.defaultPrevented]).toEqual(['5|', true]);
  expect(onChange).not.toHaveBeenCalled();
});

// The owner is told "9 3" but doesn't change the prop, so the first cell goes back to 1.
it('always shows the `value` prop', async () => {
  const { getTexts } = await draw({ mask: 'III', value: '1 3' });
  await userEvent.keyboard('{ArrowRight}9');
  expect(onChange.mock.calls.flat()).toEqual(['9 3']);
  expect(getTexts()).toBe('1||3');
});
