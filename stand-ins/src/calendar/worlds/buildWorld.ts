import { TutorialState, type User } from '@quillon/calendar-api';
import { people } from '../people';
import { addPublicCalendars } from '../publicCalendars';
import { signUp } from '../signUp';
import type { Variant } from '../variants';
import type { World } from '../world';
import { buildBusyWorld } from './busy';
import { buildDefaultWorld } from './defaultWorld';

export interface WorldOptions {
  set?: 'default' | 'empty' | 'busy' | 'new-user';
  /** Fields of the user to change, such as `features` or `tutorial`. */
  user?: Record<string, unknown>;
  /** The time around which the world is built. If set, the world's clock stands still. */
  now?: Date;
  /** Ways in which the server responds differently. */
  variants?: readonly Variant[];
  /** Origin of the file cloud with the events' attachments. */
  origin?: string;
}

/** Builds a named world around the current day. */
export function buildWorld({ set = 'default', user: changes, now, origin = '' }: WorldOptions): {
  world: World;
  user: User;
} {
  const world: World = {
    now: () => now?.getTime() ?? Date.now(),
    users: new Map(),
    people,
    calendars: [],
    events: [],
  };
  const user = signUp(world, {
    email: 'anna.sokolova@example.com',
    name: 'Анна Соколова',
    tutorial: set === 'new-user' ? TutorialState.START_SCREEN : TutorialState.COMPLETED,
    ...changes,
  });
  addPublicCalendars(world, user.timezone.name);
  if (set === 'default') buildDefaultWorld(world, user, origin);
  if (set === 'busy') buildBusyWorld(world, user);
  return { world, user };
}
