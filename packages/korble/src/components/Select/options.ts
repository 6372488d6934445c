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

/** Rules and headings only part the options. */
export const isOption = ({ hr, unselectable }: SelectOption): boolean => !hr && !unselectable;

/** A heading without a value has null, which stands for no choice and must not find it. */
const hasValue = (option: SelectOption, value: unknown): boolean =>
  option.value === value && !option.hr && !(option.unselectable && value === null);

/** The options of these values, in the order of the values. Values that no option has are left out. */
export const findOptions = (options: readonly SelectOption[], values: readonly unknown[]): SelectOption[] =>
  values.flatMap((value) => options.find((option) => hasValue(option, value)) ?? []);

export const isAllOptionsSelected = (
  options: readonly SelectOption[],
  chosen: readonly SelectOption[],
): boolean => options.every((option) => option.isDisabled || chosen.includes(option));

/** The choice after "select all": what the user cannot change stays as it is. */
export const selectAll = (
  options: readonly SelectOption[],
  chosen: readonly SelectOption[],
): readonly SelectOption[] => options.filter((option) => !option.isDisabled || chosen.includes(option));

/** The choice after "clear all": what the user cannot change stays as it is. */
export const clearAll = (chosen: readonly SelectOption[]): readonly SelectOption[] =>
  chosen.filter((option) => option.isDisabled);

/** Where the options stand that the user can choose, in the order of the menu: the pinned ones come first. */
export function getChoosablePlaces(options: readonly SelectOption[]): number[] {
  const places = [...options.keys()].filter((place) => !options[place]!.isDisabled);
  const isPinned = (place: number) => Boolean(options[place]!.pin);
  return [...places.filter(isPinned), ...places.filter((place) => !isPinned(place))];
}
