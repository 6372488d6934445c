import { CombinedGraphQLErrors } from '@apollo/client/errors';
import type { GraphQLFormattedError } from 'graphql';

export const NETWORK_ERROR = 'Network Error';

/** Thrown if the response isn't a GraphQL result. If there was no response, the message is "Network Error". */
export class ResponseError extends Error {
  override name = 'ResponseError';

  constructor(
    message: string,
    /** 0 if there was no response. */
    readonly status: number,
    readonly body: unknown,
  ) {
    super(message);
  }
}

/** Describes a failed operation, regardless of the class of the error. */
export interface OperationError<ExtraInfo = unknown> {
  /** The messages of the GraphQL errors, one per line, or "Network Error" if there was no response. */
  message: string;
  graphQLErrors: readonly GraphQLFormattedError[];
  /** Additional details that depend on the operation. */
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
