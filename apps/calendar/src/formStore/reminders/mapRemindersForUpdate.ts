import type { ReminderRecord } from '@quillon/calendar-api';

/** Reminders as saves send them, without what only forms know. */
export const mapRemindersForUpdate = (reminders: readonly ReminderRecord[]): ReminderRecord[] =>
  reminders.map(({ type, interval }) => ({ type, interval }));
