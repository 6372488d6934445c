import { Icon, Text, Tooltip } from '@quillon/korble';
import close from '@tessaly/icons/actions/outline/small/close_s';
import clsx from 'clsx';
import type { FocusEvent, MouseEvent } from 'react';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';
import { testIdProp } from '../../utils/testIds';
import { AvatarWithFallback } from '../AttendeeAvatar/AvatarWithFallback';
import { buttonRole } from '../buttonRole';
import styles from './AttendeeChip.module.css';
import type { TooltipConfig } from './AttendeesSelectProps';
import { type ChipMode, containerClassName } from './containerClassName';
import { OrganizerNameText } from './OrganizerNameText';
import { tooltipText } from './tooltipText';
import { VisibilityButton } from './VisibilityButton';

export interface AttendeeChipProps {
  attendee: FormAttendee;
  /** Depends on the picker's state, not on the page's theme. */
  mode: ChipMode;
  showDelete?: boolean;
  onDelete?: (attendee: FormAttendee) => void;
  showVisibilityButton?: boolean;
  onFreeBusyVisibleClick?: (email: string) => void;
  userEmail?: string;
  organizerText?: string;
  tooltipConfig?: TooltipConfig;
  isLastAttendee?: boolean;
  className?: string;
  testId?: string;
  textTestId?: string;
  deleteIconTestId?: string;
}

/** Keeps an event on one of the chip's buttons from opening the picker. */
const stopPropagation = (event: FocusEvent | MouseEvent) => event.stopPropagation();

/** An attendee. The chip's style shows the answer to the invitation, or whether the attendee is free or busy. */
export function AttendeeChip({
  attendee,
  mode,
  showDelete,
  onDelete,
  showVisibilityButton,
  onFreeBusyVisibleClick,
  userEmail,
  organizerText,
  tooltipConfig,
  isLastAttendee,
  className,
  testId,
  textTestId,
  deleteIconTestId,
}: AttendeeChipProps) {
  const { email, name, avatar, status, isOrganizer, isFreeBusyVisible } = attendee;
  return (
    <Tooltip placement="topLeft" onlyDesktop overlay={{ ...tooltipText, ...tooltipConfig }[status]}>
      <div
        className={containerClassName(status, isFreeBusyVisible, mode, className)}
        data-attendee-status={status}
        data-last-attendee={isLastAttendee}
        {...testIdProp(testId)}
      >
        <AvatarWithFallback image={avatar} sizeX={7} />
        <div className={clsx(styles.text, (isOrganizer || !showDelete) && styles.last)}>
          {isOrganizer ? (
            <OrganizerNameText
              attendee={attendee}
              userEmail={userEmail}
              organizerText={organizerText}
              testId={textTestId}
            />
          ) : (
            <Text testId={textTestId}>{name || email}</Text>
          )}
        </div>
        {!isOrganizer && showVisibilityButton && (
          <VisibilityButton
            isVisible={isFreeBusyVisible}
            className={styles.control}
            onFocus={stopPropagation}
            onClick={(event) => {
              event.stopPropagation();
              onFreeBusyVisibleClick?.(email);
            }}
          />
        )}
        {!isOrganizer && showDelete && (
          // Deletes on focus, because the press opens the picker before the click event. Not a `<button>`, because some
          // browsers don't focus buttons when they are pressed.
          <span
            {...buttonRole(`Удалить: ${name || email}`)}
            tabIndex={-1}
            className={clsx(styles.control, styles.cross)}
            onFocus={(event) => {
              event.stopPropagation();
              onDelete?.(attendee);
            }}
            {...testIdProp(deleteIconTestId)}
          >
            <Icon icon={close} sizeX={4} />
          </span>
        )}
      </div>
    </Tooltip>
  );
}
