import type { RecurrenceRule as SavedRule } from '@quillon/calendar-api';
import type { RecurrenceRule } from './rule';

/** The rule as the server takes it; null for an event that doesn't repeat, or no longer. */
export const toSavedRecurrence = (rule: RecurrenceRule): SavedRule | null =>
  rule.freq === 'never' ? null : { ...rule, freq: rule.freq };
