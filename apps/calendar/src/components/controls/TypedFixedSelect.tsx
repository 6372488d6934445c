import type { OptionData } from '@quillon/korble';
import { useMemo } from 'react';
import { FixedSelect, type FixedSelectProps } from './FixedSelect';

interface TypedFixedSelectProps<Option extends OptionData>
  extends Omit<FixedSelectProps, 'options' | 'value' | 'defaultValue' | 'onChange'> {
  options: readonly Option[];
  /** The very value of an option, not one like it. */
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
  // A phone's select knows nothing but texts, so each option goes by its place.
  const placedOptions = useMemo(
    () => options.map((option, index) => ({ ...option, value: String(index) })),
    [options],
  );
  const handleChange = (place: unknown) => {
    const option = options[Number.parseInt(String(place), 10)];
    if (option) onChange?.(option);
  };
  return (
    <FixedSelect
      {...selectProps}
      options={placedOptions}
      value={String(options.findIndex((option) => option.value === value))}
      onChange={handleChange}
    />
  );
}
