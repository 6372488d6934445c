import type { EventLocation, ReminderRecord } from '@quillon/calendar-api';
import { EditFields, listUpdatedFields } from '../helpers/eventForm/EditFields';
import {
  needAttendeesUpdated,
  needLocationUpdate,
  needRemindersUpdated,
} from '../helpers/eventForm/fieldChanges';
import { isRecurrenceEqual } from '../helpers/recurrence/isRecurrenceEqual';
import type { RecurrenceRule } from '../helpers/recurrence/rule';
import { followStart } from './recurrence/followStart';

/** The fields of the store's form that `compareForms` compares. */
interface ComparedForm {
  date: { dateValues: { from: Date; to: Date; fullDay: boolean } };
  attendees: { selected: readonly { email: string }[] };
  reminders: { data: readonly ReminderRecord[] };
  calendars: { selectedCalendarOption: { value: string } };
  call: { url?: string };
  recurrence: RecurrenceRule;
  location: EventLocation;
  description: string;
  title: string;
}

/** Returns the fields that differ between two states of the store's form. */
export function compareForms(previous: ComparedForm, next: ComparedForm): EditFields[] {
  const [previousDates, nextDates] = [previous.date.dateValues, next.date.dateValues];
  const previousCalendar = previous.calendars.selectedCalendarOption.value;
  return listUpdatedFields({
    [EditFields.FROM]: previousDates.from.getTime() !== nextDates.from.getTime(),
    [EditFields.TO]: previousDates.to.getTime() !== nextDates.to.getTime(),
    [EditFields.FULL_DAY]: previousDates.fullDay !== nextDates.fullDay,
    [EditFields.ATTENDEES]: needAttendeesUpdated(previous.attendees.selected, next.attendees.selected),
    [EditFields.REMINDER]: needRemindersUpdated(previous.reminders.data, next.reminders.data),
    [EditFields.CALENDAR]:
      previousCalendar !== '' && previousCalendar !== next.calendars.selectedCalendarOption.value,
    [EditFields.CALL]: previous.call.url !== next.call.url,
    // The server adjusts the rule of a series when its start moves, so only choosing another rule counts as a change.
    [EditFields.RECURRENCE]: !isRecurrenceEqual(
      followStart(previous.recurrence, previousDates.from, nextDates.from),
      followStart(next.recurrence, nextDates.from, nextDates.from),
      nextDates.from,
    ),
    [EditFields.LOCATION]: needLocationUpdate(previous.location, next.location),
    [EditFields.DESCRIPTION]: previous.description !== next.description,
    [EditFields.TITLE]: previous.title !== next.title,
    // The user can't change attachments in the store's form.
    [EditFields.ATTACHES]: false,
  });
}
