import {
  type EventURI,
  parseDateTime,
  RecurrenceRange,
  type Time,
  type UpdateInterval,
} from '@quillon/calendar-api';
import { isEqual } from 'es-toolkit';
import { useCallback } from 'react';
import { useApolloLocalState } from '../../common/graphql/localState';

interface EventChange {
  uri: EventURI;
  recurrenceRange?: RecurrenceRange | null;
}

/**
 * Returns the part of a series that a change affects. Both bounds are the start of the occurrence if only that one
 * changes. `to` is missing if the following ones change too, and both are missing for a whole series or a single event.
 */
export function getUpdateInterval({ uri, recurrenceRange }: EventChange): UpdateInterval {
  const interval: UpdateInterval = { uid: uri.uid, calendarUid: uri.calendar };
  if (!uri.recurrenceID || recurrenceRange === RecurrenceRange.ALL) return interval;
  const start = parseDateTime(uri.recurrenceID);
  return { ...interval, from: start, ...(recurrenceRange === RecurrenceRange.ONE && { to: start }) };
}

/** Whether a change affects an occurrence. `recurrenceID` is null for a single event and for a series as a whole. */
export function isInUpdateInterval({ from, to }: UpdateInterval, recurrenceID: Time | null): boolean {
  if (!recurrenceID) return !from;
  const start = parseDateTime(recurrenceID);
  return (!from || from <= start) && (!to || start <= to);
}

/** The events that are marked as being saved. */
export function useUpdatedEventIntervals() {
  const { apolloLocalState, setApolloLocalState } = useApolloLocalState();

  const removeUpdateInterval = useCallback(
    (interval: UpdateInterval) =>
      setApolloLocalState(({ updatedEventIntervals }) => ({
        updatedEventIntervals: updatedEventIntervals.filter((item) => !isEqual(item, interval)),
      })),
    [setApolloLocalState],
  );

  /** Returns the function that removes the interval again. */
  const addUpdateInterval = useCallback(
    (interval: UpdateInterval) => {
      setApolloLocalState(({ updatedEventIntervals }) => ({
        updatedEventIntervals: [...updatedEventIntervals, interval],
      }));
      return () => removeUpdateInterval(interval);
    },
    [setApolloLocalState, removeUpdateInterval],
  );

  return {
    updatedEventIntervals: apolloLocalState.updatedEventIntervals,
    addUpdateInterval,
    removeUpdateInterval,
  };
}
