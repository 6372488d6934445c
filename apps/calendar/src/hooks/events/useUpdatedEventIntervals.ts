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
 * The event, or the part of its series, that a change touches: one occurrence from and to its start, this and the
 * following ones from its start on, everything else without bounds.
 */
export function getUpdateInterval({ uri, recurrenceRange }: EventChange): UpdateInterval {
  const interval: UpdateInterval = { uid: uri.uid, calendarUid: uri.calendar };
  if (!uri.recurrenceID || recurrenceRange === RecurrenceRange.ALL) return interval;
  const start = parseDateTime(uri.recurrenceID);
  return { ...interval, from: start, ...(recurrenceRange === RecurrenceRange.ONE && { to: start }) };
}

/** Whether a change touches an occurrence of its series; null stands for the event or series as a whole. */
export function isInUpdateInterval({ from, to }: UpdateInterval, recurrenceID: Time | null): boolean {
  if (!recurrenceID) return !from;
  const start = parseDateTime(recurrenceID);
  return (!from || from <= start) && (!to || start <= to);
}

/** The events whose save is in flight. */
export function useUpdatedEventIntervals() {
  const { apolloLocalState, setApolloLocalState } = useApolloLocalState();

  const removeUpdateInterval = useCallback(
    (interval: UpdateInterval) =>
      setApolloLocalState(({ updatedEventIntervals }) => ({
        updatedEventIntervals: updatedEventIntervals.filter((item) => !isEqual(item, interval)),
      })),
    [setApolloLocalState],
  );

  /** Gives back the way to remove the interval again. */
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
