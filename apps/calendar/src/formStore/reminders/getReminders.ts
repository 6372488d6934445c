import {
  type CalendarWithAttendees,
  MILLISEC_IN_SEC,
  type ReminderRecord,
  type UID,
} from '@quillon/calendar-api';
import type { FormReminder } from './actions';

/** This calendar never lends its reminders to a form. */
const BIRTHDAYS_UID = 'birthdays';

/** Marks a reminder whose moment has passed. */
export const markPast = <Reminder extends ReminderRecord>(
  reminder: Reminder,
  from: Date,
): Reminder & FormReminder => ({
  ...reminder,
  isPast: from.getTime() - reminder.interval * MILLISEC_IN_SEC < Date.now(),
});

/** The reminders that an event gets from its calendar. */
export function getReminders(
  calendars: readonly CalendarWithAttendees[],
  activeUid: UID,
  from: Date,
): FormReminder[] {
  const calendar = calendars.find(({ uid }) => uid === activeUid && uid !== BIRTHDAYS_UID);
  return (calendar?.reminders ?? []).map((reminder) => markPast(reminder, from));
}
