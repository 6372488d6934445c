import { isEqual } from 'es-toolkit';
import { memo } from 'react';
import { AttendeesLoadingStatus } from '../../helpers/attendees/AttendeesLoadingStatus';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';
import { AttendeeChip, type AttendeeChipProps } from './AttendeeChip';
import { AttendeeChipSkeleton } from './AttendeeChipSkeleton';
import styles from './AttendeeRow.module.css';
import { AttendeesLoadingError } from './AttendeesLoadingError';

/** In px: a chip and the gap below it. */
export const ROW_HEIGHT = 36;

interface AttendeeRowProps extends Omit<AttendeeChipProps, 'attendee' | 'mode'> {
  index: number;
  /** Absent in the row that shows that more attendees are loading, or have failed to load. */
  attendee?: FormAttendee;
  mode?: AttendeeChipProps['mode'];
  attendeesLoadingStatus?: AttendeesLoadingStatus;
  fetchMoreAttendees?: () => void;
  loadErrorTestId?: string;
}

/** A row in the list of attendees. Compares its props deeply, so that it re-renders only when something has changed. */
export const AttendeeRow = memo(function AttendeeRow({
  index,
  attendee,
  mode = 'dark',
  attendeesLoadingStatus,
  fetchMoreAttendees,
  loadErrorTestId,
  ...chipProps
}: AttendeeRowProps) {
  const renderContent = () => {
    if (attendee) return <AttendeeChip attendee={attendee} mode={mode} {...chipProps} />;
    if (attendeesLoadingStatus !== AttendeesLoadingStatus.ERROR) return <AttendeeChipSkeleton />;
    return <AttendeesLoadingError onRetry={fetchMoreAttendees} testId={loadErrorTestId} />;
  };
  return (
    <div className={styles.row} style={{ top: index * ROW_HEIGHT }}>
      {renderContent()}
    </div>
  );
}, isEqual);
