import { randomBytes } from 'node:crypto';
import { json } from '../http/exchange';
import type { Route } from '../http/Route';

/** Room links point to a host without a server, because the calendar only shows and opens them. */
const CALLS_ORIGIN = 'https://calls.localhost';

export const calls: Route[] = [
  {
    server: 'calls',
    method: 'POST',
    path: '/oauth-api/calls/api/v1/room',
    respond: ({ headers }, { tokens }) =>
      tokens.allowsHeader(headers.authorization, 'calls.api')
        ? json({
            url: `${CALLS_ORIGIN}/room/${randomBytes(6)
              .toString('hex')
              .replace(/.{4}(?=.)/g, '$&-')}`,
          })
        : json({ type: 'token_invalid' }, { status: 401 }),
  },
];
