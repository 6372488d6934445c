import type { RecurrenceRule as SavedRule } from '@quillon/calendar-api';
import type { RecurrenceRule } from './rule';

/** Converts the rule to the server's format: null if the event doesn't repeat, or no longer does. */
export const toSavedRecurrence = (rule: RecurrenceRule): SavedRule | null =>
  rule.freq === 'never' ? null : { ...rule, freq: rule.freq };
