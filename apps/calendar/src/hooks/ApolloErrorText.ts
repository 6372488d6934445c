import { getGraphQLErrors, NETWORK_ERROR } from '../common/graphql/errors';

interface Failure {
  message: string;
}

/** Provides a message for the user that explains in one sentence why an operation failed. */
export abstract class ApolloErrorText {
  /** Message if there is no connection. */
  protected abstract readonly netWorkMessage: string;
  /** Message for any other failure. */
  protected abstract readonly defaultMessage: string;
  /** Messages for the user, keyed by the exact error message of the back end. */
  protected readonly gqlMessages: ReadonlyMap<string, string> = new Map();

  isNetworkError(error: Failure): boolean {
    return error.message === NETWORK_ERROR;
  }

  getGQLErrorMessage(error: Failure): string | null {
    const matchingError = getGraphQLErrors(error).find(({ message }) => this.gqlMessages.has(message));
    return (matchingError && this.gqlMessages.get(matchingError.message)) ?? null;
  }

  message(error?: Failure | null): string {
    if (!error) return this.defaultMessage;
    if (this.isNetworkError(error)) return this.netWorkMessage;
    return this.getGQLErrorMessage(error) ?? this.defaultMessage;
  }
}
