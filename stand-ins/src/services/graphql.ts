import { type Answer, type Exchange, fieldOf, json, refuse } from '../http/exchange';
import type { Route } from '../http/Route';
import type { World } from '../World';
import { refusalOf, renewCsrf } from './session';

const failure = (message: string): Answer => json({ errors: [{ message }] });

async function execute({ body, headers }: Exchange, { backend }: World): Promise<Answer> {
  const query = fieldOf(body, 'query');
  if (typeof query !== 'string') return refuse(400, 'the body holds no "query"');
  if (!headers['content-type']?.startsWith('application/json')) return refuse(415, 'the body is to be JSON');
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
    answer(exchange, world) {
      const refusal = refusalOf(exchange);
      if (refusal) return failure(refusal);
      const email = exchange.headers['x-email'];
      if (email && email !== world.backend.userEmail) return failure(`forbidden: ${email} is not signed in`);
      return execute(exchange, world);
    },
  },
  {
    server: 'calendar',
    method: 'GET',
    path: '/graphql',
    async answer(exchange, { backend }) {
      const refusal = refusalOf(exchange);
      if (refusal) return failure(refusal);
      const query = exchange.url.searchParams.get('query') ?? '';
      if (/\bmutation\b/.test(query)) return refuse(405, 'a mutation comes by POST');
      const { status, body } = await backend.execute({ email: backend.userEmail, query });
      return json(body, { status, headers: { 'set-cookie': renewCsrf() } });
    },
  },
  {
    server: 'calendar',
    method: 'POST',
    path: '/oauth-api/calendar/graphql',
    answer: (exchange, world) =>
      world.tokens.allowsHeader(exchange.headers.authorization)
        ? execute(exchange, world)
        : failure('token_invalid'),
  },
];
