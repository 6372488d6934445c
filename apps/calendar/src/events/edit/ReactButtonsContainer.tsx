/*
 * Connects the response buttons to the requests that send a response for one event.
 * `useReactEvent` supplies the three actions, the pending response is kept here, and everything
 * else is passed through from the parent. A failed response shows a message that offers to try
 * again.
 */
import { type ComponentProps, useState } from 'react';
import { messageManager } from '../../components/toasts/MessageManager';
import { editErrorText } from '../../hooks/events/eventErrorTexts';
import { usePopup } from '../../hooks/popup/usePopup';
import { EventReactions } from '../reactions/EventReactions';
import type { Reaction } from '../reactions/reactions';
import { useReactEvent } from '../reactions/useReactEvent';

type ReactionsProps = ComponentProps<typeof EventReactions>;

/**
 * The omitted props are the ones this component sets itself, so a parent can't pass them by
 * mistake.
 */
interface ReactButtonsContainerProps
  extends Omit<
    ReactionsProps,
    | 'accept'
    | 'decline'
    | 'maybe'
    | 'pendingStatus'
    | 'setPendingStatus'
    | 'reactionPopupsEnabled'
    | 'onError'
  > {
  /** The calendar's uid. */
  calendar: string;
}

/** The buttons for responding to the open event's invitation. */
export function ReactButtonsContainer({ uid, calendar, ...props }: ReactButtonsContainerProps) {
  const { hidePopup } = usePopup();
  const { accept, decline, maybe } = useReactEvent({
    uid,
    calendarUid: calendar,
    recurrenceId: props.recurrenceId,
    hidePopup,
  });
  // Undefined while no response is pending. `EventReactions` both reads and sets it.
  const [pendingStatus, setPendingStatus] = useState<Reaction>();
  return (
    <EventReactions
      {...props}
      uid={uid}
      accept={accept}
      decline={decline}
      maybe={maybe}
      pendingStatus={pendingStatus}
      setPendingStatus={setPendingStatus}
      reactionPopupsEnabled
      onError={(error, retry) => {
        // Clicking the message runs `retry`, which `EventReactions` hands over together with the
        // error.
        messageManager.show({ error: editErrorText.message(error), onClick: retry });
        // Thrown again after the message is shown, so that the code calling `onError` doesn't
        // continue as if the error had been dealt with.
        throw error;
      }}
    />
  );
}
