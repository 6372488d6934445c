/*
 * Checks that errors of a combined members request are traced back to the right people, by passing
 * the list that `getAttendeeMutations` numbered on to `getFailedToAddAttendees`.
 */
import { Access } from '@quillon/calendar-api';
import { expect, it } from 'vitest';
import { getAttendeeMutations } from './attendeeMutations';
import { getFailedToAddAttendees } from './calendarErrors';

const member = (email: string, access = Access.READ) => ({
  user: { email, name: `Name of ${email}` },
  access,
});

it('finds failed members by the numbers of their fields, whatever else changed in the request', () => {
  // Emails are compared with their case, so `Same` is deleted and `same` is added, while `kept`
  // only changes its access.
  const { attendeesToAdd, fragment, variables } = getAttendeeMutations(
    'CALENDAR',
    [member('gone'), member('Same'), member('kept')],
    [member('first'), member('kept', Access.WRITE), member('same'), member('third')],
  );
  expect(fragment.match(/^\w+(?=:)/gm)).toEqual([
    'deleteAttendee0',
    'deleteAttendee1',
    'addAttendee0',
    'addAttendee1',
    'addAttendee2',
    'changeAttendee0',
  ]);
  expect(variables).toMatchObject({ memberCalendarUid: 'CALENDAR', addAttendee2Email: 'third' });

  const message = 'attendee was not found by value ';
  // Only the first and fourth errors count: the others have another message, another alias, an
  // index beyond the three added members, or no path.
  const errors = [
    { message, path: ['addAttendee0'] },
    { message: 'access denied', path: ['addAttendee1'] },
    { message, path: ['deleteAttendee1'] },
    { message, path: ['addAttendee2', 'user'] },
    { message, path: ['addAttendee7'] },
    { message },
  ];
  expect(getFailedToAddAttendees(errors, attendeesToAdd).map(({ email }) => email)).toEqual([
    'first',
    'third',
  ]);
});
