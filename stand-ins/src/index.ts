import { once } from 'node:events';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import type { WorldOptions } from './calendar';
import {
  type Exchange,
  type Head,
  jsonError,
  type RouteResponse,
  readExchange,
  readHead,
} from './http/exchange';
import { findRoute, type Route, type RouteMatch } from './http/Route';
import { builtPages } from './pages/builtPages';
import { kitPath, type Pages } from './pages/Pages';
import { renderPage } from './pages/renderPage';
import { createOverrideResponse } from './ResponseOverride';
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

function send(response: ServerResponse, { status = 200, headers = {}, body }: RouteResponse): void {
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
  /** Returns the response of a service or the client's page, or undefined if the request is for neither. */
  async function getResponse(
    exchange: Exchange,
    match: RouteMatch | undefined,
    pagesPromise: Promise<Pages>,
  ): Promise<RouteResponse | undefined> {
    if (match) return match.route.respond(exchange, world, match.groups);
    if (!isClientPage(exchange)) return undefined;
    const { readClientPage } = await pagesPromise;
    return renderPage(await readClientPage(), exchange, mode === 'built');
  }

  async function handle(
    request: IncomingMessage,
    response: ServerResponse,
    pagesPromise: Promise<Pages>,
  ): Promise<void> {
    const head = readHead(request);
    const steeringMatch = findRoute(steering, head);
    const match = findRoute(routes, head);
    const exchange = await readExchange(request, head, match?.route.isUpload);
    if (steeringMatch)
      return send(response, await steeringMatch.route.respond(exchange, world, steeringMatch.groups));

    if (match) world.logRequest(match.route.server, exchange, match.route.readBody?.(exchange.text));
    else if (isClientPage(exchange) || isManifest(exchange)) world.logRequest('page', exchange);

    const forced = world.consumeOverride(exchange);
    if (forced?.drop) {
      await sleep(forced.delay ?? 0);
      return dropConnection(response);
    }
    const result =
      (forced && createOverrideResponse(forced)) ?? (await getResponse(exchange, match, pagesPromise));
    if (forced?.delay) await sleep(forced.delay);
    if (result) send(response, result);
    else if (!(await (await pagesPromise).serve(request, response))) {
      send(response, jsonError(404, `${exchange.method} ${exchange.url.pathname}: no such endpoint`));
    }
  }

  const server = createServer();
  // Only accept connections from this machine.
  server.listen(port, 'localhost');
  await once(server, 'listening');
  const actualPort = (server.address() as AddressInfo).port;
  const origin = `http://localhost:${actualPort}`;
  const world = new World(origin, { set });

  // Pages that are still open send requests immediately. Those for pages and files wait until these can be served.
  const pagesPromise =
    mode === 'built' ? Promise.resolve(builtPages()) : startDevelopment(server, actualPort);
  server.on('request', (request, response) => {
    handle(request, response, pagesPromise).catch((error: unknown) => {
      // The browser has aborted the request, for example because the user has cancelled an upload.
      if (request.destroyed && !request.complete) return;
      console.error(error);
      if (response.headersSent) response.destroy();
      else send(response, jsonError(500, String(error)));
    });
  });

  const pages = await pagesPromise;
  return {
    origin,
    port: actualPort,
    async close() {
      await pages.close();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}
