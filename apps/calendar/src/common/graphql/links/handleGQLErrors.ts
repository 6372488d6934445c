import type { ApolloLink } from '@apollo/client/link';
import { ErrorLink } from '@apollo/client/link/error';
import { calvoLogger } from 'core-logger';
import { type Observable, of, throwError } from 'rxjs';
import { getGraphQLErrors } from '../errors';
import type { Forward, Operation, Result } from './types';

/**
 * Answers a failure whose text is known. The stream that it returns takes the place of the failed outcome;
 * without one, that outcome goes on to the caller.
 */
type GQLErrorHandler = (
  operation: Operation,
  forward: Forward,
  failedOutcome: Observable<Result>,
) => Observable<Result> | undefined;

/** A link that hands a failure to the handler when one of its GraphQL messages passes the test. */
export const handleGQLErrors = (test: (message: string) => boolean, handler: GQLErrorHandler): ApolloLink =>
  new ErrorLink(({ error, result, operation, forward }) => {
    const { operationName, variables } = operation;
    const graphQLErrors = getGraphQLErrors(error);
    calvoLogger.error(`Operation '${operationName}' error`, { variables, operationName, graphQLErrors });
    if (!graphQLErrors.some(({ message }) => test(message))) return undefined;
    return handler(operation, forward, result ? of(result) : throwError(() => error));
  });
