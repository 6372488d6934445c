import { fieldOf } from './http/exchange';

interface Subscription {
  token: string;
  account: string;
  application: string;
  platform: string;
  /** 0: on; -1: off. */
  status: number;
}

const isSubscription = (value: unknown): value is Subscription =>
  ['token', 'account', 'application', 'platform'].every((name) => typeof fieldOf(value, name) === 'string') &&
  [0, -1].includes(fieldOf(value, 'status') as number);

/** Data of the push settings server: the accounts that get pushes, by push token. */
export class PushSettings {
  private readonly byToken = new Map<string, Subscription[]>();

  /** Replaces the accounts of each token in the list. Returns an error message if the list is invalid. */
  save(list: unknown): string | undefined {
    if (!Array.isArray(list) || !list.every(isSubscription)) return 'expected a list of subscriptions';
    for (const { token } of list) {
      this.byToken.set(
        token,
        list.filter((subscription) => subscription.token === token && subscription.status === 0),
      );
    }
    return undefined;
  }

  find({ searchParams }: URL): Subscription | undefined {
    const [token, account, application, platform] = ['token', 'email', 'application', 'platform'].map(
      (name) => searchParams.get(name),
    );
    return this.byToken
      .get(token ?? '')
      ?.find(
        (subscription) =>
          subscription.account === account &&
          subscription.application === application &&
          subscription.platform === platform,
      );
  }
}
