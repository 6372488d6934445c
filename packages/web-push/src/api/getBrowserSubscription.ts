import { getReadyRegistration } from '../messaging/serviceWorker';
import { withDeadline } from '../withDeadline';
import { NOT_SUBSCRIBED, type SubscribeConfig } from './PushAPI';

let currentRequest: { force: boolean; subscription: Promise<PushSubscription> } | undefined;

const requestSubscription = async (force: boolean): Promise<PushSubscription> => {
  const { pushManager } = await getReadyRegistration();
  const existing = await pushManager.getSubscription();
  if (existing) return existing;
  if (!force) throw new Error(NOT_SUBSCRIBED);
  return pushManager.subscribe({ userVisibleOnly: true });
};

/**
 * Returns the browser's push subscription. Concurrent calls share one request. The result isn't cached beyond that,
 * because other pages also renew and end the subscription.
 */
export const getBrowserSubscription = ({ force = false }: SubscribeConfig): Promise<PushSubscription> => {
  // A call that may create a subscription can't share the request of one that only looks for it.
  if (currentRequest && (currentRequest.force || !force)) return currentRequest.subscription;
  const request = { force, subscription: withDeadline(requestSubscription(force)) };
  const finish = (): void => {
    if (currentRequest === request) currentRequest = undefined;
  };
  request.subscription.then(finish, finish);
  currentRequest = request;
  return request.subscription;
};
