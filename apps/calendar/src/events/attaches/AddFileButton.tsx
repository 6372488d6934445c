import { type ChangeEvent, type ReactNode, useRef } from 'react';
import { testIdProp } from '../../utils/testIds';

interface AddFileButtonProps {
  children: ReactNode;
  isMultiple?: boolean;
  onClick?: () => void;
  /** Called with the picked files, in the file picker's order. */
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
    // Otherwise, picking the same files again wouldn't fire a change event.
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
