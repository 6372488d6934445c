import type { TransportService } from '../../transport/TransportService';
import { GQL_PREFIX } from '../../transport/zorvans';
import { ResponseError } from '../errors';
import { type FetchOptions, type FetchResponse, lowerCaseNames, toFetchResponse } from './fetchResponse';

/** Sends a request with the session cookies. Resolves for any HTTP status. */
export async function sessionFetch(
  transport: Pick<TransportService, 'call'>,
  url: string,
  { method = 'GET', headers, body, signal }: FetchOptions = {},
): Promise<FetchResponse> {
  const { response, error } = await transport.call(GQL_PREFIX, {
    url,
    method,
    data: body,
    headers: lowerCaseNames(headers),
    signal,
    validateStatus: () => true,
  });
  // Components compare the message. The HTTP client's own error isn't passed on, because a caller might ignore the
  // error of a canceled request, and the load would never end.
  if (error) throw new ResponseError(error.message, 0, undefined);
  return toFetchResponse(response);
}
