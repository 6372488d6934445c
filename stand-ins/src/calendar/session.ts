import type { UID, User } from '@quillon/calendar-api';
import type { GraphQLError } from 'graphql';
import type { World } from './world';

/** One request: who asks, and what its fields leave for each other and for the answer. */
export interface Session {
  world: World;
  /** Throws while the signed-in person is not a user yet. */
  user(): User;
  email: string;
  /** Series that this request split, by their old uid: reminders sent with a split go to both parts. */
  splits: Map<UID, UID>;
  /** Occurrences that this request has moved with their series, by their old start, which its next fields name. */
  moves: Map<number, number>;
  /** Errors that stand beside a field's data instead of replacing it. */
  warnings: GraphQLError[];
}
