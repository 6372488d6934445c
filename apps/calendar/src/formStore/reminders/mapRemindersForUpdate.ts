import type { ReminderRecord } from '@quillon/calendar-api';

/** Returns the reminders as they are saved, without the fields that only forms use. */
export const mapRemindersForUpdate = (reminders: readonly ReminderRecord[]): ReminderRecord[] =>
  reminders.map(({ type, interval }) => ({ type, interval }));
