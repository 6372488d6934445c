import { CombinedGraphQLErrors } from '@apollo/client/errors';
import type { GraphQLFormattedError } from 'graphql';

export const NETWORK_ERROR = 'Network Error';

/** The server answered, but not with a GraphQL result. Without any answer the message is "Network Error". */
export class ResponseError extends Error {
  override name = 'ResponseError';

  constructor(
    message: string,
    /** 0 without an answer. */
    readonly status: number,
    readonly body: unknown,
  ) {
    super(message);
  }
}

/** A failed operation, whatever class of error it ended with. */
export interface OperationError<ExtraInfo = unknown> {
  /** The messages of the GraphQL errors, one a line; "Network Error" when no answer came. */
  message: string;
  graphQLErrors: readonly GraphQLFormattedError[];
  /** Free for whoever knows more about the failure. */
  extraInfo?: ExtraInfo;
}

export const getGraphQLErrors = (error: unknown): readonly GraphQLFormattedError[] =>
  CombinedGraphQLErrors.is(error) ? error.errors : [];

export const toOperationError = <ExtraInfo>(
  error: unknown,
  extraInfo?: ExtraInfo,
): OperationError<ExtraInfo> => ({
  message: error instanceof Error ? error.message : String(error),
  graphQLErrors: getGraphQLErrors(error),
  ...(extraInfo !== undefined && { extraInfo }),
});
