import { toZonedTime } from 'date-fns-tz';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';

/**
 * A state of an open form once the phone has left a time zone. Days, and the hours of a new event, are what the form shows,
 * by every clock. The hours of a saved event stay the moment that others know, or will hear of, which this clock shows
 * elsewhere.
 */
export function keepShownDates(state: EventFormState, zone: string): EventFormState {
  const isMoment = state.uid && !state.fullDay;
  // New records in any case: what is made of them shows local hours.
  const move = (date: Date) => (isMoment ? new Date(date) : toZonedTime(date, zone));
  return { ...state, from: move(state.from), to: move(state.to) };
}
