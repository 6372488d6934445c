import { type ReminderRecord, ReminderType } from '@quillon/calendar-api';

/** Removes reminders that the calendar itself shows (`notify`), unless the user has this feature. */
export const filterNotify = <Reminder extends Pick<ReminderRecord, 'type'>>(
  reminders: readonly Reminder[],
  hasNotify: boolean,
): Reminder[] => reminders.filter(({ type }) => hasNotify || type !== ReminderType.notify);
