import { getGraphQLErrors, NETWORK_ERROR } from '../common/graphql/errors';

interface Failure {
  message: string;
}

/** Tells people in one sentence why an operation failed. */
export abstract class ApolloErrorText {
  /** There is no connection. */
  protected abstract readonly netWorkMessage: string;
  /** Any other failure. */
  protected abstract readonly defaultMessage: string;
  /** What to say for a message of the back end, which has to match it whole. */
  protected readonly gqlMessages: ReadonlyMap<string, string> = new Map();

  isNetworkError(error: Failure): boolean {
    return error.message === NETWORK_ERROR;
  }

  getGQLErrorMessage(error: Failure): string | null {
    const known = getGraphQLErrors(error).find(({ message }) => this.gqlMessages.has(message));
    return (known && this.gqlMessages.get(known.message)) ?? null;
  }

  message(error?: Failure | null): string {
    if (!error) return this.defaultMessage;
    if (this.isNetworkError(error)) return this.netWorkMessage;
    return this.getGQLErrorMessage(error) ?? this.defaultMessage;
  }
}
