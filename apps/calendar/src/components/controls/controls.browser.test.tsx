/*
 * Exercises the number field, the date picker field and `useSelect` in a real browser, since
 * focus, clicks and measured sizes matter here. The number cases share one module-level mock
 * through a small stateful parent, while the other two tests create their own mocks.
 */
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render, renderHook } from 'vitest-browser-react';
import { setTheme } from '../../testing/theme';
import { DatePickerInput } from './DatePickerInput';
import { NumberInput } from './NumberInput';
import { useSelect } from './useSelect';

setTheme();

const onNumber = vi.fn();
// The mock outlives a single case, so calls left over from one would break the exact list expected
// by the next.
afterEach(() => onNumber.mockReset());

/**
 * Feeds each reported number back as `initialValue`, so the field's reset on a changed prop runs
 * during typing too.
 */
function NumberField() {
  const [value, setValue] = useState<number | null>(7);
  const onChange = (next: number | null) => {
    onNumber(next);
    setValue(next);
  };
  return <NumberInput aria-label="Число" initialValue={value} min={1} max={999} onChange={onChange} />;
}

// The leading null comes from clearing the field. For "x05", x is ignored, 0 is raised to 1, and
// the 5 typed after it gives 15. For "1234", the last digit makes 1234, which is lowered to 999.
test.each([
  { keys: '0', shown: '1', reported: [null, 1] },
  { keys: '1234', shown: '999', reported: [null, 1, 12, 123, 999] },
  { keys: 'x05', shown: '15', reported: [null, 1, 15] },
  { keys: '{Tab}', shown: '', reported: [null] },
])('typing "$keys" into an emptied number field leaves "$shown"', async ({ keys, shown, reported }) => {
  await render(<NumberField />);
  const field = page.getByRole('textbox');
  await userEvent.clear(field);
  // An empty field is as wide as one with a single digit: 23 + 9 = 32.
  expect(field.element().getBoundingClientRect()).toMatchObject({ width: 32, height: 32 });
  await userEvent.type(field, keys);
  await expect.element(field).toHaveValue(shown);
  expect(onNumber.mock.calls.flat()).toEqual(reported);
});

test('a date is selected in the calendar, which closes on Escape and on a click outside', async () => {
  const onChange = vi.fn();
  const handleScrollChange = vi.fn();
  await render(
    <>
      <DatePickerInput
        aria-label="День"
        date={new Date(2026, 4, 7)}
        datePlaceholder={new Date(2026, 4, 6)}
        fullDay
        isEditable
        onChange={onChange}
        handleScrollChange={handleScrollChange}
      />
      <p style={{ marginTop: 400 }}>elsewhere</p>
    </>,
  );
  const field = page.getByRole('textbox');
  const getCalendar = () => document.querySelector('[data-test-id="date-picker"]');
  // Both dates are given, and the placeholder, 6 May, is the one shown; month index 4 is May.
  await expect.element(field).toHaveValue('ср, 6 мая');

  await userEvent.click(field);
  expect(getCalendar()).not.toBeNull();
  await userEvent.keyboard('x{Escape}');
  expect(getCalendar()).toBeNull();
  // Simulates switching to another window and back.
  for (const type of ['focusout', 'focusin']) {
    // The field remains `document.activeElement` during this blur, which is how `useOpenOnFocus`
    // tells a lost window from a lost field.
    field.element().dispatchEvent(new FocusEvent(type, { bubbles: true }));
    await Promise.resolve();
  }
  expect(getCalendar()).toBeNull();
  await expect.element(field).toHaveValue('ср, 6 мая');
  await userEvent.click(field);
  expect(getCalendar()).not.toBeNull();
  await userEvent.click(page.getByText('elsewhere'));
  expect(getCalendar()).toBeNull();
  expect(onChange).not.toHaveBeenCalled();

  await userEvent.click(field);
  await userEvent.click(page.getByText('15', { exact: true }));
  expect(getCalendar()).toBeNull();
  // Proves that typing, Escape and the outside click reported no date, as this is the only call.
  expect(onChange).toHaveBeenCalledExactlyOnceWith(new Date(2026, 4, 15), true);
  expect(document.activeElement).toBe(field.element());
  await userEvent.tab();
  expect(handleScrollChange).toHaveBeenLastCalledWith(true);
});

test('useSelect starts at the first option if the initial index is invalid, and follows changes of that index', async () => {
  const onOptionChange = vi.fn();
  const { result, rerender, act } = await renderHook(
    ({ index }: { index?: number } = {}) =>
      useSelect({ options: ['a', 'b', 'c'], initialActiveOptionIndex: index, onOptionChange }),
    { initialProps: { index: 5 } },
  );
  expect(result.current.activeOption).toEqual({ option: 'a', active: true });
  // Index 0 is already active and 7 doesn't exist, so only 1 is reported. Each call reads
  // `result.current` again to get the setter of the latest render.
  for (const index of [0, 7, 1]) await act(() => result.current.setActiveOption(index));
  expect(onOptionChange.mock.calls).toEqual([['b']]);
  await rerender({ index: 2 });
  expect(result.current.optionsWithActive.map(({ active }) => active)).toEqual([false, false, true]);
});
