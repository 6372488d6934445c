import type { CalendarWithAttendees, ReminderRecord, UID } from '@quillon/calendar-api';
import { isReminderPast } from '../../helpers/reminders/isReminderPast';
import type { FormReminder } from './actions';

/** Events never get the reminders of this calendar. */
const BIRTHDAYS_UID = 'birthdays';

/** Marks whether the time of a reminder has passed. */
export const toFormReminder = <Reminder extends ReminderRecord>(
  reminder: Reminder,
  from: Date,
): Reminder & FormReminder => ({
  ...reminder,
  isPast: isReminderPast(reminder, from),
});

/** Returns the reminders that an event gets from its calendar. */
export function getReminders(
  calendars: readonly CalendarWithAttendees[],
  activeUid: UID,
  from: Date,
): FormReminder[] {
  const calendar = calendars.find(({ uid }) => uid === activeUid && uid !== BIRTHDAYS_UID);
  return (calendar?.reminders ?? []).map((reminder) => toFormReminder(reminder, from));
}
