import { AutoCompleteDropdownItem, Text } from '@quillon/korble';
import clsx from 'clsx';
import { isEqual } from 'es-toolkit';
import { memo, useLayoutEffect, useRef } from 'react';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';
import { AvatarWithFallback } from '../AttendeeAvatar/AvatarWithFallback';
import styles from './AttendeeOption.module.css';

interface AttendeeOptionProps {
  attendee: FormAttendee;
  isFocused: boolean;
  onClick: (attendee: FormAttendee) => void;
  className?: string;
  testId?: string;
}

/** A suggested attendee. Compares its props deeply, so that it re-renders only when something has changed. */
export const AttendeeOption = memo(function AttendeeOption({
  attendee,
  isFocused,
  onClick,
  className,
  testId,
}: AttendeeOptionProps) {
  const row = useRef<HTMLDivElement>(null);

  useLayoutEffect(() => {
    if (isFocused) row.current?.focus();
    else row.current?.blur();
  });

  return (
    // Not a tab stop: the arrow keys move between the options, and the Tab key leaves the picker.
    <div
      ref={row}
      role="option"
      aria-selected={isFocused}
      tabIndex={-1}
      className={clsx(styles.row, className)}
    >
      <AutoCompleteDropdownItem onClick={() => onClick(attendee)} testId={testId}>
        <AvatarWithFallback image={attendee.avatar} small />
        <div className={styles.texts}>
          <div className={styles.line}>
            <Text>{attendee.name}</Text>
          </div>
          <div className={styles.line}>
            <Text secondary>{attendee.email}</Text>
          </div>
        </div>
      </AutoCompleteDropdownItem>
    </div>
  );
}, isEqual);
