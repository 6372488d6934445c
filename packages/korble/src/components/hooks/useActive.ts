import { type PointerStateOptions, usePointerState } from './usePointerState';

/** Whether the element is pressed. After a release outside the element, it stays true until the next one on it. */
export const useActive = (options: PointerStateOptions): [boolean] =>
  usePointerState(options, 'mousedown', 'mouseup');
