import type { ApolloClient } from '@apollo/client/core';
import { useApolloClient } from '@apollo/client/react';
import { CreateEventMutation, FetchEventQuery } from '@quillon/calendar-api';
import { useCallback, useRef } from 'react';
import { getGraphQLErrors } from '../../common/graphql/errors';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { compareForms } from '../../helpers/eventForm/compareForms';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { getAttendeesLimit } from '../../hooks/events/attendeesLimit';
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

/** Whether the server has an event. Rejects when it doesn't answer. */
async function isEventStored(client: ApolloClient, { uid, calendar }: EventFormState): Promise<boolean> {
  const variables = { eventUID: uid, calendarUID: calendar.uid, recurrentID: null };
  const query = { query: FetchEventQuery, variables: { ...variables, firstAttendees: getAttendeesLimit() } };
  const { data, error } = await client.query({ ...query, fetchPolicy: 'no-cache', errorPolicy: 'all' });
  if (data?.event) {
    // Saving its changes begins with what the cache knows of it.
    client.writeQuery({ ...query, data });
    return true;
  }
  if (error && getGraphQLErrors(error).length === 0) throw error;
  return false;
}

/** Saves the open form as a new event: as it stands when it is saved, and once, however often that is asked for. */
export function useCreateEvent(events: CreateEventEvents) {
  const client = useApolloClient();
  const logger = useVantrel();
  const updateEvent = useUpdateEventRequest();
  const { currentFormState, source } = useEventFormState();
  const latest = useLatest({ formState: currentFormState, source, events });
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
      if (isRunning.current) return;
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
