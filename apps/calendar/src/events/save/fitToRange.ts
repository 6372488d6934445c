import { RecurrenceRange } from '@quillon/calendar-api';
import { nameDays } from '../../helpers/recurrence/nameDays';
import type { EventUpdate } from '../../hooks/events/buildEventUpdate';

/** The changes of an occurrence as they are for the events that the user has chosen. */
export function fitToRange(update: EventUpdate): EventUpdate {
  const { recurrence, keepsOccurrences, recurrenceRange, event } = update;
  // One occurrence alone does not repeat.
  if (recurrenceRange === RecurrenceRange.ONE) return { ...update, recurrence: undefined };
  // The series begins with another occurrence, and what a new rule leaves open would follow that one.
  if (recurrenceRange === RecurrenceRange.ALL && recurrence && !keepsOccurrences) {
    return { ...update, recurrence: nameDays(recurrence, event.from) };
  }
  return update;
}
