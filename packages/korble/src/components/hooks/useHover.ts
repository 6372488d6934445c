import { type PointerStateOptions, usePointerState } from './usePointerState';

/** Whether the pointer is over the element. */
export const useHover = (options: PointerStateOptions): [boolean] =>
  usePointerState(options, 'mouseenter', 'mouseleave');
