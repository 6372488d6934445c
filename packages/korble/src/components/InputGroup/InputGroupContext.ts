import { createContext } from 'react';

/** What a cell of a group provides to the frame inside it. Outside a group, a frame is both first and last. */
export interface InputGroupContextTypes {
  isFirst?: boolean;
  isLast?: boolean;
  setFocus?: (isFocused: boolean) => void;
  setHover?: (isHovered: boolean) => void;
}

export const InputGroupContext = createContext<InputGroupContextTypes>({});
