import { RecurrenceRange, TutorialState } from '@quillon/calendar-api';
import { defaultFieldResolver, type GraphQLFieldResolver, isNullableType } from 'graphql';
import { backendError } from './backendError';
import { root } from './root';
import type { Session } from './session';

/**
 * Ways in which another calendar server may respond: with the series after a change of all its events, with e-mails in
 * mixed letter case, with null for everything that is empty, and with errors until the client has created the user.
 */
export const variants = ['series', 'capitals', 'nulls', 'unknown-user'] as const;

export type Variant = (typeof variants)[number];

/** How the variant "capitals" writes the e-mails of these types. All others keep theirs. */
const capitals: Record<string, (email: string) => string> = {
  Person: (email) => email.charAt(0).toUpperCase() + email.slice(1),
  Participant: (email) => email.toUpperCase(),
};

const isEmpty = (value: unknown): boolean => value === '' || (Array.isArray(value) && value.length === 0);

/** Returns the resolver for the fields of all types, which applies the chosen variants. */
export function createFieldResolver(chosen: readonly Variant[]): GraphQLFieldResolver<unknown, Session> {
  const has = (variant: Variant) => chosen.includes(variant);
  let isCreated = !has('unknown-user');

  return (source, args, session, info) => {
    const { fieldName, parentType, returnType } = info;
    if (!isCreated) {
      if (fieldName !== 'createUser') throw backendError('user not exists', 'not_found');
      isCreated = true;
      return Object.assign(session.user(), { tutorial: TutorialState.START_SCREEN });
    }
    const value = defaultFieldResolver(source, args, session, info);
    if (has('series') && fieldName === 'updateEvent' && args.recurrenceRange === RecurrenceRange.ALL) {
      return root.event({ eventUID: args.uri.uid, calendarUID: args.uri.calendar }, session);
    }
    if (has('capitals') && fieldName === 'email') {
      return capitals[parentType.name]?.(String(value)) ?? value;
    }
    if (has('nulls') && isNullableType(returnType)) {
      // Users who have just been created may not have any settings.
      return isEmpty(value) || parentType.name === 'User' ? null : value;
    }
    return value;
  };
}
