import { Access } from '@quillon/calendar-api';
import { expect, test } from 'vitest';
import { getAttendeesToCall, isCallAllEnabled, isSendAllEnabled } from './attendeeActions';

const anna = { email: 'anna@example.com', status: 'accepted' } as const;
const boris = { email: 'boris@example.com', status: 'declined' } as const;
const vera = { email: 'vera@example.com', status: 'tentative' } as const;

test('a call goes to all who may come and to the organizer, but never to oneself', () => {
  expect(getAttendeesToCall([anna, boris, vera], null, anna.email)).toEqual([vera.email]);
  expect(getAttendeesToCall([vera, anna], boris, vera.email)).toEqual([anna.email, boris.email]);
  expect(getAttendeesToCall([vera], anna, anna.email)).toEqual([vera.email]);
});

test('an organizer needs somebody to call or to write to; who is invited has the organizer', () => {
  expect(isCallAllEnabled([boris], Access.FULL)).toBe(false);
  expect(isCallAllEnabled([boris, vera], Access.FULL)).toBe(true);
  expect(isCallAllEnabled([], Access.WRITE)).toBe(true);
  expect(isSendAllEnabled([boris], Access.FULL)).toBe(true);
  expect(isSendAllEnabled([], Access.FULL)).toBe(false);
  expect(isSendAllEnabled([], Access.READ)).toBe(true);
});
