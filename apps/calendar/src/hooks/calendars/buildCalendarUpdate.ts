/*
 * Combines the changed fields of a calendar and the changes to its members into a single GraphQL
 * mutation. The two parts are compared separately, and the text, declarations and variables of the
 * member part are then merged into the calendar part or sent alone.
 */
import { gql, type TypedDocument, type UID, UPDATE_CALENDAR_FIELD } from '@quillon/calendar-api';
import { type CalendarMember, getAttendeeMutations } from './attendeeMutations';
import type { CalendarFormState } from './getEditCalendarFormState';
import { getUpdatedFields, needUpdate } from './getUpdatedFields';

type Variables = Record<string, unknown>;

interface CalendarUpdate {
  mutation: TypedDocument<Record<string, unknown>, Variables>;
  variables: Variables;
  /** The numbers in the `addAttendee…` aliases are indexes in this list. */
  attendeesToAdd: CalendarMember[];
}

/**
 * Every variable used in the body has to be declared here, or the server rejects the whole
 * mutation.
 */
const makeMutation = (name: string, declarations: readonly string[], body: string) =>
  gql<Record<string, unknown>, Variables>(`mutation ${name}(${declarations.join(', ')}) {\n${body}\n}`);

/** Builds one mutation for all changes of a calendar and its members. Returns null if there are none. */
export function buildCalendarUpdate(
  uid: UID,
  { attendees: oldAttendees, ...oldFields }: CalendarFormState,
  { attendees: newAttendees, ...newFields }: CalendarFormState,
): CalendarUpdate | null {
  // Adding one member gives the declarations $memberCalendarUid and $addAttendee0Email. These
  // names do not clash with $uid and $calendar, so both parts fit in one mutation.
  const { fragment, declarations, variables, attendeesToAdd } = getAttendeeMutations(
    uid,
    oldAttendees,
    newAttendees,
  );
  // Members were split off in the parameters, so they are not compared as calendar fields.
  const calendar = getUpdatedFields(oldFields, newFields);
  if (needUpdate(calendar)) {
    return {
      mutation: makeMutation(
        'UpdateCalendar',
        ['$uid: UID!', '$calendar: UpdateCalendarInput!', ...declarations],
        `${UPDATE_CALENDAR_FIELD}\n${fragment}`,
      ),
      variables: { uid, calendar, ...variables },
      attendeesToAdd,
    };
  }
  // An empty fragment means that no member changes either, and a mutation without fields would be
  // invalid.
  if (!fragment) return null;
  // Leaves out $uid and $calendar, because GraphQL does not allow declared variables that go
  // unused.
  return {
    mutation: makeMutation('UpdateCalendarAttendees', declarations, fragment),
    variables,
    attendeesToAdd,
  };
}
