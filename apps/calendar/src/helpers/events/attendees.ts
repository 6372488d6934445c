import { type Attendee, type AttendeeInput, AttendeeRole, type Person } from '@quillon/calendar-api';
import { isSameEmail } from '../attendees/isSameEmail';

type Connection = { edges: readonly { node: Attendee }[] };

/** Converts a form's attendee for saving. The role is always "required", whatever it was before. */
export const getUpdateEventAttendee = ({ email }: Pick<Person, 'email'>): AttendeeInput => ({
  email,
  role: AttendeeRole.REQUIRED,
});

/** Returns the e-mails that a save removes from an event, without those that were removed and then added again. */
export const getDeletedAttendees = (
  removedEmails: readonly string[],
  attendees: readonly Pick<Person, 'email'>[],
): string[] => removedEmails.filter((removed) => !attendees.some(({ email }) => isSameEmail(email, removed)));

/** Converts the attendees of an event for saving. Keeps their roles. */
export const mapToUpdateEventAttendees = ({ edges }: Connection): AttendeeInput[] =>
  edges.map(({ node: { user, role } }) => ({ email: user.email, role }));

/** Returns the attendees of an event, with the e-mail in place of a missing name. */
export const mapAttendeesConnection = ({ edges }: Connection) =>
  edges.map(({ node: { user, role, status } }) => ({
    email: user.email,
    name: user.name || user.email,
    role,
    status,
  }));
