import { GraphQLError } from 'graphql';

type RefusalType = 'invalid' | 'forbidden' | 'not_found' | 'unprocessable_entity';

/** Creates an error of the back end. Clients compare its message and read its type. */
export function refusal(message: string, type: RefusalType): GraphQLError {
  return new GraphQLError(message, { extensions: { type } });
}

export const eventNotFound = () => refusal('event was not found by value ', 'not_found');
export const calendarNotFound = () => refusal('calendar was not found by value ', 'not_found');
export const attendeeNotFound = () => refusal('attendee was not found by value ', 'not_found');
export const accessDenied = () => refusal('access denied', 'forbidden');
