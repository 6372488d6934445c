import { type ReminderRecord, ReminderType } from '@quillon/calendar-api';

/** Reminders 15 minutes before the start, and at the start. The first one is the default for an empty list. */
export const defaultReminders: readonly ReminderRecord[] = [
  { interval: 900, type: ReminderType.email },
  { interval: 0, type: ReminderType.email },
];
