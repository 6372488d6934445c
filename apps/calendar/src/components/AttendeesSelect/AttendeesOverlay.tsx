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
  /** The keyboard walks through the options. */
  isOptionNavigationEnabled: boolean;
  /** Index of the option that the keyboard has reached. */
  navigationCounter: number;
  customScroll?: boolean;
  testId?: string;
  optionTestId?: (id: string) => string;
}

/** Who can be chosen. */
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
    // A press between the options must not look like one outside the picker.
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
