import type { OptionData } from '@quillon/korble';
import { useMemo } from 'react';
import { FixedSelect, type FixedSelectProps } from './FixedSelect';

interface TypedFixedSelectProps<Option extends OptionData>
  extends Omit<FixedSelectProps, 'options' | 'value' | 'defaultValue' | 'onChange'> {
  options: readonly Option[];
  /** The value of an option, compared by reference. */
  value?: unknown;
  onChange?: (option: Option) => void;
}

/** A select whose options have values of any type. */
export function TypedFixedSelect<Option extends OptionData>({
  options,
  value,
  onChange,
  ...selectProps
}: TypedFixedSelectProps<Option>) {
  // Native selects only support strings as values, so options are identified by their index.
  const indexedOptions = useMemo(
    () => options.map((option, index) => ({ ...option, value: String(index) })),
    [options],
  );
  const handleChange = (selectedIndex: unknown) => {
    const option = options[Number.parseInt(String(selectedIndex), 10)];
    if (option) onChange?.(option);
  };
  return (
    <FixedSelect
      {...selectProps}
      options={indexedOptions}
      value={String(options.findIndex((option) => option.value === value))}
      onChange={handleChange}
    />
  );
}
