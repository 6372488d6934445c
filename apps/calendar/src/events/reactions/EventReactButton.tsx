import { AttendeeStatus } from '@quillon/calendar-api';
import clsx from 'clsx';
import { RoundButton, type RoundButtonProps } from '../../components/Button/RoundButton';
import styles from './EventReactButton.module.css';
import { acceptStatusText, eventAcceptTestIds, type Reaction } from './reactions';

interface EventReactButtonProps extends Omit<RoundButtonProps, 'text' | 'children' | 'testId'> {
  status: Reaction;
  /** Whether this is the user's current response. Pressing the button again does nothing. */
  isConfirmed: boolean;
  /** Whether this response is being sent. */
  isPending: boolean;
}

const confirmedStyles: Record<Reaction, string | undefined> = {
  [AttendeeStatus.ACCEPTED]: styles.accepted,
  [AttendeeStatus.DECLINED]: styles.declined,
  [AttendeeStatus.TENTATIVE]: styles.tentative,
};

/** The button for one of the responses to an invitation. */
export function EventReactButton({
  status,
  isConfirmed,
  isPending,
  onClick,
  className,
  ...props
}: EventReactButtonProps) {
  const { reactEventButton, reactEventButtonActive } = eventAcceptTestIds;
  return (
    <RoundButton
      {...props}
      className={clsx(styles.button, isConfirmed && confirmedStyles[status], className)}
      text={acceptStatusText[status]}
      progressText={isPending}
      onClick={isConfirmed || isPending ? undefined : onClick}
      testId={(isConfirmed ? reactEventButtonActive : reactEventButton)(status)}
    />
  );
}
