/*
 * These operations read or create the signed-in user. Loading and registering share one selection,
 * so both yield a complete `User`, while the remaining queries select just a few fields and have
 * types narrowed to match.
 */
import { gql } from '../gql';
import type { User } from '../types';

/**
 * Has to cover every field of `User`: both response types that rely on it promise the whole type,
 * and a field left out here would be undefined without a compile error.
 */
const userFields = `
  email
  name
  workingDays
  workingTime { from to }
  timezone { name offset }
  tutorial
  features
`;

export interface UserData {
  user: User;
}

export const UserQuery = gql<UserData>(`query UserQuery { user { ${userFields} } }`);

export interface CreateUserData {
  createUser: User;
}

/** Registers the signed-in person as a user. Sent when the server responds with "user not exists". */
export const CreateUserMutation = gql<CreateUserData>(`mutation CreateUser { createUser { ${userFields} } }`);

export interface FeaturesData {
  user: Pick<User, 'features'>;
}

export const FeaturesQuery = gql<FeaturesData>('query FeaturesQuery { user { features } }');

export interface HiddenCalendarsUserData {
  user: Pick<User, 'email'>;
}

export const HiddenCalendarsUserQuery = gql<HiddenCalendarsUserData>(
  'query HiddenCalendarsUserQuery { user { email } }',
);

export interface DayGridUserData {
  user: { workingTime: { from: string }; timezone: { name: string } };
}

export const DayGridUserQuery = gql<DayGridUserData>(
  'query DayGridUserQuery { user { workingTime { from } timezone { name } } }',
);
