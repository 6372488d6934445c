/*
 * Turns the chosen options into the content of the desktop control. The first case that applies
 * wins: the placeholder if nothing is chosen, the caller's `valueRenderer`, one text for a
 * complete choice with `multi`, and finally the labels separated by commas.
 */
import { Fragment, type ReactNode } from 'react';
import Text from '../Text/Text';
import { isAllOptionsSelected } from './options';
import type { SelectOption, SelectProps } from './SelectProps';

interface ValueProps {
  settings: SelectProps;
  options: readonly SelectOption[];
  selected: readonly SelectOption[];
}

/** The content of the desktop variant's control: the chosen options or the placeholder. */
export function Value({ settings, options, selected }: ValueProps): ReactNode {
  const { multi, placeholder, secondary, selectAllPlaceholder, testId, valueRenderer } = settings;
  const mode = secondary ? 'small' : 'control';
  if (selected.length === 0) {
    return (
      placeholder && (
        <Text mode={mode} secondary={!secondary} testId={settings.placeholderTestId}>
          {placeholder}
        </Text>
      )
    );
  }
  if (valueRenderer) {
    return selected.map((option) => <Fragment key={String(option.value)}>{valueRenderer(option)}</Fragment>);
  }

  // Stays undefined without a `testId`, and the span then gets no test attribute.
  const valueTestId = testId && `${testId}-value`;
  const draw = (content: ReactNode, id: string, delimiter = false, key?: number) => (
    <Text key={key} mode={mode} testId={valueTestId}>
      <span data-test-id={valueTestId && `${valueTestId}:${id}`}>{content}</span>
      {delimiter && ', '}
    </Text>
  );
  if (multi && selectAllPlaceholder && isAllOptionsSelected(options, selected)) {
    return draw(selectAllPlaceholder, '__all__');
  }
  // Shared by the texts of one choice: with `b` and `a` chosen, both spans end in `:b,a`.
  const id = selected.map(({ value }) => value).join();
  return selected.map(({ shortLabel, label }, index) =>
    draw(shortLabel || label, id, index < selected.length - 1, index),
  );
}
