import { toZonedTime } from 'date-fns-tz';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';

/**
 * Adapts the state of an open form after the phone has left the time zone `zone`. Full-day dates and the times of a new
 * event keep their local values. The times of a saved event keep their instant, which other attendees know or will be
 * notified of, so the form shows them in the new time zone.
 */
export function keepShownDates(state: EventFormState, zone: string): EventFormState {
  const keepsInstant = state.uid && !state.fullDay;
  // Always create new `Date` objects, so that values derived from them are updated to the new time zone.
  const move = (date: Date) => (keepsInstant ? new Date(date) : toZonedTime(date, zone));
  return { ...state, from: move(state.from), to: move(state.to) };
}
