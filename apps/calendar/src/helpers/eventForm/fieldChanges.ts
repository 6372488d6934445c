import type { EventLocation, ReminderRecord } from '@quillon/calendar-api';
import { isEqual } from 'es-toolkit';

type Emails = readonly { email: string }[];

const toEmails = (people: Emails) => new Set(people.map(({ email }) => email));

/** Compares only the e-mails, in any order. The server may list somebody twice, whom the form then shows once. */
export function needAttendeesUpdated(prev: Emails, next: Emails): boolean {
  const [before, after] = [toEmails(prev), toEmails(next)];
  return before.size !== after.size || prev.some(({ email }) => !after.has(email));
}

/** Ignores the order of reminders, but not the number of equal ones. */
export function needRemindersUpdated(
  prev: readonly ReminderRecord[] = [],
  next: readonly ReminderRecord[] = [],
): boolean {
  const toKeys = (reminders: readonly ReminderRecord[]) =>
    reminders.map(({ interval, type }) => `${interval} ${type}`).sort();
  return !isEqual(toKeys(prev), toKeys(next));
}

export const needLocationUpdate = (prev: EventLocation, next: EventLocation): boolean =>
  prev.description !== next.description ||
  prev.geo?.latitude !== next.geo?.latitude ||
  prev.geo?.longitude !== next.geo?.longitude;
