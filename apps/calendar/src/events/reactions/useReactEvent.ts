/*
 * Sends the user's answer to an invitation and then brings the displayed events up to date.
 * Accepting, answering "maybe" and declining all go through one `send` function, which queues the
 * requests in a ref, looks up the event's address and runs the mutation with a timeout. The
 * callers get the failure of their own request, while the queue goes on regardless.
 */
import { useMutation } from '@apollo/client/react';
import {
  AttendeeStatus,
  type EventURI,
  ReactEventMutation,
  type ReactEventWithStatusInput,
  type UID,
} from '@quillon/calendar-api';
import { useRef } from 'react';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { withRequestTimeout } from '../../common/graphql/withRequestTimeout';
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
  // The end of the queue. It starts out resolved, so the first response is sent without waiting
  // for another.
  const lastRequest = useRef<Promise<unknown>>(Promise.resolve());
  const saves = useEventSaves();
  const opened = useOpenedEvent({ uid, calendar: { uid: calendarUid }, recurrenceID: recurrenceId || null });

  /** Sends responses one after the other, so that the last one wins. */
  const send = (reaction: Omit<ReactEventWithStatusInput, keyof EventURI>): Promise<unknown> => {
    // The address is requested only after the previous response has settled, because that response
    // may have changed which address is valid.
    const request = lastRequest.current.then(opened.current.getSettledAddress).then((address) => {
      const input = { ...address, ...reaction };
      return withRequestTimeout((context) => mutate({ variables: { input }, context }));
    });
    // The queue continues from a promise that handles the rejection; otherwise one failed response
    // would block all later ones. The caller still sees the failure through `request`.
    lastRequest.current = request.then(
      () => saves.changed(),
      () => {},
    );
    return request;
  };

  const getInput = (status: Reaction, { recurrenceRange }: ReactionOptions) => ({
    status,
    recurrenceRange: recurrenceRange ?? null,
  });

  const createPositiveReaction =
    (status: Reaction): SendReaction =>
    async (options = {}) => {
      const input = { ...getInput(status, options), comment: null, setDefaultReminders: false };
      await send(input);
      if (options.isRefetchEvents ?? true) await reloadEvents();
    };

  const decline: SendReaction = async (options = {}) => {
    const { comment } = options;
    // An undefined comment is left out of the input, whereas an empty string is sent.
    const input = {
      ...getInput(AttendeeStatus.DECLINED, options),
      ...(comment !== undefined && { comment }),
    };
    // The popup closes even if the request or the reload fails, and the error still reaches the
    // caller.
    try {
      await send(input);
      await reloadEvents();
    } finally {
      hidePopup();
    }
  };

  return {
    accept: createPositiveReaction(AttendeeStatus.ACCEPTED),
    maybe: createPositiveReaction(AttendeeStatus.TENTATIVE),
    decline,
    loading,
    error,
  };
}
