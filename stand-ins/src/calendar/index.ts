import type { EventAttach } from '@quillon/calendar-api';
import { execute, GraphQLError, type GraphQLFormattedError, parse, validate } from 'graphql';
import { backendError } from './backendError';
import { root } from './root';
import { schema } from './schema';
import type { Session } from './session';
import { createFieldResolver } from './variants';
import type { WorldPerson } from './world';
import { buildWorld, type WorldOptions } from './worlds/buildWorld';

export { publicCalendarIcons } from './publicCalendars';
export { variants } from './variants';
export type { WorldOptions };

export interface CalendarRequest {
  /** E-mail of the signed-in user. An empty string means the world's own user. */
  email: string;
  query: string;
  variables?: Record<string, unknown>;
  operationName?: string;
}

export interface CalendarResponse {
  status: number;
  body: { data?: unknown; errors?: GraphQLFormattedError[] };
}

export interface CalendarBackend {
  /** Runs a request as the signed-in user. Resolves with the status and body of the HTTP response. */
  execute(request: CalendarRequest): Promise<CalendarResponse>;
  /** All people whom the user can find, for the address book, the messenger's contacts and avatars. */
  people: WorldPerson[];
  userEmail: string;
  /** The files that the world's events have from the beginning. */
  attaches: EventAttach[];
}

function toErrorResponse(errors: readonly GraphQLError[]): CalendarResponse {
  return { status: 400, body: { errors: errors.map((error) => error.toJSON()) } };
}

/** A calendar server in memory, with a world of its own. */
export function createCalendarBackend(options: WorldOptions = {}): CalendarBackend {
  const { world, user } = buildWorld(options);
  const fieldResolver = createFieldResolver(options.variants ?? []);
  return {
    people: world.people,
    userEmail: user.email,
    attaches: world.events.flatMap(({ attaches }) => attaches),

    async execute({ email, query, variables, operationName }) {
      const session: Session = {
        world,
        email: email || user.email,
        user() {
          const found = world.users.get(session.email.toLowerCase());
          if (!found) throw backendError('user not exists', 'not_found');
          return found;
        },
        splits: new Map(),
        moves: new Map(),
        warnings: [],
      };
      let document: ReturnType<typeof parse>;
      try {
        document = parse(query);
      } catch (error) {
        return toErrorResponse([error instanceof GraphQLError ? error : new GraphQLError(String(error))]);
      }
      const validationErrors = validate(schema, document);
      if (validationErrors.length > 0) return toErrorResponse(validationErrors);

      const { data, errors = [] } = await execute({
        schema,
        document,
        rootValue: root,
        fieldResolver,
        contextValue: session,
        // As if sent over HTTP: dates are strings, and undefined fields are omitted.
        variableValues: JSON.parse(JSON.stringify(variables ?? {})),
        operationName,
      });
      const all = [...errors, ...session.warnings].map((error) => error.toJSON());
      if (data === undefined) return { status: 400, body: { errors: all } };
      return { status: 200, body: { data, ...(all.length > 0 && { errors: all }) } };
    },
  };
}
