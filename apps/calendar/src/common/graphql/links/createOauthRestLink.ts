import { ApolloLink } from '@apollo/client/link';
import { defer } from 'rxjs';
import type { OAuthRequestConfig, OAuthService, TokenErrorTest } from '../../oauth/types';
import { getOauthApiBase } from '../../pageGlobals/getOauthApiBase';
import { NETWORK_ERROR, ResponseError } from '../errors';
import { oauthFetch } from './oauthFetch';
import { pickSelection, readRestOperation } from './restOperation';

const MAX_RETRY = 3;
const CALLS_PATH = '/calls/api/v1/room';

export const isCallsTokenError: TokenErrorTest = ({ error }) => error?.response?.status === 401;

const isBodyTokenError: TokenErrorTest = ({ response }) =>
  (response?.data as { status?: unknown } | null | undefined)?.status === 403;

/** Returns the test that recognizes a rejected token in the responses of the API at this URL. */
export const getTokenValidationByURI = (uri: string): TokenErrorTest =>
  uri.includes(CALLS_PATH) ? isCallsTokenError : isBodyTokenError;

/** Returns where the API at this URL expects the token. */
export const getAuthTypeByURI = (uri: string): NonNullable<OAuthRequestConfig['authorizationType']> => {
  const isCloud = Boolean(window.CLOUD_URL) && uri.includes(window.CLOUD_URL!);
  return isCloud || uri.includes(CALLS_PATH) ? 'header' : 'param';
};

/** Turns operations with the directive `@rest` into signed requests to the OAuth APIs, the messenger or the cloud. */
export function createOauthRestLink(oauth: OAuthService): ApolloLink {
  const base = getOauthApiBase();
  const endpoints: Record<string, string | undefined> = {
    base,
    konvo: window.KONVO_API_URL,
    cloud: window.CLOUD_URL,
  };

  return new ApolloLink(({ query, variables }) =>
    defer(async () => {
      const { field, endpoint = 'base', path, method, body } = readRestOperation(query, variables);
      const url = `${endpoints[endpoint] ?? base}${path}`;
      const response = await oauthFetch({
        oauth,
        init: {
          method,
          headers: { accept: 'application/json' },
          body: method === 'GET' ? undefined : JSON.stringify(body ?? {}),
        },
        url,
        isTokenError: getTokenValidationByURI(url),
        authorizationType: getAuthTypeByURI(url),
        maxRetry: MAX_RETRY,
      });
      if (response.status === 0) throw new ResponseError(NETWORK_ERROR, 0, undefined);
      const name = field.alias?.value ?? field.name.value;
      return { data: { [name]: pickSelection(response.body, field.selectionSet) } };
    }),
  );
}
