import type { ApolloClient } from '@apollo/client/core';
import { useApolloClient } from '@apollo/client/react';
import { CreateEventMutation } from '@quillon/calendar-api';
import { useCallback, useRef } from 'react';
import { getGraphQLErrors } from '../../common/graphql/errors';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { compareForms } from '../../helpers/eventForm/compareForms';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { findStoredEvent } from '../../hooks/events/findStoredEvent';
import { useUpdateEventRequest } from '../../hooks/events/useUpdateEventRequest';
import { useVantrel } from '../../hooks/useVantrel';
import { useLatest } from '../../utils/useLatest';
import { mapFormStateToUpdateEvent } from '../save/mapFormStateToUpdateEvent';
import { useEventFormState } from '../state/EventFormStateProvider';
import { createCompletedLog, createErrorLog } from './creationCounters';
import { mapToCreateMutation } from './mapToCreateMutation';

interface CreateEventEvents {
  /** A request leaves: from now on the form holds more than the server will get. */
  onStart?: () => void;
  onSuccess: () => void;
  onError: (error: Error, retry: () => void) => void;
}

const isEventStored = async (client: ApolloClient, { uid, calendar }: EventFormState): Promise<boolean> =>
  (await findStoredEvent(client, { uid, calendar: calendar.uid, recurrenceID: null })) !== null;

/** Saves the open form as a new event: as it stands when it is saved, and once, however often that is asked for. */
export function useCreateEvent(events: CreateEventEvents) {
  const client = useApolloClient();
  const logger = useVantrel();
  const updateEvent = useUpdateEventRequest();
  const { currentFormState, isIncomplete, source } = useEventFormState();
  const latest = useLatest({ formState: currentFormState, isIncomplete, source, events });
  const isRunning = useRef(false);
  /** What was sent without an answer: the server may have the event all the same. */
  const unanswered = useRef<EventFormState>(null);

  const create = useCallback(async () => {
    const { formState } = latest.current;
    const input = mapToCreateMutation(formState);
    const { data, error } = await client.mutate({
      mutation: CreateEventMutation,
      variables: { input },
      errorPolicy: 'all',
    });
    if (data?.createEvent) {
      if (error) logger.log.error('create_event', error.message);
      return Boolean(data.createEvent.call);
    }
    if (getGraphQLErrors(error).length === 0) unanswered.current = { ...formState, uid: input.uid };
    throw error ?? new Error('The answer holds no event');
  }, [client, logger, latest]);

  /** Brings an event that is stored already to what the form holds by now. */
  const update = useCallback(
    async (stored: EventFormState) => {
      const current = { ...latest.current.formState, uid: stored.uid };
      const updatedFields = compareForms(stored, current);
      await updateEvent({ ...mapFormStateToUpdateEvent(current, stored, updatedFields), updatedFields });
      return Boolean(current.call);
    },
    [latest, updateEvent],
  );

  return useCallback(
    async function save() {
      // A repetition is asked for from outside the form.
      if (isRunning.current || latest.current.isIncomplete) return;
      isRunning.current = true;
      latest.current.events.onStart?.();
      let hasCall: boolean;
      try {
        const sent = unanswered.current;
        const isStored = sent !== null && (await isEventStored(client, sent));
        if (!isStored) unanswered.current = null;
        hasCall = isStored ? await update(sent) : await create();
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
