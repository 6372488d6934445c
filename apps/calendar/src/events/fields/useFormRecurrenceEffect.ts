/*
 * Adjusts the repetition rule after the start has moved. A ref remembers the previous start, and
 * `followStart` gets both starts and the current rule.
 */
import { type Dispatch, type SetStateAction, useEffect, useRef } from 'react';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { followStart } from '../../helpers/recurrence/followStart';

interface Options {
  currentFormState: EventFormState;
  setCurrentFormState: Dispatch<SetStateAction<EventFormState>>;
}

/** Adapts a preset recurrence rule when the event's start changes, e.g. to another weekday. */
export function useFormRecurrenceEffect({ currentFormState, setCurrentFormState }: Options) {
  const { from, recurrence } = currentFormState;
  const previousStart = useRef(from);
  useEffect(() => {
    // Read before the ref is overwritten, or the old start would be lost.
    const previous = previousStart.current;
    previousStart.current = from;
    const followed = followStart({ from: previous, recurrence }, from);
    // The same object means no change, which avoids a needless state update.
    if (followed !== recurrence) setCurrentFormState((state) => ({ ...state, recurrence: followed }));
  }, [from.getTime()]);
}
