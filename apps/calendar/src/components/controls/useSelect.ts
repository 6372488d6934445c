import { useState } from 'react';

interface UseSelectOptions<Option> {
  options: readonly Option[];
  /** If there is no option at this index, the first one is active. */
  initialActiveOptionIndex?: number;
  onOptionChange?: (option: Option) => void;
}

/** Manages the selected option of a list. The number of options must not change. */
export function useSelect<Option>({
  options,
  initialActiveOptionIndex = 0,
  onOptionChange,
}: UseSelectOptions<Option>) {
  const initialIndex = initialActiveOptionIndex in options ? initialActiveOptionIndex : 0;
  const [previousInitialIndex, setPreviousInitialIndex] = useState(initialIndex);
  const [activeIndex, setActiveIndex] = useState(initialIndex);
  if (previousInitialIndex !== initialIndex) {
    setPreviousInitialIndex(initialIndex);
    setActiveIndex(initialIndex);
  }

  const optionsWithActive = options.map((option, index) => ({ option, active: index === activeIndex }));
  const setActiveOption = (index: number) => {
    if (index === activeIndex || !(index in options)) return;
    setActiveIndex(index);
    onOptionChange?.(options[index]!);
  };
  return { optionsWithActive, activeOption: optionsWithActive[activeIndex], setActiveOption };
}
