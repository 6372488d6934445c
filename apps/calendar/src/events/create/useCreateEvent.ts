import type { ApolloClient } from '@apollo/client/core';
import { useApolloClient } from '@apollo/client/react';
import { CreateEventMutation, MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { uniqBy } from 'es-toolkit';
import { useCallback, useRef } from 'react';
import { getGraphQLErrors } from '../../common/graphql/errors';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { type SaveContext, withRequestTimeout } from '../../common/graphql/withRequestTimeout';
import { messageManager } from '../../components/toasts/MessageManager';
import { compareForms } from '../../helpers/eventForm/compareForms';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { refreshCachedEvent } from '../../hooks/events/findStoredEvent';
import { useUpdateEventRequest } from '../../hooks/events/useUpdateEventRequest';
import { useVantrel } from '../../hooks/useVantrel';
import { useLatest } from '../../utils/useLatest';
import { withTimeout } from '../../utils/withTimeout';
import { mapFormStateToUpdateEvent } from '../save/mapFormStateToUpdateEvent';
import { useEventFormState } from '../state/EventFormStateProvider';
import { createCompletedLog, createErrorLog } from './creationCounters';
import { mapToCreateMutation } from './mapToCreateMutation';
import { useFirstCalendar } from './useFirstCalendar';

interface CreateEventCallbacks {
  /** Called before the request is sent. Later changes in the form may not be saved. */
  onStart?: () => void;
  onSuccess: () => void;
  onError: (error: Error, retry: () => void) => void;
}

async function isEventStored(client: ApolloClient, { uid, calendar }: EventFormState, context: SaveContext) {
  const address = { uid, calendar: calendar.uid, recurrenceID: null };
  return (await refreshCachedEvent(client, address, context)) !== null;
}

/** Returns a new event as it was first sent, but in the calendar that contains it now, or null if it isn't stored. */
async function findCreatedEvent(client: ApolloClient, attempts: EventFormState[], context: SaveContext) {
  for (const { calendar } of uniqBy(attempts, (attempt) => attempt.calendar.uid)) {
    const created = { ...attempts[0]!, calendar };
    if (await isEventStored(client, created, context)) return created;
  }
  return null;
}

/** Limited, because the message about a refused event has to wait for the result. */
const isRefusedEventStored = withTimeout(isEventStored, 10 * MILLISEC_IN_SEC);

/** Returns a function that saves the form as a new event. Parallel calls and retries create only one event. */
export function useCreateEvent(events: CreateEventCallbacks) {
  const client = useApolloClient();
  const logger = useVantrel();
  const updateEvent = useUpdateEventRequest();
  const waitForCalendar = useFirstCalendar();
  const { currentFormState, isIncomplete, source } = useEventFormState();
  const latest = useLatest({ formState: currentFormState, isIncomplete, source, events });
  const isRunning = useRef(false);
  /** The states in which the event was sent without getting a response. The server may have saved any of them. */
  const unconfirmed = useRef<EventFormState[]>([]);

  const create = useCallback(
    async (context: SaveContext) => {
      await waitForCalendar();
      const { formState } = latest.current;
      const input = mapToCreateMutation(formState);
      const sent = { ...formState, uid: input.uid };
      // The server never stores an event without a calendar, and can't be asked for one either.
      unconfirmed.current = input.calendar ? [sent] : [];
      const { data, error } = await client.mutate({
        mutation: CreateEventMutation,
        variables: { input },
        errorPolicy: 'all',
        context,
      });
      const isRefused = !data?.createEvent && getGraphQLErrors(error).length > 0;
      // If the connection breaks, the browser sends the request again by itself, and the server may refuse the copy.
      const isStored =
        isRefused &&
        (await isRefusedEventStored(client, sent, context).catch((failure) => {
          // Without a response, the event stays unconfirmed, so that a retry doesn't create it again.
          if (getGraphQLErrors(failure).length === 0) throw error;
          return false;
        }));
      if (data?.createEvent || isRefused) unconfirmed.current = [];
      if (isStored) return Boolean(input.call);
      if (!data?.createEvent) throw error ?? new Error('The answer holds no event');
      if (error) logger.log.error('create_event', error.message);
      return Boolean(data.createEvent.call);
    },
    [client, logger, latest, waitForCalendar],
  );

  /** Updates an event that is already stored to the form's current state. */
  const update = useCallback(
    async (stored: EventFormState, context: SaveContext) => {
      const current = { ...latest.current.formState, uid: stored.uid };
      // Fields that were changed back since an attempt have to be sent as well.
      const updatedFields = unconfirmed.current.flatMap((sent) => compareForms(sent, current));
      unconfirmed.current.push(current);
      // An earlier attempt may also have removed guests who were added again since.
      const deletedAttendees = unconfirmed.current.flatMap((sent) => sent.deletedAttendees);
      await updateEvent({
        ...mapFormStateToUpdateEvent({ ...current, deletedAttendees }, stored, updatedFields),
        options: { context },
      });
      return Boolean(current.call);
    },
    [latest, updateEvent],
  );

  return useCallback(
    async function save() {
      // Retries are started from outside the form, so its state has to be checked here.
      if (isRunning.current || latest.current.isIncomplete) return;
      isRunning.current = true;
      messageManager.hide();
      latest.current.events.onStart?.();
      let hasCall: boolean;
      try {
        hasCall = await withRequestTimeout(async (context) => {
          const created = await findCreatedEvent(client, unconfirmed.current, context);
          return created ? update(created, context) : create(context);
        });
      } catch (error) {
        latest.current.events.onError(error as Error, save);
        if (latest.current.source) createErrorLog(logger, latest.current.source);
        return;
      } finally {
        isRunning.current = false;
      }
      reloadEvents();
      latest.current.events.onSuccess();
      createCompletedLog(logger, hasCall);
    },
    [client, logger, create, update, latest],
  );
}
