import type { UID, User } from '@quillon/calendar-api';
import type { GraphQLError } from 'graphql';
import type { World } from './world';

/** Context of one request: its user, and what its fields share with each other or add to the response. */
export interface Session {
  world: World;
  /** Throws if the signed-in person hasn't signed up for the calendar yet. */
  user(): User;
  email: string;
  /** New uids of series that this request has split, by old uid. Reminders in the same request apply to both parts. */
  splits: Map<UID, UID>;
  /** New starts of occurrences that this request has moved, by old start, which its later fields still use. */
  moves: Map<number, number>;
  /** Errors that are returned in addition to a field's data, not instead of it. */
  warnings: GraphQLError[];
}
