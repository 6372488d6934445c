/*
 * Runs the removed and the retyped address through both helpers, as a save does: a difference in
 * letter case alone must yield neither an append nor a delete field, so there is nothing to send.
 */
import { AttendeeRole } from '@quillon/calendar-api';
import { expect, it } from 'vitest';
import { getDeletedAttendees } from '../../helpers/events/attendees';
import { getAttendeeMutations } from './getAttendeeMutations';

it('does not change an attendee who was removed and added again in another letter case', () => {
  const [saved, typed] = ['anna@example.com', 'Anna@Example.com'].map((email) => ({
    email,
    role: AttendeeRole.REQUIRED,
  }));
  const deleted = getDeletedAttendees([saved!.email], [typed!]);
  expect(getAttendeeMutations([typed!], deleted, [saved!])).toBe('');
});
