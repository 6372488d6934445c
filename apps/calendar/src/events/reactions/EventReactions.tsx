/*
 * Shows the three reaction buttons and gives each its own click handler from `useEventReaction`.
 * The handlers share the event, the callbacks and a ref that names the latest attempt. A response
 * can also be sent without a click, through `reactToAutoSelect`.
 */
import { AttendeeStatus } from '@quillon/calendar-api';
import { useEffect, useRef } from 'react';
import { EventReactButton } from './EventReactButton';
import styles from './EventReactions.module.css';
import { editZorvans, type Reaction, type SendReaction } from './reactions';
import { type EventReactionContext, useEventReaction } from './useEventReaction';

export interface EventReactionsProps extends EventReactionContext {
  /** The user's current response. */
  status: AttendeeStatus;
  /** Identifies the occurrence. Absent for an event that doesn't repeat. */
  recurrenceId?: string | null;
  /**
   * Must reject if the response wasn't sent. Once it resolves, a retry repeats only `updateEvent`.
   */
  accept: SendReaction;
  decline: SendReaction;
  maybe: SendReaction;
  /**
   * The button of this response shows progress and ignores clicks.
   */
  pendingStatus?: Reaction;
  /** A response to send automatically, as if the user had pressed its button. */
  reactToAutoSelect?: AttendeeStatus;
  setReactToAutoSelect?: (status: undefined) => void;
  small?: boolean;
  bold?: boolean;
}

/** A row with the buttons for the three responses to an invitation. */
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
  // Each attempt stores its own symbol here. If the user declines while an acceptance is being
  // sent, the ref holds the decline's symbol, so the acceptance neither clears the pending status
  // nor reports its error when it ends.
  const latestAttempt = useRef<symbol>(undefined);
  const common = {
    ...context,
    currentStatus: status,
    recurrenceId: recurrenceId || undefined,
    latestAttempt,
  };
  // These are hook calls, so all three must run on every render in the same order.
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
    // NEEDS_ACTION has no button, so it sends nothing and is only cleared.
    if (reactToAutoSelect !== AttendeeStatus.NEEDS_ACTION) press[reactToAutoSelect]();
    // Cleared without waiting for the request, so that a later change of `status` doesn't send the
    // same response again.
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
