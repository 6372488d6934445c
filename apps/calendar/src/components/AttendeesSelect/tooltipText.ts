/*
 * Maps each attendee status to its label; the `Record` type makes a forgotten status a compile
 * error.
 */
import type { FormAttendeeStatus } from '../../helpers/attendees/FormAttendee';

export const tooltipText: Readonly<Record<FormAttendeeStatus, string>> = {
  accepted: 'Идёт',
  free: 'Свободен',
  busy: 'Занят',
  declined: 'Не идёт',
  'needs-action': 'Решает',
  tentative: 'Может быть',
};
