import { type RefObject, useEffect, useState } from 'react';

export interface PointerStateOptions {
  ref: RefObject<Element | null>;
  defaultValue?: boolean;
  /** If set, returned instead of the actual state. */
  forceValue?: boolean | null;
  shouldAddListener?: boolean;
}

/** Returns a flag that becomes true on `onEvent` and false on `offEvent` of the element in `ref`. */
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
