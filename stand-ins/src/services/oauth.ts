/*
 * Simulates a hidden OAuth login. The login page is meant for an iframe: it posts the outcome to
 * its parent window, with a fresh token if the session is signed in. That token then opens the
 * user info route, provided that the "userinfo" scope was requested.
 */
import { type Exchange, fieldOf, html, inScript, json, jsonError } from '../http/exchange';
import type { Route } from '../http/Route';
import { isSignedIn } from './session';

export const OAUTH_CLIENT_ID = '3b7d02c9e61f48a5b0d97e2c15f36a40';

/**
 * The redirect address must equal the server's origin exactly, so even a trailing slash is
 * refused.
 */
function findClientError({ url }: Exchange): string | undefined {
  if (url.searchParams.get('client_id') !== OAUTH_CLIENT_ID) return 'unknown client_id';
  if (url.searchParams.get('redirect_uri') !== url.origin) return 'redirect_uri is not registered';
  return undefined;
}

export const oauth: Route[] = [
  {
    server: 'oauth',
    method: 'GET',
    path: '/oauth/login',
    respond(exchange, { tokens }) {
      const { searchParams, origin } = exchange.url;
      // The state is itself a query string: "cid=7" gives 7. A missing cid becomes 0 and a text
      // becomes NaN, and both count as missing below, so 0 can't be used as a cid.
      const cid = Number(new URLSearchParams(searchParams.get('state') ?? '').get('cid'));
      // Each check gives undefined if it passes, so the chain stops at the first problem and
      // reports that one.
      const wrong =
        findClientError(exchange) ??
        (searchParams.get('response_type') === 'token' ? undefined : 'response_type must be "token"') ??
        (searchParams.get('mode') === 'hidden' ? undefined : 'only the mode "hidden" is supported') ??
        (cid ? undefined : 'state has no cid');
      if (wrong) return jsonError(400, wrong);

      const isConnected = isSignedIn(exchange);
      // Not being signed in is a regular outcome, not an error: the page still loads and posts a
      // null token.
      const status = isConnected ? 'connected' : 'not_authorized';
      const scopes = searchParams.get('scope')?.split(' ') ?? [];
      // Both messages repeat the cid, by which the receiver can match them to its request. "load"
      // is posted before "auth".
      const messages = [
        { cid, type: 'load', detail: { status } },
        {
          cid,
          type: 'auth',
          detail: { status, access_token: isConnected ? tokens.issue('Bearer', scopes) : null },
        },
      ];
      return html(`<!doctype html><meta charset="utf-8"><script>
for (const message of ${inScript(messages)}) parent.postMessage(JSON.stringify(message), ${inScript(origin)});
</script>`);
    },
  },
  {
    server: 'oauth',
    method: 'GET',
    path: '/oauth/userinfo',
    async respond(exchange, { tokens, backend }) {
      if (!tokens.isValid(exchange.url.searchParams.get('access_token'), 'userinfo')) {
        return json({ error: 'token_invalid' });
      }
      // Asks the calendar's back end, so the name and e-mail agree with what the calendar shows.
      const { body } = await backend.execute({ email: backend.userEmail, query: '{ user { email name } }' });
      return json(fieldOf(body.data, 'user') ?? { error: 'unknown user' });
    },
  },
];
