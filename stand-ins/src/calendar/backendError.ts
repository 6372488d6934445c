import type { UID } from '@quillon/calendar-api';
import { GraphQLError } from 'graphql';

type BackendErrorType = 'invalid' | 'forbidden' | 'not_found' | 'unprocessable_entity';

/** Creates an error of the back end. Clients compare its message and read its type. */
export function backendError(message: string, type: BackendErrorType): GraphQLError {
  return new GraphQLError(message, { extensions: { type } });
}

export const eventNotFound = (uid: UID) => backendError(`event was not found by value ${uid}`, 'not_found');
export const calendarNotFound = () => backendError('calendar was not found by value ', 'not_found');
export const attendeeNotFound = () => backendError('attendee was not found by value ', 'not_found');
export const accessDenied = () => backendError('access denied', 'forbidden');
