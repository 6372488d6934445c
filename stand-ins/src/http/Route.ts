import type { World } from '../World';
import type { Answer, Exchange, Head } from './exchange';

export interface Route {
  /** Whom the request log names for it. */
  server: string;
  method: 'GET' | 'POST' | 'PUT' | 'ANY';
  /** A path as it stands, or a pattern whose groups are handed on. */
  path: string | RegExp;
  /** Its body may be larger than any text: only the length is taken. */
  isUpload?: boolean;
  /** How the log shows a body that is no JSON. */
  readBody?(text: string): unknown;
  answer(exchange: Exchange, world: World, groups: string[]): Answer | Promise<Answer>;
}

export interface RouteMatch {
  route: Route;
  groups: string[];
}

/** The route of a request. One whose path is known and whose method is not comes out as `undefined`, too. */
export function findRoute(routes: readonly Route[], { method, url }: Head): RouteMatch | undefined {
  for (const route of routes) {
    if (route.method !== 'ANY' && route.method !== method) continue;
    if (route.path === url.pathname) return { route, groups: [] };
    const match = route.path instanceof RegExp ? route.path.exec(url.pathname) : null;
    if (match) return { route, groups: match.slice(1).map(decodeURIComponent) };
  }
  return undefined;
}
