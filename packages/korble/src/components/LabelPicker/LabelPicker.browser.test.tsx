/*
 * Checks the picker's real layout in a browser, as its width comes from measured text and its
 * height from the style sheet. `draw` renders a picker and returns its wrapper with a way to pass
 * new props to the same tree, so the tests can compare sizes before and after a change.
 */
import { expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import LabelPicker, { type LabelPickerProps } from './LabelPicker';

const options = ['short', 'a good deal longer'];

const getPicker = (props: LabelPickerProps) => (
  <LabelPicker responsive="touch" options={options} defaultValue="short" {...props} />
);

async function draw(props: LabelPickerProps) {
  const { container, rerender } = await render(getPicker(props));
  // Looked up only once, because `redraw` updates the same element. The id ends in "wrapper" only
  // while no `testId` is passed.
  return {
    picker: container.querySelector<HTMLElement>('[data-test-id="label-picker-wrapper"]')!,
    redraw: (next: LabelPickerProps) => rerender(getPicker(next)),
  };
}

/**
 * Measures with a real element, not with a canvas as the picker does, so the two results check
 * each other.
 */
function getTextWidth(text: string, font: string): number {
  const line = document.body.appendChild(document.createElement('span'));
  line.style.font = font;
  line.textContent = text;
  const { width } = line.getBoundingClientRect();
  line.remove();
  return width;
}

it('is as wide as its chosen text and the arrow, whether the user or the caller chose it', async () => {
  const { picker, redraw } = await draw({ value: options[1] });
  const select = picker.querySelector('select')!;
  const { font, paddingLeft, paddingRight } = getComputedStyle(select);
  // The 2 has to match `EXTRA_WIDTH` in `LabelPicker`.
  const room = Number.parseFloat(paddingLeft) + Number.parseFloat(paddingRight) + 2;
  await redraw({ value: 'short' });
  // `offsetWidth` is a whole number and the text width isn't, so a precision of 0 accepts a
  // difference below 0.5 px.
  expect(picker.offsetWidth - getTextWidth('short', font)).toBeCloseTo(room, 0);
  await userEvent.selectOptions(select, options[1]!);
  expect(picker.offsetWidth - getTextWidth(options[1]!, font)).toBeCloseTo(room, 0);
});

it('puts a spinner of the same height in place of the select', async () => {
  const { picker } = await draw({ progress: true });
  const [frame, overlay] = [...picker.children] as HTMLElement[];
  // The select's frame collapses to 0, so the picker's 24 px come from the overlay alone.
  expect([frame!.offsetHeight, overlay!.offsetHeight, picker.offsetHeight]).toEqual([0, 24, 24]);
  expect(getComputedStyle(picker.querySelector('select')!).visibility).toBe('hidden');
});
