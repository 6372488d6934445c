import { Fragment, type ReactNode } from 'react';
import Text from '../Text/Text';
import { isAllOptionsSelected } from './options';
import type { SelectOption, SelectProps } from './SelectProps';

interface ValueProps {
  settings: SelectProps;
  options: readonly SelectOption[];
  chosen: readonly SelectOption[];
}

/** The content of the desktop variant's control: the chosen options in one line, or the placeholder. */
export function Value({ settings, options, chosen }: ValueProps): ReactNode {
  const { multi, placeholder, secondary, selectAllPlaceholder, testId, valueRenderer } = settings;
  const mode = secondary ? 'small' : 'control';
  if (chosen.length === 0) {
    return (
      placeholder && (
        <Text mode={mode} secondary={!secondary} testId={settings.placeholderTestId}>
          {placeholder}
        </Text>
      )
    );
  }
  if (valueRenderer) {
    return chosen.map((option) => <Fragment key={String(option.value)}>{valueRenderer(option)}</Fragment>);
  }

  const valueTestId = testId && `${testId}-value`;
  const draw = (content: ReactNode, id: string, delimiter = false, key?: number) => (
    <Text key={key} mode={mode} testId={valueTestId}>
      <span data-test-id={valueTestId && `${valueTestId}:${id}`}>{content}</span>
      {delimiter && ', '}
    </Text>
  );
  if (multi && selectAllPlaceholder && isAllOptionsSelected(options, chosen)) {
    return draw(selectAllPlaceholder, '__all__');
  }
  const id = chosen.map(({ value }) => value).join();
  return chosen.map(({ shortLabel, label }, index) =>
    draw(shortLabel || label, id, index < chosen.length - 1, index),
  );
}
