import { isRecurrenceEqual } from './isRecurrenceEqual';
import { nameDays } from './nameDays';
import { getRecurrenceDefaultOptions } from './recurrenceOptions';
import { getRecurrenceText } from './recurrenceText';
import type { RecurrenceRule } from './rule';

interface RecurrentEvent {
  from: Date;
  recurrence: RecurrenceRule;
}

/** A ready-made repetition of an event whose start moves: "по вторникам" becomes "по средам". Others stay as they are. */
export function followStart({ from, recurrence }: RecurrentEvent, start: Date): RecurrenceRule {
  const text = getRecurrenceText(recurrence, from);
  const kind = getRecurrenceDefaultOptions(from).findIndex((option) => option.text === text);
  const option = getRecurrenceDefaultOptions(start)[kind];
  if (!option || option.text === text) return recurrence;
  // A rule that names its days does not follow by itself where it is stored.
  return nameDays(recurrence, from) === recurrence ? nameDays(option.value, start) : option.value;
}

/** Whether nobody has chosen another repetition: it has at most followed the event's start. */
export const isRecurrenceKept = (before: RecurrentEvent, { from, recurrence }: RecurrentEvent): boolean =>
  isRecurrenceEqual(followStart(before, from), recurrence, from);

/** Whether the repetition differs in its end at most, or because it has followed the event's start. */
export function hasSameDays(before: RecurrentEvent, after: RecurrentEvent): boolean {
  const { count, until } = after.recurrence;
  return isRecurrenceKept({ ...before, recurrence: { ...before.recurrence, count, until } }, after);
}
