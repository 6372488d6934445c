/*
 * Serves a host page for web pushes together with the servers it talks to. The page script is
 * bundled on request, and two service workers are offered: one that handles pushes and one that
 * stays silent. For RPC calls, a client with a session first fetches a token for one of the
 * accounts and then sends it with each change of helper flags. Push settings are kept in the
 * world, where the POST route saves them and the GET route finds them.
 */
import { fileURLToPath } from 'node:url';
import {
  type Exchange,
  escapeHtml,
  html,
  json,
  jsonError,
  type RouteResponse,
  script,
  style,
} from '../http/exchange';
import type { Route } from '../http/Route';
import { repository } from '../pages/Pages';
import type { World } from '../World';
import { readPageFile } from './pageFiles';
import { createFirstVisitCookies, hasSession } from './session';

/**
 * Tokens are issued with this scope and checked for it, so tokens issued for other scopes alone
 * don't open the helper routes.
 */
const RPC_SCOPE = 'push.rpc';

/** The mailboxes of one person, both signed in on the host page. */
const accountsOf = ({ backend }: World): string[] => [backend.userEmail, 'second.mailbox@example.com'];

/** Builds the page's script, which includes the push library and a Firebase client that doesn't need a server. */
async function buildPageScript(): Promise<string> {
  // Vite is loaded when the script is first requested, so starting the server doesn't have to wait
  // for it.
  const { build } = await import('vite');
  const file = (name: string) => fileURLToPath(new URL(`../push/${name}`, import.meta.url));
  // The bundle stays in memory, and the project's own Vite configuration is ignored. Both Firebase
  // packages resolve to the same local file. Without code splitting, everything ends up in one
  // chunk, which matters because a single file is served.
  const results = await build({
    configFile: false,
    root: fileURLToPath(repository),
    publicDir: false,
    logLevel: 'warn',
    resolve: { alias: { '@firebase/app': file('firebase.ts'), '@firebase/messaging': file('firebase.ts') } },
    build: {
      write: false,
      minify: false,
      modulePreload: false,
      rolldownOptions: { input: file('main.ts'), output: { codeSplitting: false } },
    },
  });
  // Vite returns one result or an array of them, so both are flattened to a list of outputs. The
  // first must be the script; an asset or an empty list is an error.
  const [page] = [results].flat().flatMap((result) => ('output' in result ? result.output : []));
  if (page?.type !== 'chunk') throw new Error('The push page was not built');
  return page.code;
}

const createWorkerRoute = (path: string, read: () => string | Promise<string>): Route => ({
  server: 'push',
  method: 'GET',
  path,
  // With "no-cache", the browser must revalidate its copy before using it, so a changed worker is
  // noticed.
  respond: async () => script(await read(), { headers: { 'cache-control': 'no-cache' } }),
});

/** An RPC response. Its status is part of the body. */
const envelope = (status: number, body: unknown): RouteResponse => json({ status, body });

/**
 * Lets Response do the parsing, which handles URL-encoded and multipart forms alike. It needs the
 * original content type, because that holds the multipart boundary; without a form type the
 * promise is rejected.
 */
const readForm = ({ text, headers }: Exchange): Promise<FormData> =>
  new Response(text, { headers: { 'content-type': headers['content-type'] ?? '' } }).formData();

/** Creates a route for changes of an account's helper flags, which are only validated. Their fields contain JSON. */
const createHelpersRoute = (
  path: string,
  areFieldsValid: (fields: (name: string) => unknown) => boolean,
): Route => ({
  server: 'rpc',
  method: 'POST',
  path,
  // Checks the session, the account, the token and then the fields, and the first failure decides
  // the answer. Nothing is stored on success.
  async respond(exchange, world) {
    if (!hasSession(exchange)) return envelope(403, 'nosdc');
    const form = await readForm(exchange);
    if (!accountsOf(world).includes(String(form.get('email')))) return envelope(403, 'email');
    if (!world.tokens.isValid(form.get('token'), RPC_SCOPE)) return envelope(403, 'token');
    // A missing field is read as null, so a removal without "indexes" fails the array check and
    // gets a 400.
    const isUnderstood = areFieldsValid((name) => JSON.parse(String(form.get(name) ?? 'null')));
    return isUnderstood ? envelope(200, {}) : envelope(400, 'fields');
  },
});

/** A host page with web pushes, its service workers, the project's RPC API and the push settings server. */
export const push: Route[] = [
  {
    server: 'push',
    method: 'GET',
    path: '/push/',
    // The accounts are inserted as one list separated by spaces, so an address must not contain
    // any.
    respond: async (exchange, world) =>
      html(
        (await readPageFile('push/index.html')).replace(
          '%ACCOUNTS%',
          escapeHtml(accountsOf(world).join(' ')),
        ),
        { headers: { 'set-cookie': createFirstVisitCookies(exchange) } },
      ),
  },
  {
    server: 'push',
    method: 'GET',
    path: '/push/push.css',
    respond: async () => style(await readPageFile('push/push.css')),
  },
  {
    server: 'push',
    method: 'GET',
    path: '/push/main.js',
    // Bundles anew on each request, so changes to the page or the library show after a reload.
    respond: async () => script(await buildPageScript()),
  },
  createWorkerRoute('/sw', () => readPageFile('push/worker.js')),
  createWorkerRoute(
    '/silent-sw',
    () => "addEventListener('message', () => {}); // It hears everything and never answers.",
  ),
  {
    server: 'rpc',
    method: 'GET',
    path: '/api/v1/push/token',
    respond(exchange, world) {
      if (!hasSession(exchange)) return envelope(403, 'nosdc');
      // A missing e-mail becomes an empty string and is refused like any other address that isn't
      // an account.
      const email = exchange.url.searchParams.get('email') ?? '';
      if (!accountsOf(world).includes(email)) return envelope(403, 'email');
      return envelope(200, { token: world.tokens.issue('Bearer', [RPC_SCOPE]) });
    },
  },
  createHelpersRoute(
    '/api/v1/helpers/update',
    (read) => Number.isInteger(read('index')) && typeof read('update') === 'object',
  ),
  createHelpersRoute('/api/v1/helpers/remove', (read) => Array.isArray(read('indexes'))),
  {
    server: 'push-settings',
    method: 'GET',
    path: '/push-settings',
    respond({ url }, { pushSettings }) {
      // An unknown subscription is reported by the 404 inside the envelope, like the statuses of
      // the RPC routes.
      const found = pushSettings.find(url);
      return found ? envelope(200, found) : envelope(404, { subscription_id: { error: 'not_exists' } });
    },
  },
  {
    server: 'push-settings',
    method: 'POST',
    path: '/push-settings',
    respond({ body }, { pushSettings }) {
      // Saving returns a message if the body is wrong, and that message becomes the 400 response.
      const wrong = pushSettings.save(body);
      return wrong ? jsonError(400, wrong) : envelope(200, {});
    },
  },
];
