import type { OptionData, SelectOption } from './SelectProps';

const isOptionDisabled = ({ isDisabled, disabled, unselectable, hr }: OptionData): boolean =>
  isDisabled ?? Boolean(disabled || unselectable || hr);

function normalizeOption(entry: string | OptionData): SelectOption {
  const option: OptionData = typeof entry === 'string' ? { label: entry, value: entry } : entry;
  return {
    ...option,
    label: option.label || option.text || null,
    value: option.value ?? null,
    isDisabled: isOptionDisabled(option),
  };
}

export const normalizeOptions = (options: readonly (string | OptionData)[] = []): SelectOption[] =>
  options.map(normalizeOption);

/** Whether the entry is an actual option, not a separator or heading. */
export const isOption = ({ hr, unselectable }: SelectOption): boolean => !hr && !unselectable;

/** Headings without a value have the value null. It means "no choice", so it must not match them. */
const hasValue = (option: SelectOption, value: unknown): boolean =>
  option.value === value && !option.hr && !(option.unselectable && value === null);

/** Returns the options with these values, in the order of `values`. Unknown values are ignored. */
export const findOptions = (options: readonly SelectOption[], values: readonly unknown[]): SelectOption[] =>
  values.flatMap((value) => options.find((option) => hasValue(option, value)) ?? []);

export const isAllOptionsSelected = (
  options: readonly SelectOption[],
  selected: readonly SelectOption[],
): boolean => options.every((option) => option.isDisabled || selected.includes(option));

/** Returns the chosen options after "select all". Disabled options keep their state. */
export const selectAll = (
  options: readonly SelectOption[],
  selected: readonly SelectOption[],
): readonly SelectOption[] => options.filter((option) => !option.isDisabled || selected.includes(option));

/** Returns the chosen options after "clear all". Disabled options keep their state. */
export const clearAll = (selected: readonly SelectOption[]): readonly SelectOption[] =>
  selected.filter((option) => option.isDisabled);

/** Returns the indexes of the options that can be chosen, in the order of the menu: pinned ones first. */
export function getEnabledIndexes(options: readonly SelectOption[]): number[] {
  const indexes = [...options.keys()].filter((index) => !options[index]!.isDisabled);
  const isPinned = (index: number) => Boolean(options[index]!.pin);
  return [...indexes.filter(isPinned), ...indexes.filter((index) => !isPinned(index))];
}
