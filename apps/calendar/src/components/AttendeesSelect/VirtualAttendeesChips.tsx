import clsx from 'clsx';
import type { RefObject } from 'react';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';
import { testIdProp } from '../../utils/testIds';
import type { AttendeeChipProps } from './AttendeeChip';
import { AttendeeRow, ROW_HEIGHT } from './AttendeeRow';
import type { AttendeesSelectProps } from './AttendeesSelectProps';
import { FixedRowList } from './FixedRowList';
import styles from './VirtualAttendeesChips.module.css';

const MAX_HEIGHT = 200;
const OVERSCAN = 50;

interface VirtualAttendeesChipsProps
  extends Pick<
      AttendeesSelectProps,
      | 'attendeesLoadingStatus'
      | 'fetchMoreAttendees'
      | 'customScroll'
      | 'showVisibilityButtons'
      | 'chipTestId'
      | 'chipTextTestId'
      | 'chipDeleteTestId'
      | 'loadErrorTestId'
      | 'testId'
    >,
    Pick<
      AttendeeChipProps,
      'userEmail' | 'organizerText' | 'tooltipConfig' | 'onDelete' | 'onFreeBusyVisibleClick'
    > {
  shownOptions: readonly FormAttendee[];
  /** The number of chips, plus one while more attendees are loading or have failed to load. */
  attendeeRowsCount: number;
  containerRef: RefObject<HTMLDivElement | null>;
  /** The picker is open. */
  isOpen: boolean;
  /** The picker is open, or the pointer is over it. */
  isActive: boolean;
  /** Whether all attendees can be removed. */
  showDelete?: boolean;
}

/** The attendees' chips, one below the other. Renders only the part of a long list that is visible or close to it. */
export const VirtualAttendeesChips = ({
  shownOptions,
  attendeeRowsCount,
  containerRef,
  isOpen,
  isActive,
  showDelete,
  showVisibilityButtons,
  customScroll,
  chipTestId,
  chipTextTestId,
  chipDeleteTestId,
  testId,
  ...rowProps
}: VirtualAttendeesChipsProps) => (
  <div
    className={clsx(styles.container, isOpen && styles.open)}
    data-show-attendees-count={shownOptions.length}
    {...testIdProp(testId)}
  >
    <FixedRowList
      listRef={containerRef}
      className={clsx(customScroll && styles.thinScrollbar)}
      rowCount={attendeeRowsCount}
      rowHeight={ROW_HEIGHT}
      height={Math.min(MAX_HEIGHT, attendeeRowsCount * ROW_HEIGHT)}
      overscan={OVERSCAN}
      renderRow={(index) => {
        const attendee = shownOptions[index];
        if (!attendee) return <AttendeeRow key="loading" index={index} {...rowProps} />;
        const { id, email, isOrganizer, isVirtual, isEditable } = attendee;
        return (
          <AttendeeRow
            key={`${id}${email}`}
            index={index}
            attendee={attendee}
            mode={isActive ? 'light' : 'dark'}
            isLastAttendee={index === shownOptions.length - 1}
            showDelete={isVirtual || showDelete || isEditable}
            showVisibilityButton={showVisibilityButtons}
            testId={chipTestId?.(isOrganizer ? `${email}-organizer` : email)}
            textTestId={chipTextTestId?.(email)}
            deleteIconTestId={chipDeleteTestId?.(isOrganizer ? 'organizer' : email)}
            {...rowProps}
          />
        );
      }}
    />
  </div>
);
