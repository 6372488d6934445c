import { randomUUID } from 'node:crypto';
import {
  type Exchange,
  escapeHtml,
  html,
  inScript,
  jsonError,
  type RouteResponse,
  script,
} from '../http/exchange';
import type { Route } from '../http/Route';

/**
 * A session has three cookies: the portal's login; the calendar's own session, which "/sdc" renews for logged-in users;
 * and the CSRF token, which scripts can read, because POST requests must repeat it in a header.
 */
const LOGIN = 'portal_login';
const SESSION = 'calendar_session';
const CSRF = 'calendarapi_csrf';

const set = (name: string, value: string, scriptable = false) =>
  `${name}=${value}; Path=/; SameSite=Lax${scriptable ? '' : '; HttpOnly'}`;
const drop = (name: string) => `${name}=; Path=/; Max-Age=0`;

const createLoginCookies = () => [
  set(LOGIN, 'in'),
  set(SESSION, randomUUID()),
  set(CSRF, randomUUID(), true),
];

export const isSignedIn = ({ cookies }: Exchange): boolean => cookies[LOGIN] === 'in';

export const hasSession = ({ cookies }: Exchange): boolean => !!cookies[SESSION];

/** Returns cookies that sign in browsers on their first visit, because most users of the calendar are signed in. */
export const createFirstVisitCookies = ({ cookies }: Exchange): string[] =>
  cookies[LOGIN] ? [] : createLoginCookies();

export const renewCsrf = (): string => set(CSRF, randomUUID(), true);

/** Returns the error code with which the calendar rejects a page's request, or undefined if it accepts it. */
export function findSessionError(exchange: Exchange): string | undefined {
  const { method, cookies, headers } = exchange;
  if (!isSignedIn(exchange)) return 'no_auth';
  if (!cookies[SESSION]) return 'no_sdc';
  if (method === 'POST' && (!cookies[CSRF] || headers['x-csrf-token'] !== cookies[CSRF])) return 'csrf';
  return undefined;
}

/** Returns the URL to redirect to after a login. It is always on this server, whatever the request says. */
function returnAddress({ url }: Exchange): string {
  const page = url.searchParams.get('page') ?? '/';
  const address = URL.canParse(page, url) ? new URL(page, url) : url;
  return address.origin === url.origin ? address.href : url.origin;
}

const accountPage = (text: string, button: string, action: string): RouteResponse =>
  html(
    `<!doctype html><html lang="ru"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Вход</title><body style="font: 17px sans-serif; text-align: center; padding: 20vh 16px">
<p>${text}</p><form method="post" action="${escapeHtml(action)}"><button>${button}</button></form>`,
  );

export const session: Route[] = [
  {
    server: 'session',
    method: 'GET',
    path: '/sdc',
    respond(exchange) {
      const { url } = exchange;
      const callback = url.searchParams.get('JSONP_call') ?? url.searchParams.get('jsonp') ?? '';
      if (!/^[\w$.]+$/.test(callback)) return jsonError(400, 'JSONP_call or jsonp must be a function name');
      if (url.searchParams.get('from') !== url.origin) return jsonError(403, 'from is an unknown origin');
      const status = isSignedIn(exchange) ? 'ok' : 'no_auth';
      return script(`${callback}(${inScript({ status })})`, {
        headers: status === 'ok' ? { 'set-cookie': set(SESSION, randomUUID()) } : {},
      });
    },
  },
  {
    server: 'session',
    method: 'GET',
    path: /^\/account\/(?:login)?$/,
    respond: (exchange) =>
      isSignedIn(exchange)
        ? accountPage('Вы вошли в портал.', 'Выйти', '/account/logout')
        : accountPage(
            'Войдите, чтобы открыть календарь.',
            'Войти',
            exchange.url.pathname + exchange.url.search,
          ),
  },
  {
    server: 'session',
    method: 'POST',
    path: /^\/account\/(?:login)?$/,
    respond: (exchange) => ({
      status: 303,
      headers: { location: returnAddress(exchange), 'set-cookie': createLoginCookies() },
    }),
  },
  {
    server: 'session',
    method: 'POST',
    path: '/account/logout',
    respond: () => ({
      status: 303,
      headers: { location: '/account/', 'set-cookie': [set(LOGIN, 'out'), drop(SESSION), drop(CSRF)] },
    }),
  },
];
