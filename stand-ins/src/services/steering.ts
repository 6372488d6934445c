/*
 * Resets a world, adds response overrides to it and serves its log over HTTP. Both POST routes
 * parse the body inside the callback given to `attempt`, so a validation error becomes a 400
 * response instead of escaping from the route. Parsing finishes before the world is called, so a
 * body that fails it leaves the world unchanged.
 */
import { variants as knownVariants, type WorldOptions } from '../calendar';
import { fieldOf, json, jsonError } from '../http/exchange';
import type { Route } from '../http/Route';
import { parseResponseOverride } from '../ResponseOverride';

const sets = ['default', 'empty', 'busy', 'new-user'];

function parseWorldOptions(body: unknown): WorldOptions {
  if (typeof body === 'string') throw new Error('the body must be a JSON object');
  // A null or undefined body has no keys and yields the defaults, while a misspelt field such as
  // "users" is rejected rather than ignored.
  const unknown = Object.keys(body ?? {}).find((name) => !['set', 'user', 'now', 'variants'].includes(name));
  if (unknown) throw new Error(`unknown field "${unknown}"`);
  const set = fieldOf(body, 'set') ?? 'default';
  const user = fieldOf(body, 'user') ?? {};
  const now = fieldOf(body, 'now');
  const variants = fieldOf(body, 'variants') ?? [];
  if (!sets.includes(String(set))) throw new Error(`"set" must be one of ${sets.join(', ')}`);
  if (typeof user !== 'object') throw new Error('"user" must be an object with the fields to change');
  // Only undefined counts as absent here: null would become the text "null", which is not a date,
  // and be rejected.
  if (now !== undefined && Number.isNaN(Date.parse(String(now)))) throw new Error('"now" is not a time');
  if (!Array.isArray(variants) || variants.some((name) => !knownVariants.includes(name))) {
    throw new Error(`"variants" must be a list of ${knownVariants.join(', ')}`);
  }
  // Without a time in the body, the result has no `now` key at all.
  return {
    set: set as WorldOptions['set'],
    user: user as Record<string, unknown>,
    variants,
    ...(now !== undefined && { now: new Date(String(now)) }),
  };
}

/** Runs a steering request. Responds with the error message if it is invalid. */
function attempt(run: () => void) {
  try {
    run();
    return json({ ok: true });
  } catch (error) {
    return jsonError(400, error instanceof Error ? error.message : String(error));
  }
}

/** Requests with which developers, end-to-end tests and scripts change a world and read its log. */
export const steering: Route[] = [
  {
    server: 'steering',
    method: 'POST',
    path: '/__stand-ins/reset',
    respond: ({ body }, world) => attempt(() => world.reset(parseWorldOptions(body))),
  },
  {
    server: 'steering',
    method: 'POST',
    path: '/__stand-ins/answer',
    respond: ({ body }, world) => attempt(() => world.addOverride(parseResponseOverride(body))),
  },
  {
    server: 'steering',
    method: 'GET',
    path: '/__stand-ins/log',
    respond: (_exchange, world) => json(world.log),
  },
];
