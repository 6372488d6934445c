import { once } from 'node:events';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import type { WorldOptions } from './calendar';
import { substituteOf } from './ForcedAnswer';
import { type Answer, type Exchange, type Head, readExchange, readHead, refuse } from './http/exchange';
import { findRoute, type Route, type RouteMatch } from './http/Route';
import { builtPages } from './pages/builtPages';
import { dressPage } from './pages/dressPage';
import { kitPath, type Pages } from './pages/Pages';
import { calls } from './services/calls';
import { cloud } from './services/cloud';
import { contacts } from './services/contacts';
import { fonts } from './services/fonts';
import { graphql } from './services/graphql';
import { host } from './services/host';
import { map } from './services/map';
import { oauth } from './services/oauth';
import { pictures } from './services/pictures';
import { portal } from './services/portal';
import { push } from './services/push';
import { session } from './services/session';
import { sinks } from './services/sinks';
import { steering } from './services/steering';
import { World } from './World';

export type { LogEntry } from './World';

export interface StandInOptions {
  /** 0 takes any free port. */
  port?: number;
  /** Whether to serve the client from source or from its build. */
  mode: 'development' | 'built';
  set?: WorldOptions['set'];
}

export interface StandIns {
  origin: string;
  port: number;
  close(): Promise<void>;
}

const routes: Route[] = [
  ...graphql,
  ...session,
  ...oauth,
  ...contacts,
  ...calls,
  ...cloud,
  ...pictures,
  ...fonts,
  ...sinks,
  ...host,
  ...map,
  ...portal,
  ...push,
];

/** The client is a single-page app, so its page answers all page requests that no other route matches. */
const isClientPage = ({ method, headers, url }: Head): boolean =>
  method === 'GET' && !!headers.accept?.includes('text/html') && !url.pathname.startsWith(kitPath);

/** Open pages request the manifest to detect a new build. */
const isManifest = ({ url }: Head): boolean => url.pathname === '/asset-manifest.json';

function send(response: ServerResponse, { status = 200, headers = {}, body }: Answer): void {
  response.writeHead(status, headers);
  response.end(body);
}

/** Closes the connection after the first byte, because browsers silently retry requests without any response. */
function dropConnection(response: ServerResponse): void {
  response.writeHead(200, { 'content-length': 2 });
  response.write(' ', () => response.destroy());
}

/** Vite is loaded only where it is needed. */
async function startDevelopment(server: Server, port: number): Promise<Pages> {
  const { developmentPages } = await import('./pages/developmentPages');
  return developmentPages(server, port);
}

/** Starts the client and all the services around it on one port. */
export async function startStandIns({ port = 0, mode, set }: StandInOptions): Promise<StandIns> {
  /** Returns the response of the stand-ins, or undefined if the request is for one of the client's files. */
  async function answer(
    exchange: Exchange,
    match: RouteMatch | undefined,
    starting: Promise<Pages>,
  ): Promise<Answer | undefined> {
    if (match) return match.route.answer(exchange, world, match.groups);
    if (!isClientPage(exchange)) return undefined;
    const { readClientPage } = await starting;
    return dressPage(await readClientPage(), exchange, mode === 'built');
  }

  async function handle(
    request: IncomingMessage,
    response: ServerResponse,
    starting: Promise<Pages>,
  ): Promise<void> {
    const head = readHead(request);
    const steer = findRoute(steering, head);
    const match = findRoute(routes, head);
    const exchange = await readExchange(request, head, match?.route.isUpload);
    if (steer) return send(response, await steer.route.answer(exchange, world, steer.groups));

    if (match) world.note(match.route.server, exchange, match.route.readBody?.(exchange.text));
    else if (isClientPage(exchange) || isManifest(exchange)) world.note('page', exchange);

    const forced = world.takeForced(exchange);
    if (forced?.drop) {
      await sleep(forced.delay ?? 0);
      return dropConnection(response);
    }
    const answered = (forced && substituteOf(forced)) ?? (await answer(exchange, match, starting));
    if (forced?.delay) await sleep(forced.delay);
    if (answered) send(response, answered);
    else if (!(await (await starting).serve(request, response))) {
      send(response, refuse(404, `${exchange.method} ${exchange.url.pathname}: nobody answers here`));
    }
  }

  const server = createServer();
  // Only accept connections from this machine.
  server.listen(port, 'localhost');
  await once(server, 'listening');
  const taken = (server.address() as AddressInfo).port;
  const origin = `http://localhost:${taken}`;
  const world = new World(origin, { set });

  // Pages that are still open send requests immediately. These wait until the files can be served.
  const starting = mode === 'built' ? Promise.resolve(builtPages()) : startDevelopment(server, taken);
  server.on('request', (request, response) => {
    handle(request, response, starting).catch((error: unknown) => {
      // The browser has aborted the request, for example because the user has cancelled an upload.
      if (request.destroyed && !request.complete) return;
      console.error(error);
      if (response.headersSent) response.destroy();
      else send(response, refuse(500, String(error)));
    });
  });

  const pages = await starting;
  return {
    origin,
    port: taken,
    async close() {
      await pages.close();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}
