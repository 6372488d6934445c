import { RecurrenceRange } from '@quillon/calendar-api';
import { nameDays } from '../../helpers/recurrence/nameDays';
import type { EventUpdate } from '../../hooks/events/buildEventUpdate';

/** Adapts the changes of an occurrence to the range of occurrences that the user has selected. */
export function fitToRange(update: EventUpdate): EventUpdate {
  const { recurrence, keepsOccurrences, recurrenceRange, event } = update;
  // A single occurrence has no recurrence rule.
  if (recurrenceRange === RecurrenceRange.ONE) return { ...update, recurrence: undefined };
  // Add missing days to the new rule. Otherwise they would follow the first occurrence instead of the open one.
  if (recurrenceRange === RecurrenceRange.ALL && recurrence && !keepsOccurrences) {
    return { ...update, recurrence: nameDays(recurrence, event.from) };
  }
  return update;
}
