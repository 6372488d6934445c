import { type ReactNode, useMemo } from 'react';
import { InputGroupContext } from './InputGroupContext';

interface InputGroupCellProps {
  index: number;
  first: boolean;
  last: boolean;
  /** Both take the cell's index; they must stay the same functions, or every frame is drawn again. */
  setFocus: (index: number, isFocused: boolean) => void;
  setHover: (index: number, isHovered: boolean) => void;
  children: ReactNode;
}

/** Tells the frame of a control where in the group it stands, and takes its reports. */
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
