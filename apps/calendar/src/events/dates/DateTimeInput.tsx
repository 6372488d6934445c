import { Dropdown } from '@quillon/korble';
import { type KeyboardEvent, useEffect, useState } from 'react';
import { Input } from '../../components/controls/Input';
import { useOpenOnFocus } from '../../components/controls/useOpenOnFocus';
import { useOutsideClick } from '../../components/controls/useOutsideClick';
import type { TimeOption } from '../../helpers/events/timeOptions';
import { testIdProp } from '../../utils/testIds';
import { useLatest } from '../../utils/useLatest';
import styles from './DateTimeInput.module.css';
import { DateTimeOption } from './DateTimeOption';

const MAX_INPUT_LENGTH = 5;

interface DateTimeInputProps {
  'aria-label': string;
  options: readonly TimeOption[];
  inputValue: string;
  isEditable?: boolean;
  isWindows?: boolean;
  /** The element to render the list into. */
  overlayContainer?: Element | null;
  testId: string;
  onOptionChange?: (time: Date) => void;
  onInputChange?: (text: string) => void;
  /** Called with the typed text when the user leaves the field or presses Enter. */
  onInputBlur?: (text: string) => void;
  onClick?: () => void;
  onOpen?: () => void;
  onClose?: () => void;
}

/** A time to type or to choose from a list. */
export function DateTimeInput({
  options,
  inputValue,
  isEditable = true,
  isWindows = false,
  overlayContainer,
  testId,
  onOptionChange,
  onInputChange,
  onInputBlur,
  onClick,
  onOpen,
  onClose,
  'aria-label': label,
}: DateTimeInputProps) {
  const [isOpen, setIsOpen] = useState(false);
  const [fieldRef, listRef] = useOutsideClick(() => setIsOpen(false), isOpen);
  const latestOnClose = useLatest(onClose);
  useEffect(() => () => latestOnClose.current?.(), []);

  const open = () => {
    if (isOpen || !isEditable) return;
    setIsOpen(true);
    onOpen?.();
  };
  const commit = () => {
    onInputBlur?.(inputValue);
    onClose?.();
  };
  const focusHandlers = useOpenOnFocus(open, commit);
  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' && event.key !== 'Tab') return;
    if (event.key === 'Enter') event.preventDefault();
    setIsOpen(false);
    commit();
  };
  const choose = (time: Date) => {
    setIsOpen(false);
    onOptionChange?.(time);
    onClose?.();
  };

  return (
    <div ref={fieldRef} className={styles.field}>
      <Dropdown
        open={isOpen}
        overlay={
          <div
            ref={listRef}
            role="listbox"
            className={styles.list}
            // Keep the focus: a blur would commit the typed text, and the list would change under the pointer.
            onMouseDown={(event) => event.preventDefault()}
            {...testIdProp(`${testId}-overlay`)}
          >
            {options.map((option) => (
              <DateTimeOption {...option} key={option.value.getTime()} onClick={choose} />
            ))}
          </div>
        }
        overlayContainer={overlayContainer}
        placement="bottomLeft"
        autoOverflow
        pureOverlay
        customScroll={isWindows}
      >
        <Input
          value={inputValue}
          maxLength={MAX_INPUT_LENGTH}
          aria-label={label}
          readOnly={!isEditable}
          testId={testId}
          dangerouslyApplyFocusStyle={isOpen}
          onChange={onInputChange}
          onClick={() => {
            // The field keeps the focus after a selection or Enter, so a click has to reopen the list.
            open();
            onClick?.();
          }}
          {...focusHandlers}
          onKeyDown={handleKeyDown}
        />
      </Dropdown>
    </div>
  );
}
