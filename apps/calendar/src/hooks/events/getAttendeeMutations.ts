import { type AttendeeInput, AttendeeRole, RecurrenceRange } from '@quillon/calendar-api';
import { isSameEmail } from '../../helpers/attendees/isSameEmail';
import { enumMember } from '../../utils/enumMember';

const toEnumName = (enumeration: Record<string, string>, value: string): string => {
  const name = enumMember(enumeration, value);
  if (name === undefined) throw new TypeError(`"${value}" is no value of the schema`);
  return name;
};

/**
 * Builds the mutation fields that add and remove attendees. An attendee that is missing in the new list is only removed
 * if the user has done so, because the form may not have loaded everybody.
 */
export function getAttendeeMutations(
  attendees: readonly AttendeeInput[],
  deletedAttendees: readonly string[],
  attendeesCache: readonly AttendeeInput[],
  recurrenceRange?: RecurrenceRange | null,
): string {
  const range = recurrenceRange ? `, recurrenceRange: ${toEnumName(RecurrenceRange, recurrenceRange)}` : '';
  const makeField = (name: string, index: number, attendee: string) =>
    `${name}${index}: ${name}(uri: $uri, input: { attendee: ${attendee} }${range}) { email name role status }`;

  const isAmong = (list: readonly AttendeeInput[], email: string) =>
    list.some((attendee) => isSameEmail(attendee.email, email));
  return [
    ...attendees
      .filter(({ email }) => !isAmong(attendeesCache, email))
      .map(({ email, role }, index) => {
        const input = `{ email: ${JSON.stringify(email)}, role: ${toEnumName(AttendeeRole, role)} }`;
        return makeField('appendAttendee', index, input);
      }),
    ...attendeesCache
      .filter(
        ({ email }) =>
          !isAmong(attendees, email) && deletedAttendees.some((deleted) => isSameEmail(deleted, email)),
      )
      .map(({ email }, index) => makeField('deleteAttendee', index, JSON.stringify(email))),
  ].join(',\n');
}
