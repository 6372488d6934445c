import { ApolloLink } from '@apollo/client/link';
import { OperationTypeNode } from 'graphql';
import { getCookie } from '../getCookie';

export const CSRF_COOKIE = 'calendarapi_csrf';
export const CSRF_HEADER = 'X-CSRF-Token';

declare global {
  interface Window {
    /** When the page last sent a mutation, in epoch ms. */
    lastMutationTimestamp?: number;
  }
}

/** Seconds since the last mutation was sent, or -1 if there was none. */
const getLastMutationAge = (): number =>
  window.lastMutationTimestamp === undefined
    ? -1
    : Math.ceil((Date.now() - window.lastMutationTimestamp) / 1000);

/**
 * Headers can't contain an address like "анна@почта.рф": the HTTP library would remove its letters. Without an e-mail,
 * the server identifies the user by the session.
 */
const toHeader = (email: string): string => (/^[\x20-\xff]*$/.test(email) ? email : '');

/** Sets the session headers each time an operation is sent, including retries. */
export const createHeadersLink = (email = ''): ApolloLink =>
  new ApolloLink((operation, forward) => {
    const isMutation = operation.operationType === OperationTypeNode.MUTATION;
    if (isMutation) window.lastMutationTimestamp = Date.now();
    operation.setContext(({ headers }) => ({
      headers: {
        ...headers,
        ...(!isMutation && { 'X-Last-Mutation-Age': String(getLastMutationAge()) }),
        [CSRF_HEADER]: getCookie(CSRF_COOKIE),
        'X-Email': toHeader(email),
      },
    }));
    return forward(operation);
  });
