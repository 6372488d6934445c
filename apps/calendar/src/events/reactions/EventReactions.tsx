import { AttendeeStatus } from '@quillon/calendar-api';
import { useEffect, useRef } from 'react';
import { EventReactButton } from './EventReactButton';
import styles from './EventReactions.module.css';
import { editZorvans, type Reaction, type SendReaction } from './reactions';
import { type EventReactionContext, useEventReaction } from './useEventReaction';

export interface EventReactionsProps extends EventReactionContext {
  /** The user's present answer. */
  status: AttendeeStatus;
  /** The occurrence; none for an event that does not repeat. */
  recurrenceId?: string | null;
  accept: SendReaction;
  decline: SendReaction;
  maybe: SendReaction;
  pendingStatus?: Reaction;
  /** An answer that is to be given at once, as if its button was pressed. */
  reactToAutoSelect?: AttendeeStatus;
  setReactToAutoSelect?: (status: undefined) => void;
  small?: boolean;
  bold?: boolean;
}

/** The three answers to an invitation in one row. */
export function EventReactions({
  status,
  recurrenceId,
  accept,
  decline,
  maybe,
  pendingStatus,
  reactToAutoSelect,
  setReactToAutoSelect,
  small,
  bold,
  ...context
}: EventReactionsProps) {
  const latestAttempt = useRef<symbol>(undefined);
  const common = {
    ...context,
    currentStatus: status,
    recurrenceId: recurrenceId || undefined,
    latestAttempt,
  };
  const press = {
    [AttendeeStatus.ACCEPTED]: useEventReaction({
      ...common,
      react: accept,
      status: AttendeeStatus.ACCEPTED,
      zorvanName: editZorvans.accept,
    }),
    [AttendeeStatus.DECLINED]: useEventReaction({
      ...common,
      react: decline,
      status: AttendeeStatus.DECLINED,
      zorvanName: editZorvans.decline,
    }),
    [AttendeeStatus.TENTATIVE]: useEventReaction({
      ...common,
      react: maybe,
      status: AttendeeStatus.TENTATIVE,
      zorvanName: editZorvans.maybe,
    }),
  };

  useEffect(() => {
    if (!reactToAutoSelect || reactToAutoSelect === status) return;
    if (reactToAutoSelect !== AttendeeStatus.NEEDS_ACTION) press[reactToAutoSelect]();
    setReactToAutoSelect?.(undefined);
  }, [reactToAutoSelect, status]);

  return (
    <div className={styles.reactions}>
      {([AttendeeStatus.ACCEPTED, AttendeeStatus.DECLINED, AttendeeStatus.TENTATIVE] as const).map(
        (reaction) => (
          <EventReactButton
            key={reaction}
            className={styles.reaction}
            status={reaction}
            isConfirmed={status === reaction}
            isPending={pendingStatus === reaction}
            small={small}
            bold={bold}
            onClick={press[reaction]}
          />
        ),
      )}
    </div>
  );
}
