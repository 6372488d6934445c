import type { CalendarAttendee, UID } from '@quillon/calendar-api';

/** A calendar member in a form. New members have no status yet. */
export type CalendarMember = Pick<CalendarAttendee, 'user' | 'access'> & Partial<CalendarAttendee>;

/** A field of a larger mutation that changes one member. E-mails are passed as variables, never in the query text. */
interface AttendeeMutation {
  field: string;
  variable: string;
  email: string;
}

function makeMutation(
  alias: string,
  field: string,
  { user: { email } }: CalendarMember,
  toArgument: (email: string) => string,
): AttendeeMutation {
  const variable = `${alias}Email`;
  const attendee = toArgument(`$${variable}`);
  return {
    field: `${alias}: ${field}(uid: $memberCalendarUid, attendee: ${attendee}) { user { email } }`,
    variable,
    email,
  };
}

const withAccess =
  ({ access }: CalendarMember) =>
  (email: string) =>
    `{ email: ${email}, access: ${access} }`;

export const getDeleteMutation = (member: CalendarMember, index: number) =>
  makeMutation(`deleteAttendee${index}`, 'deleteCalendarAttendee', member, (email) => email);

export const getAddMutation = (member: CalendarMember, index: number) =>
  makeMutation(`addAttendee${index}`, 'appendCalendarAttendee', member, withAccess(member));

export const getChangeMutation = (member: CalendarMember, index: number) =>
  makeMutation(`changeAttendee${index}`, 'changeCalendarAttendee', member, withAccess(member));

interface AttendeeMutations {
  /** Fields for the body of a mutation, one per line. Empty if no member changes. */
  fragment: string;
  /** Declarations of the fragment's variables, for the signature of the mutation. */
  declarations: string[];
  variables: Record<string, string>;
  /** The numbers in the `addAttendee…` aliases are indexes in this list. */
  attendeesToAdd: CalendarMember[];
}

/** Builds the mutations that turn the old member list into the new one: deletions, additions and access changes. */
export function getAttendeeMutations(
  calendarUid: UID,
  oldAttendees: readonly CalendarMember[],
  newAttendees: readonly CalendarMember[],
): AttendeeMutations {
  const byEmail = (members: readonly CalendarMember[]) =>
    new Map(members.map((member) => [member.user.email, member]));
  const [oldMembers, newMembers] = [byEmail(oldAttendees), byEmail(newAttendees)];

  const attendeesToAdd = newAttendees.filter(({ user }) => !oldMembers.has(user.email));
  const mutations = [
    ...oldAttendees.filter(({ user }) => !newMembers.has(user.email)).map(getDeleteMutation),
    ...attendeesToAdd.map(getAddMutation),
    ...newAttendees
      .filter(({ user, access }) => (oldMembers.get(user.email)?.access ?? access) !== access)
      .map(getChangeMutation),
  ];
  if (mutations.length === 0) return { fragment: '', declarations: [], variables: {}, attendeesToAdd };
  return {
    fragment: mutations.map(({ field }) => field).join('\n'),
    declarations: ['$memberCalendarUid: UID!', ...mutations.map(({ variable }) => `$${variable}: String!`)],
    variables: {
      memberCalendarUid: calendarUid,
      ...Object.fromEntries(mutations.map(({ variable, email }) => [variable, email])),
    },
    attendeesToAdd,
  };
}
