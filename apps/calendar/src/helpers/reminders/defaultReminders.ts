import { type ReminderRecord, ReminderType } from '@quillon/calendar-api';

/** The reminders that a new list begins with: 15 minutes before the start, and at the start. */
export const defaultReminders: readonly ReminderRecord[] = [
  { interval: 900, type: ReminderType.email },
  { interval: 0, type: ReminderType.email },
];
