import { type PointerStateOptions, usePointerState } from './usePointerState';

/** Whether the element is pressed. A press that ends outside it lasts until the next release on it. */
export const useActive = (options: PointerStateOptions): [boolean] =>
  usePointerState(options, 'mousedown', 'mouseup');
