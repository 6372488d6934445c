import type { ErrorLike } from '@apollo/client/core';
import type { CreateCalendarData, Person } from '@quillon/calendar-api';
import type { GraphQLFormattedError } from 'graphql';
import { getGraphQLErrors, type OperationError, toOperationError } from '../../common/graphql/errors';
import type { CalendarMember } from './attendeeMutations';

/** The error message if a calendar was created without some of its members. */
export const CREATE_CALENDAR_ATTENDEES_ERROR = 'partial update of attendees';
/** The error message if a new member does not use the calendar. The trailing space is part of it. */
export const ADD_ATTENDEE_EDIT_ERROR_MESSAGE = 'attendee was not found by value ';

export interface MemberFailure {
  failedToAdd: Person[];
}

/** The rejection reason if creating or updating a calendar fails. Changes that have succeeded are kept. */
export type CalendarError = ErrorLike & OperationError<MemberFailure>;

interface MutationResult<Data> {
  data?: Data | null;
  error?: ErrorLike;
}

const withDetails = (error: ErrorLike, extraInfo?: MemberFailure): CalendarError =>
  Object.assign(error, toOperationError(error, extraInfo));

/** Returns a function that throws a response's error, if any. The error lists the members that were not added. */
export const getCreateCalendarAttendeesErrorHandler =
  ({ attendees = [] }: { attendees?: readonly Person[] }) =>
  <Result extends MutationResult<CreateCalendarData>>(result: Result): Result => {
    const { data, error } = result;
    if (!error) return result;
    if (error.message !== CREATE_CALENDAR_ATTENDEES_ERROR) throw withDetails(error);
    const added = new Set(data?.createCalendar?.attendees.map(({ user }) => user.email));
    const failedToAdd = attendees
      .filter(({ email }) => !added.has(email))
      .map(({ email, name }) => ({ email, name }));
    throw withDetails(error, { failedToAdd });
  };

/** Finds the members that the back end didn't know, by the numbers in the aliases of the failed fields. */
export function getFailedToAddAttendees(
  errors: readonly GraphQLFormattedError[],
  attendeesToAdd: readonly CalendarMember[],
): Person[] {
  return errors
    .filter(({ message }) => message === ADD_ATTENDEE_EDIT_ERROR_MESSAGE)
    .flatMap(({ path }) => {
      const number = /^addAttendee(\d+)$/.exec(String(path?.[0]))?.[1];
      const user = number && attendeesToAdd[Number(number)]?.user;
      return user ? [{ email: user.email, name: user.name }] : [];
    });
}

/** Returns a function that throws a response's error, if any. The error lists the members that were not added. */
export const getEditCalendarAttendeesErrorHandler =
  (attendeesToAdd: readonly CalendarMember[]) =>
  <Result extends MutationResult<unknown>>(result: Result): Result => {
    const { error } = result;
    if (!error) return result;
    // Only the first error counts. The message starts with it.
    if (!error.message.startsWith(ADD_ATTENDEE_EDIT_ERROR_MESSAGE)) throw withDetails(error);
    throw withDetails(error, {
      failedToAdd: getFailedToAddAttendees(getGraphQLErrors(error), attendeesToAdd),
    });
  };
