import { isRecurrenceEqual } from './isRecurrenceEqual';
import { nameDays } from './nameDays';
import { getRecurrenceDefaultOptions } from './recurrenceOptions';
import { getRecurrenceText } from './recurrenceText';
import type { RecurrenceRule } from './rule';

interface RecurrentEvent {
  from: Date;
  recurrence: RecurrenceRule;
}

/** Adapts a preset rule to the event's new start: "по вторникам" becomes "по средам". Returns other rules unchanged. */
export function followStart({ from, recurrence }: RecurrentEvent, start: Date): RecurrenceRule {
  const text = getRecurrenceText(recurrence, from);
  const kind = getRecurrenceDefaultOptions(from).findIndex((option) => option.text === text);
  const option = getRecurrenceDefaultOptions(start)[kind];
  if (!option || option.text === text) return recurrence;
  // On the server, a rule with explicit days doesn't follow the event's start, so its new days must be explicit too.
  return nameDays(recurrence, from) === recurrence ? nameDays(option.value, start) : option.value;
}

/** Whether the user has kept the recurrence rule: it is the same, or has only followed the event's start. */
export const isRecurrenceKept = (before: RecurrentEvent, { from, recurrence }: RecurrentEvent): boolean =>
  isRecurrenceEqual(followStart(before, from), recurrence, from);

/** Whether the user has changed at most the end of the rule. Following the event's start doesn't count as a change. */
export function hasSameDays(before: RecurrentEvent, after: RecurrentEvent): boolean {
  const { count, until } = after.recurrence;
  return isRecurrenceKept({ ...before, recurrence: { ...before.recurrence, count, until } }, after);
}
