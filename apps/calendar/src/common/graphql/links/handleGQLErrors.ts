import type { ApolloLink } from '@apollo/client/link';
import { ErrorLink } from '@apollo/client/link/error';
import { calvoLogger } from 'core-logger';
import { type Observable, of, throwError } from 'rxjs';
import { getGraphQLErrors } from '../errors';
import type { Forward, Operation, Result } from './types';

/**
 * Handles a failed operation whose error message passed the test. The returned observable replaces the failed outcome.
 * If it returns undefined, the caller gets the failed outcome.
 */
type GQLErrorHandler = (
  operation: Operation,
  forward: Forward,
  failedOutcome: Observable<Result>,
) => Observable<Result> | undefined;

/** Creates a link that calls the handler if the message of one of the operation's GraphQL errors passes the test. */
export const handleGQLErrors = (test: (message: string) => boolean, handler: GQLErrorHandler): ApolloLink =>
  new ErrorLink(({ error, result, operation, forward }) => {
    const { operationName, variables } = operation;
    const graphQLErrors = getGraphQLErrors(error);
    calvoLogger.error(`Operation '${operationName}' error`, { variables, operationName, graphQLErrors });
    if (!graphQLErrors.some(({ message }) => test(message))) return undefined;
    return handler(operation, forward, result ? of(result) : throwError(() => error));
  });
