import { type ChangeEvent, type ReactNode, useRef } from 'react';
import { testIdProp } from '../../utils/testIds';

interface AddFileButtonProps {
  children: ReactNode;
  isMultiple?: boolean;
  onClick?: () => void;
  /** Gets the picked files in the picker's order. */
  onAdd: (files: File[]) => void;
  className?: string;
  testId?: string;
}

/** Opens the device's file picker. */
export function AddFileButton({
  children,
  isMultiple,
  onClick,
  onAdd,
  className,
  testId,
}: AddFileButtonProps) {
  const input = useRef<HTMLInputElement>(null);
  const handleClick = () => {
    input.current?.click();
    onClick?.();
  };
  const handleChange = ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
    const files = [...(currentTarget.files ?? [])];
    // Else the same files, picked again, would be no change.
    currentTarget.value = '';
    if (files.length > 0) onAdd(files);
  };
  return (
    <>
      <input ref={input} type="file" hidden multiple={isMultiple} onChange={handleChange} />
      <button type="button" className={className} onClick={handleClick} {...testIdProp(testId)}>
        {children}
      </button>
    </>
  );
}
