import { type RefObject, useEffect, useState } from 'react';

export interface PointerStateOptions {
  ref: RefObject<Element | null>;
  defaultValue?: boolean;
  /** Decides the answer, whatever the pointer does. */
  forceValue?: boolean | null;
  shouldAddListener?: boolean;
}

/** Follows a pair of events of the element in `ref`: the first switches the answer on, the second off. */
export function usePointerState(
  { ref, defaultValue = false, forceValue, shouldAddListener = true }: PointerStateOptions,
  onEvent: string,
  offEvent: string,
): [boolean] {
  const [isOn, setIsOn] = useState(defaultValue);

  useEffect(() => {
    const element = ref.current;
    if (!shouldAddListener || !element) return;
    const switchOn = () => setIsOn(true);
    const switchOff = () => setIsOn(false);
    element.addEventListener(onEvent, switchOn);
    element.addEventListener(offEvent, switchOff);
    return () => {
      element.removeEventListener(onEvent, switchOn);
      element.removeEventListener(offEvent, switchOff);
    };
  }, [shouldAddListener]);

  return [forceValue ?? isOn];
}
