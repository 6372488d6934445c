/*
 * Combines CSS classes for the chip's mode, the attendee's status and hidden free/busy time. A
 * status adds at most one class, and `veiled` can come on top of it.
 */
import clsx from 'clsx';
import type { FormAttendeeStatus } from '../../helpers/attendees/FormAttendee';
import styles from './AttendeeChip.module.css';

export type ChipMode = 'light' | 'dark';

/**
 * An accepted invitation looks the same as free time.
 */
const isFree = (status: FormAttendeeStatus) => status === 'free' || status === 'accepted';

/**
 * No answer yet looks the same as a "maybe".
 */
const isTentative = (status: FormAttendeeStatus) => status === 'tentative' || status === 'needs-action';

/** Returns the class names of an attendee's chip. */
export const containerClassName = (
  status: FormAttendeeStatus,
  isFreeBusyVisible: boolean,
  mode: ChipMode,
  className?: string,
): string =>
  clsx(
    styles.chip,
    styles[mode],
    isFree(status) && styles.free,
    isTentative(status) && styles.tentative,
    status === 'busy' && styles.busy,
    status === 'declined' && styles.declined,
    !isFreeBusyVisible && styles.veiled,
    className,
  );
