import type { ApolloClient } from '@apollo/client';
import { CreateUserMutation, type User, UserQuery } from '@quillon/calendar-api';
import { ReplaySubject } from 'rxjs';
import { getGraphQLErrors, toOperationError } from '../graphql/errors';
import type { Logger } from '../logger/Logger';

export const isUserNotFoundError = (error: unknown): boolean =>
  getGraphQLErrors(error).some(({ message }) => message === 'user not exists');

/** Loads the signed-in user's record, which the logger and some other services wait for. */
export class UserService {
  /** Emits each loaded record. Late subscribers get the latest one. */
  readonly user = new ReplaySubject<User>(1);
  /** Whether the back end has responded to a creation. If it refused to create the user, a retry would fail too. */
  private hasCreationResponse = false;
  private loading: Promise<User | undefined> | undefined;

  constructor(
    private readonly client: ApolloClient,
    private readonly logger: Pick<Logger, 'sendWithoutQueue'>,
  ) {}

  /**
   * Resolves with undefined if the record can't be loaded, which is counted here. Concurrent calls share one result,
   * because a new user would be created twice otherwise.
   */
  fetch(): Promise<User | undefined> {
    this.loading ??= this.load().finally(() => {
      this.loading = undefined;
    });
    return this.loading;
  }

  private async load(): Promise<User | undefined> {
    try {
      const { data } = await this.client.query({ query: UserQuery });
      return this.publish(data?.user);
    } catch (error) {
      if (!isUserNotFoundError(error)) return this.countFailure('get_user_error', error);
      return this.hasCreationResponse ? undefined : this.createUser();
    }
  }

  async createUser(): Promise<User | undefined> {
    try {
      const { data } = await this.client.mutate({ mutation: CreateUserMutation });
      this.hasCreationResponse = true;
      return this.publish(data?.createUser);
    } catch (error) {
      this.hasCreationResponse ||= getGraphQLErrors(error).length > 0;
      return this.countFailure('create_user_error', error);
    }
  }

  private publish(user: User | undefined): User {
    if (!user) throw new Error('The answer holds no user');
    this.user.next(user);
    return user;
  }

  /** Bypasses the counter queue, which waits for the feature list: after this failure, that list won't arrive. */
  private countFailure(label: string, error: unknown): undefined {
    this.logger.sendWithoutQueue(label, {
      rlog: 'calendar_user_err',
      rlog_message: { error: toOperationError(error) },
    });
  }
}
