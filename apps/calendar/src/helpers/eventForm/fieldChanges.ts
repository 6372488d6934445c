import type { EventLocation, ReminderRecord } from '@quillon/calendar-api';
import { isEqual } from 'es-toolkit';

type Emails = readonly { email: string }[];

/** Compares only the e-mails, in any order. */
export function needAttendeesUpdated(prev: Emails, next: Emails): boolean {
  const emails = new Set(next.map(({ email }) => email));
  return prev.length !== next.length || prev.some(({ email }) => !emails.has(email));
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
