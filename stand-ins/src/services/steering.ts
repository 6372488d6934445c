import type { WorldOptions } from '../calendar';
import { parseForcedAnswer } from '../ForcedAnswer';
import { fieldOf, json, refuse } from '../http/exchange';
import type { Route } from '../http/Route';

const sets = ['default', 'empty', 'busy', 'new-user'];

function parseWorldOptions(body: unknown): WorldOptions {
  if (typeof body === 'string') throw new Error('the body is no JSON');
  const unknown = Object.keys(body ?? {}).find((name) => !['set', 'user', 'now'].includes(name));
  if (unknown) throw new Error(`unknown field "${unknown}"`);
  const set = fieldOf(body, 'set') ?? 'default';
  const user = fieldOf(body, 'user') ?? {};
  const now = fieldOf(body, 'now');
  if (!sets.includes(String(set))) throw new Error(`"set" is one of ${sets.join(', ')}`);
  if (typeof user !== 'object') throw new Error('"user" holds the fields to change');
  if (now !== undefined && Number.isNaN(Date.parse(String(now)))) throw new Error('"now" is no time');
  return {
    set: set as WorldOptions['set'],
    user: user as Record<string, unknown>,
    ...(now !== undefined && { now: new Date(String(now)) }),
  };
}

/** Runs a steering request. Responds with the error message if it is invalid. */
function attempt(run: () => void) {
  try {
    run();
    return json({ ok: true });
  } catch (error) {
    return refuse(400, error instanceof Error ? error.message : String(error));
  }
}

/** Requests with which developers, end-to-end tests and scripts change a world and read its log. */
export const steering: Route[] = [
  {
    server: 'steering',
    method: 'POST',
    path: '/__stand-ins/reset',
    answer: ({ body }, world) => attempt(() => world.reset(parseWorldOptions(body))),
  },
  {
    server: 'steering',
    method: 'POST',
    path: '/__stand-ins/answer',
    answer: ({ body }, world) => attempt(() => world.force(parseForcedAnswer(body))),
  },
  {
    server: 'steering',
    method: 'GET',
    path: '/__stand-ins/log',
    answer: (_exchange, world) => json(world.log),
  },
];
