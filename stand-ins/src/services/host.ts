import { escapeHtml, html, jsonError, plain } from '../http/exchange';
import type { Route } from '../http/Route';
import { pageFiles, readPageFile } from './pageFiles';

/** The host app: a page that shows the client in an iframe and implements the host's side of the bridge. */
export const host: Route[] = [
  {
    server: 'host',
    method: 'GET',
    path: '/host/',
    respond: async (_exchange, { backend }) =>
      html((await readPageFile('host/index.html')).replace('%EMAIL%', escapeHtml(backend.userEmail))),
  },
  ...pageFiles('host'),
  {
    server: 'host',
    method: 'POST',
    path: '/host/token',
    respond({ url: { searchParams } }, { tokens }) {
      const scheme = searchParams.get('scheme');
      if (scheme !== 'Bearer' && scheme !== 'KonvoToken') return jsonError(400, 'unknown token scheme');
      return plain(tokens.issue(scheme, ['calls.api', 'quillon.api.contacts_smart', 'userinfo']));
    },
  },
];
