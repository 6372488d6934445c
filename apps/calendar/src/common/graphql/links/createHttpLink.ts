/*
 * Turns a GraphQL operation into one JSON POST and emits the parsed answer as a single result, or
 * fails with a typed error. Each subscription starts a request of its own, so a link that forwards
 * the operation again gets a fresh one. The response is stored in the operation's context before
 * it is converted, so links further up can read its status and headers even if the conversion
 * throws.
 */
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { ApolloLink } from '@apollo/client/link';
import { print } from '@apollo/client/utilities';
import { isPlainObject } from 'es-toolkit';
import { Observable } from 'rxjs';
import type { OAuthService } from '../../oauth/types';
import type { TransportService } from '../../transport/TransportService';
import { NETWORK_ERROR, ResponseError } from '../errors';
import type { FetchOptions, FetchResponse } from './fetchResponse';
import { isGqlTokenError, oauthFetch } from './oauthFetch';
import { sessionFetch } from './sessionFetch';
import type { Operation, Result } from './types';

/** Keeps GraphQL errors regardless of the HTTP status, because other links retry operations by error message. */
function toResult({ status, body }: FetchResponse): Result {
  const result = isPlainObject(body) ? (body as Result) : undefined;
  // A 403 with `{"errors":[…]}` ends here, whereas a 502 with an HTML page has no result object
  // and becomes a ResponseError below.
  if (status >= 300 && result?.errors?.length) throw new CombinedGraphQLErrors(result);
  if (status >= 300) {
    throw new ResponseError(`Response not successful: Received status code ${status}`, status, body);
  }
  if (!result || !('data' in result || 'errors' in result)) {
    // Status 0 is below 300, so it passes both checks above and has to be told apart from a
    // malformed answer here.
    throw new ResponseError(status === 0 ? NETWORK_ERROR : 'Server response was malformed', status, body);
  }
  return result;
}

const toFetchOptions = ({ operationName, variables, query, getContext }: Operation): FetchOptions => ({
  method: 'POST',
  headers: { accept: '*/*', 'content-type': 'application/json', ...getContext().headers },
  // Includes variables that the document doesn't declare.
  body: JSON.stringify({ operationName, variables, query: print(query) }),
});

interface HttpLinkOptions {
  useOAuth: boolean;
  oauth: OAuthService;
  transport: Pick<TransportService, 'call'>;
}

/** Creates the terminating link of a chain, which sends operations over HTTP. */
export function createHttpLink({ useOAuth, oauth, transport }: HttpLinkOptions): ApolloLink {
  const sendRequest = (options: FetchOptions) =>
    useOAuth
      ? oauthFetch({ oauth, init: options, isTokenError: isGqlTokenError })
      : sessionFetch(transport, '/graphql', options);

  return new ApolloLink(
    (operation) =>
      new Observable((observer) => {
        const controller = new AbortController();
        const abort = () => controller.abort();
        const signal: AbortSignal | undefined = operation.getContext().fetchOptions?.signal;
        // A signal that is already aborted fires no further event, so the listener alone would
        // miss it.
        if (signal?.aborted) abort();
        signal?.addEventListener('abort', abort);

        // On a retry, the context still contains the previous response.
        operation.setContext({ response: undefined });
        sendRequest({ ...toFetchOptions(operation), signal: controller.signal })
          .then((response) => {
            operation.setContext({ response });
            observer.next(toResult(response));
            observer.complete();
          })
          .catch((error) => observer.error(error));

        // Also runs after completion, when the abort has nothing left to stop. A caller's signal
        // may outlive the operation, so the listener must go.
        return () => {
          signal?.removeEventListener('abort', abort);
          abort();
        };
      }),
  );
}
