import type { World } from '../World';
import type { Exchange, Head, RouteResponse } from './exchange';

export interface Route {
  /** Name of the server in the request log. */
  server: string;
  method: 'GET' | 'POST' | 'PUT' | 'ANY';
  /** An exact path, or a pattern whose groups are passed to `respond`. */
  path: string | RegExp;
  /** The body may be too large for a string, so only its length is kept. */
  isUpload?: boolean;
  /** Parses a body that isn't JSON for the request log. */
  readBody?(text: string): unknown;
  respond(exchange: Exchange, world: World, groups: string[]): RouteResponse | Promise<RouteResponse>;
}

export interface RouteMatch {
  route: Route;
  groups: string[];
}

/** Returns the route of a request, or undefined if none matches both the path and the method. */
export function findRoute(routes: readonly Route[], { method, url }: Head): RouteMatch | undefined {
  for (const route of routes) {
    if (route.method !== 'ANY' && route.method !== method) continue;
    if (route.path === url.pathname) return { route, groups: [] };
    const match = route.path instanceof RegExp ? route.path.exec(url.pathname) : null;
    if (match) return { route, groups: match.slice(1).map(decodeURIComponent) };
  }
  return undefined;
}
