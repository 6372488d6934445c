import { GraphQLError } from 'graphql';

type RefusalType = 'invalid' | 'forbidden' | 'not_found' | 'unprocessable_entity';

/** An error as the back end reports it: clients compare the message and read the type. */
export function refusal(message: string, type: RefusalType): GraphQLError {
  return new GraphQLError(message, { extensions: { type } });
}

export const eventNotFound = () => refusal('event was not found by value ', 'not_found');
export const calendarNotFound = () => refusal('calendar was not found by value ', 'not_found');
export const attendeeNotFound = () => refusal('attendee was not found by value ', 'not_found');
export const accessDenied = () => refusal('access denied', 'forbidden');
