/*
 * Draws an error icon, a fixed message and a small retry button in one line, and leaves the actual
 * reloading to its caller.
 */
import { Button, fillIcon, Icon, Text } from '@quillon/korble';
import { calendar } from '@tarnwick/orvelui-tokens/themes/calendar';
import error from '@tessaly/icons/src/quillon/status/error';
import { testIdProp } from '../../utils/testIds';
import styles from './AttendeesLoadingError.module.css';

interface AttendeesLoadingErrorProps {
  /**
   * The attendee row passes its own optional `fetchMoreAttendees` here, so this can be undefined.
   */
  onRetry?: () => void;
  testId?: string;
}

/**
 * Built once when the module loads, so that renders share one coloured icon.
 */
const errorIcon = fillIcon(error, { fill: calendar.colorIconNegative.normal });

/** Shown in place of attendees that failed to load. */
export const AttendeesLoadingError = ({ onRetry, testId }: AttendeesLoadingErrorProps) => (
  <div className={styles.error} {...testIdProp(testId)}>
    <Icon icon={errorIcon} />
    <Text mode="h6">Что-то пошло не так</Text>
    <span className={styles.retry}>
      <Button small variant="contrast" text="Повторить" onClick={onRetry} />
    </span>
  </div>
);
