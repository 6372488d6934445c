import { isEqual } from 'date-fns';
import { toZonedTime } from 'date-fns-tz';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import type { EventFormValues } from './eventFormValues';

type FormStates = Pick<EventFormValues, 'initialFormState' | 'currentFormState'>;

/**
 * The states of an open form once the phone has left a time zone. Days, and hours that somebody has chosen, are what the
 * form shows, by every clock. An event's own hours stay the moment that everybody knows, which this clock shows elsewhere.
 */
export function keepShownDates({ initialFormState, currentFormState }: FormStates, zone: string): FormStates {
  const move = (state: EventFormState, isChosen: boolean): EventFormState => {
    const moveDate = (date: Date) => (isChosen || state.fullDay ? toZonedTime(date, zone) : new Date(date));
    return { ...state, from: moveDate(state.from), to: moveDate(state.to) };
  };
  const isNew = !initialFormState.uid;
  const isChanged =
    !isEqual(initialFormState.from, currentFormState.from) ||
    !isEqual(initialFormState.to, currentFormState.to);
  return {
    initialFormState: move(initialFormState, isNew),
    currentFormState: move(currentFormState, isNew || isChanged),
  };
}
