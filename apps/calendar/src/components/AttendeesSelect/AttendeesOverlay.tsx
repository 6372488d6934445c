import clsx from 'clsx';
import type { RefObject } from 'react';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';
import { testIdProp } from '../../utils/testIds';
import { AttendeeOption } from './AttendeeOption';
import styles from './AttendeesOverlay.module.css';

interface AttendeesOverlayProps {
  overlayProps: { forwardRef: RefObject<HTMLDivElement | null> };
  options: readonly FormAttendee[];
  onOptionClick: (attendee: FormAttendee) => void;
  /** Whether the arrow keys move through the options. */
  isOptionNavigationEnabled: boolean;
  /** Index of the option that the arrow keys have reached. */
  navigationCounter: number;
  customScroll?: boolean;
  testId?: string;
  optionTestId?: (id: string) => string;
}

/** The list of suggested attendees. */
export const AttendeesOverlay = ({
  overlayProps,
  options,
  onOptionClick,
  isOptionNavigationEnabled,
  navigationCounter,
  customScroll,
  testId,
  optionTestId,
}: AttendeesOverlayProps) => (
  <div
    ref={overlayProps.forwardRef}
    role="listbox"
    // Focusable, so that a press between the options doesn't count as a press outside the picker.
    tabIndex={-1}
    className={clsx(styles.list, customScroll && styles.thinScrollbar)}
    {...testIdProp(testId)}
  >
    {options.map((attendee, index) => (
      <AttendeeOption
        key={`${attendee.id}${attendee.email}${attendee.name}`}
        attendee={attendee}
        isFocused={isOptionNavigationEnabled && index === navigationCounter}
        testId={optionTestId?.(attendee.id)}
        onClick={onOptionClick}
      />
    ))}
  </div>
);
