import { type Attendee, type AttendeeInput, AttendeeRole, type Person } from '@quillon/calendar-api';
import { isSameEmail } from '../attendees/isSameEmail';

type Connection = { edges: readonly { node: Attendee }[] };

/** An attendee as saves send it: everybody chosen in a form is required, whatever the role was. */
export const getUpdateEventAttendee = ({ email }: Pick<Person, 'email'>): AttendeeInput => ({
  email,
  role: AttendeeRole.REQUIRED,
});

/** Whom a save takes out of an event. Somebody removed and invited again stays. */
export const getDeletedAttendees = (
  removedEmails: readonly string[],
  attendees: readonly Pick<Person, 'email'>[],
): string[] => removedEmails.filter((removed) => !attendees.some(({ email }) => isSameEmail(email, removed)));

/** The attendees that an event has, in the form in which saves send them. */
export const mapToUpdateEventAttendees = ({ edges }: Connection): AttendeeInput[] =>
  edges.map(({ node: { user, role } }) => ({ email: user.email, role }));

/** The attendees that an event has, each with something to call them by. */
export const mapAttendeesConnection = ({ edges }: Connection) =>
  edges.map(({ node: { user, role, status } }) => ({
    email: user.email,
    name: user.name || user.email,
    role,
    status,
  }));
