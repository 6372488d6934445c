import { getReadyRegistration } from '../messaging/serviceWorker';
import { NOT_SUBSCRIBED, type SubscribeConfig } from './PushAPI';

interface PendingRequest {
  force: boolean;
  subscription: Promise<PushSubscription>;
}

let held: PushSubscription | undefined;
let pending: PendingRequest | undefined;

const findSubscription = async (force: boolean): Promise<PushSubscription> => {
  const { pushManager } = await getReadyRegistration();
  const existing = await pushManager.getSubscription();
  if (existing) return existing;
  if (!force) throw new Error(NOT_SUBSCRIBED);
  return pushManager.subscribe({ userVisibleOnly: true });
};

const start = (force: boolean): PendingRequest => {
  const request: PendingRequest = { force, subscription: findSubscription(force) };
  const finish = (subscription?: PushSubscription): void => {
    // After `clear`, or a later request, the answer is outdated.
    if (pending !== request) return;
    pending = undefined;
    held = subscription;
  };
  request.subscription.then(finish, () => finish());
  return request;
};

/** The page's one browser subscription, asked for once. */
export const browserSubscriptionCache = {
  get: async ({ force = false }: SubscribeConfig): Promise<PushSubscription> => {
    if (held) return held;
    // Who wants a subscription to be created cannot share the request of somebody who only looks for one.
    if (!pending || (force && !pending.force)) pending = start(force);
    return pending.subscription;
  },
  clear: (): void => {
    held = undefined;
    pending = undefined;
  },
};
