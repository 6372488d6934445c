import { inTime } from '../inTime';
import { getReadyRegistration } from '../messaging/serviceWorker';
import { NOT_SUBSCRIBED, type SubscribeConfig } from './PushAPI';

let running: { force: boolean; subscription: Promise<PushSubscription> } | undefined;

const ask = async (force: boolean): Promise<PushSubscription> => {
  const { pushManager } = await getReadyRegistration();
  const existing = await pushManager.getSubscription();
  if (existing) return existing;
  if (!force) throw new Error(NOT_SUBSCRIBED);
  return pushManager.subscribe({ userVisibleOnly: true });
};

/**
 * The browser's push subscription. Those who want it at the same time share one request; nothing is kept after
 * it, because other pages renew and end the subscription, too.
 */
export const getBrowserSubscription = ({ force = false }: SubscribeConfig): Promise<PushSubscription> => {
  // Who wants a subscription to be created cannot share the request of somebody who only looks for one.
  if (running && (running.force || !force)) return running.subscription;
  const request = { force, subscription: inTime(ask(force)) };
  const finish = (): void => {
    if (running === request) running = undefined;
  };
  request.subscription.then(finish, finish);
  running = request;
  return request.subscription;
};
