/*
 * Checks who can be called or written to, using one accepted, one declined and one tentative
 * attendee.
 */
import { Access } from '@quillon/calendar-api';
import { expect, test } from 'vitest';
import { getAttendeesToCall, isCallAllEnabled, isSendAllEnabled } from './attendeeActions';

const anna = { email: 'anna@example.com', status: 'accepted' } as const;
const boris = { email: 'boris@example.com', status: 'declined' } as const;
const vera = { email: 'vera@example.com', status: 'tentative' } as const;

test('a call includes accepted and tentative attendees and the organizer, but never the user', () => {
  expect(getAttendeesToCall([anna, boris, vera], null, anna.email)).toEqual([vera.email]);
  // Boris has declined but is still called, because the organizer is added without a look at the
  // status.
  expect(getAttendeesToCall([vera, anna], boris, vera.email)).toEqual([anna.email, boris.email]);
  // The user is left out in spite of the different letter case, even as the organizer.
  expect(getAttendeesToCall([vera], anna, 'Anna@Example.com')).toEqual([vera.email]);
});

test('calling and writing need attendees if the user is the organizer, and are always possible for invitees', () => {
  expect(isCallAllEnabled([boris], Access.FULL)).toBe(false);
  expect(isCallAllEnabled([boris, vera], Access.FULL)).toBe(true);
  expect(isCallAllEnabled([], Access.WRITE)).toBe(true);
  // Unlike a call, a message can also go to someone who has declined.
  expect(isSendAllEnabled([boris], Access.FULL)).toBe(true);
  expect(isSendAllEnabled([], Access.FULL)).toBe(false);
  expect(isSendAllEnabled([], Access.READ)).toBe(true);
});
