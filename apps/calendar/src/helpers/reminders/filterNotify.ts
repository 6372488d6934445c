import { type ReminderRecord, ReminderType } from '@quillon/calendar-api';

/** Reminders in the calendar's own interface are only there for users who have them. */
export const filterNotify = <Reminder extends Pick<ReminderRecord, 'type'>>(
  reminders: readonly Reminder[],
  hasNotify: boolean,
): Reminder[] => reminders.filter(({ type }) => hasNotify || type !== ReminderType.notify);
