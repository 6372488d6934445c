import type { OAuthRequestConfig, OAuthService, TokenErrorTest } from '../../oauth/types';
import { getOauthApiBase } from '../../pageGlobals/getOauthApiBase';
import type { GqlResponseBody } from '../../transport/gqlStatus';
import { GQL_PREFIX } from '../../transport/zorvans';
import {
  emptyResponse,
  type FetchOptions,
  type FetchResponse,
  lowerCaseNames,
  toFetchResponse,
} from './fetchResponse';

export const isGqlTokenError: TokenErrorTest = ({ response, error }) => {
  if (error?.response?.status === 401) return true;
  const errors = (response?.data as GqlResponseBody | null | undefined)?.errors;
  return Array.isArray(errors) && errors.some(({ message }) => /token_invalid|no_auth/.test(message ?? ''));
};

interface OAuthFetchConfig
  extends Pick<OAuthRequestConfig, 'isTokenError' | 'authorizationType' | 'maxRetry'> {
  oauth: OAuthService;
  init?: FetchOptions;
  /** Default: the calendar back end under the OAuth API base. */
  url?: string;
}

/** Sends a request signed with the OAuth token. If the server rejects the token, renews it and retries the request. */
export async function oauthFetch({
  oauth,
  init: { method = 'POST', headers, body, signal } = {},
  url = `${getOauthApiBase()}/calendar/graphql`,
  ...rest
}: OAuthFetchConfig): Promise<FetchResponse> {
  const response = await oauth.request({
    ...rest,
    endpoint: '',
    method,
    apiPrefix: GQL_PREFIX,
    headers: lowerCaseNames(headers),
    clientConfig: { url, data: body, signal },
  });
  const fetchResponse = toFetchResponse(response);
  return fetchResponse.body === undefined ? emptyResponse : fetchResponse;
}
