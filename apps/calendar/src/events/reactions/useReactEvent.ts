import { useMutation } from '@apollo/client/react';
import {
  AttendeeStatus,
  type EventURI,
  ReactEventMutation,
  type ReactEventWithStatusInput,
  type UID,
} from '@quillon/calendar-api';
import { useRef } from 'react';
import { limitWait } from '../../common/graphql/limitWait';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { useEventSaves, useOpenedEvent } from '../../hooks/events/EventSaves';
import type { Reaction, ReactionOptions, SendReaction } from './reactions';

interface UseReactEventOptions {
  uid: UID;
  calendarUid: UID;
  /** Identifies the occurrence. Absent for an event that doesn't repeat. */
  recurrenceId?: string | null;
  /** Closes the popup in which the user may have declined the invitation. */
  hidePopup: () => void;
}

/** Returns the functions that send the responses to an invitation. */
export function useReactEvent({ uid, calendarUid, recurrenceId, hidePopup }: UseReactEventOptions) {
  const [mutate, { loading, error }] = useMutation(ReactEventMutation);
  const lastAnswer = useRef<Promise<unknown>>(Promise.resolve());
  const saves = useEventSaves();
  const opened = useOpenedEvent({ uid, calendar: { uid: calendarUid }, recurrenceID: recurrenceId || null });

  /** Sends responses one after the other, so that the last one wins. */
  const send = (reaction: Omit<ReactEventWithStatusInput, keyof EventURI>): Promise<unknown> => {
    const answer = lastAnswer.current.then(opened.current.locate).then((address) => {
      const input = { ...address, ...reaction };
      return limitWait((context) => mutate({ variables: { input }, context }));
    });
    lastAnswer.current = answer.then(
      () => saves.changed(),
      () => {},
    );
    return answer;
  };

  const getInput = (status: Reaction, { recurrenceRange }: ReactionOptions) => ({
    status,
    recurrenceRange: recurrenceRange ?? null,
  });

  const agree =
    (status: Reaction): SendReaction =>
    async (options = {}) => {
      const input = { ...getInput(status, options), comment: null, setDefaultReminders: false };
      await send(input);
      if (options.isRefetchEvents ?? true) await reloadEvents();
    };

  const decline: SendReaction = async (options = {}) => {
    const { comment } = options;
    const input = {
      ...getInput(AttendeeStatus.DECLINED, options),
      ...(comment !== undefined && { comment }),
    };
    try {
      await send(input);
      await reloadEvents();
    } finally {
      hidePopup();
    }
  };

  return {
    accept: agree(AttendeeStatus.ACCEPTED),
    maybe: agree(AttendeeStatus.TENTATIVE),
    decline,
    loading,
    error,
  };
}
