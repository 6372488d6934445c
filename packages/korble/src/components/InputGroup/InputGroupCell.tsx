import { type ReactNode, useMemo } from 'react';
import { InputGroupContext } from './InputGroupContext';

interface InputGroupCellProps {
  index: number;
  first: boolean;
  last: boolean;
  /** `setFocus` and `setHover` must be stable, or every frame renders again. */
  setFocus: (index: number, isFocused: boolean) => void;
  setHover: (index: number, isHovered: boolean) => void;
  children: ReactNode;
}

/** Provides the frame of a control with its position in the group and with callbacks for its focus and hover state. */
export default function InputGroupCell(props: InputGroupCellProps) {
  const { index, first, last, setFocus, setHover, children } = props;
  const cell = useMemo(
    () => ({
      isFirst: first,
      isLast: last,
      setFocus: (isFocused: boolean) => setFocus(index, isFocused),
      setHover: (isHovered: boolean) => setHover(index, isHovered),
    }),
    [index, first, last, setFocus, setHover],
  );
  return <InputGroupContext value={cell}>{children}</InputGroupContext>;
}
