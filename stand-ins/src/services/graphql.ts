/*
 * Passes GraphQL requests to the back end once the caller is authenticated, always on behalf of
 * the back end's one user. Pages come with a session, by POST or GET, and apps with a token on a
 * path of their own. Both kinds of POST end in execute, which does no authentication itself, so a
 * route must do that first.
 */
import { type Exchange, fieldOf, json, jsonError, type RouteResponse } from '../http/exchange';
import type { Route } from '../http/Route';
import type { World } from '../World';
import { findSessionError, renewCsrf } from './session';

/**
 * Reports a refusal the GraphQL way, as an error in the body, so clients must look there and not
 * at the status.
 */
const failure = (message: string): RouteResponse => json({ errors: [{ message }] });

async function execute({ body, headers }: Exchange, { backend }: World): Promise<RouteResponse> {
  const query = fieldOf(body, 'query');
  if (typeof query !== 'string') return jsonError(400, 'the body has no "query"');
  // Compares the start only, so "application/json; charset=utf-8" is accepted too.
  if (!headers['content-type']?.startsWith('application/json'))
    return jsonError(415, 'the body must be JSON');
  // JSON clients may send null for variables and operationName; both null and a missing field
  // reach the back end as undefined.
  const result = await backend.execute({
    email: backend.userEmail,
    query,
    variables: (fieldOf(body, 'variables') ?? undefined) as Record<string, unknown> | undefined,
    operationName: (fieldOf(body, 'operationName') ?? undefined) as string | undefined,
  });
  return json(result.body, { status: result.status });
}

/** The calendar back end. Pages authenticate with the session cookie, apps with a token. */
export const graphql: Route[] = [
  {
    server: 'calendar',
    method: 'POST',
    path: '/graphql',
    respond(exchange, world) {
      const sessionError = findSessionError(exchange);
      if (sessionError) return failure(sessionError);
      // The header is optional, but if it is sent, it must name the signed-in user.
      const email = exchange.headers['x-email'];
      if (email && email !== world.backend.userEmail) return failure(`forbidden: ${email} is not signed in`);
      return execute(exchange, world);
    },
  },
  {
    server: 'calendar',
    method: 'GET',
    path: '/graphql',
    async respond(exchange, { backend }) {
      const sessionError = findSessionError(exchange);
      if (sessionError) return failure(sessionError);
      const query = exchange.url.searchParams.get('query') ?? '';
      // Finds the whole word anywhere in the query, so changes can't be made by GET.
      if (/\bmutation\b/.test(query)) return jsonError(405, 'mutations must be sent by POST');
      const { status, body } = await backend.execute({ email: backend.userEmail, query });
      // Unlike the POST routes, this one also sends a renewed CSRF cookie with the result.
      return json(body, { status, headers: { 'set-cookie': renewCsrf() } });
    },
  },
  {
    server: 'calendar',
    method: 'POST',
    path: '/oauth-api/calendar/graphql',
    respond: (exchange, world) =>
      world.tokens.allowsHeader(exchange.headers.authorization)
        ? execute(exchange, world)
        : failure('token_invalid'),
  },
];
