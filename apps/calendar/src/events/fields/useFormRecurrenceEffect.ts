import { type Dispatch, type SetStateAction, useEffect, useRef } from 'react';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { getRecurrenceDefaultOptions } from '../../helpers/recurrence/recurrenceOptions';
import { getRecurrenceText } from '../../helpers/recurrence/recurrenceText';

interface Options {
  currentFormState: EventFormState;
  setCurrentFormState: Dispatch<SetStateAction<EventFormState>>;
}

/** Keeps a ready-made repetition true when the event's start moves: "по вторникам" becomes "по средам". */
export function useFormRecurrenceEffect({ currentFormState, setCurrentFormState }: Options) {
  const { from, recurrence } = currentFormState;
  const previousStart = useRef(from);
  useEffect(() => {
    const previous = previousStart.current;
    previousStart.current = from;
    if (from.getTime() === previous.getTime()) return;
    const text = getRecurrenceText(recurrence, previous);
    const kind = getRecurrenceDefaultOptions(previous).findIndex((option) => option.text === text);
    const option = getRecurrenceDefaultOptions(from)[kind];
    if (option && option.text !== text) {
      setCurrentFormState((state) => ({ ...state, recurrence: option.value }));
    }
  }, [from.getTime()]);
}
