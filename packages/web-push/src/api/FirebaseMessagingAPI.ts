import { describeError } from '../logging/errors';
import { logger, SILENT } from '../logging/logger';
import { sendMetric } from '../logging/metrics';
import { getReadyRegistration } from '../messaging/serviceWorker';
import type { PushAPIConfig } from '../options';
import { withDeadline } from '../withDeadline';
import { describeSubscription } from './describeSubscription';
import { getFirebaseSubscription } from './getFirebaseSubscription';
import { NOT_SUBSCRIBED, type PushAPI, type PushTokenRecord, type SubscribeConfig } from './PushAPI';

const logFailure = (step: string, failure: unknown): void =>
  logger().error('FirebaseMessagingAPI.unsubscribe', `push error ${step}`, describeError(failure), SILENT);

/** Whether a subscription with this key belongs to Firebase. If no key is configured, Firebase uses one of its own. */
export const isFirebaseKey = (applicationServerKey: string, { vapidKey }: PushAPIConfig): boolean =>
  vapidKey ? applicationServerKey === vapidKey : applicationServerKey !== '';

const requestSubscription = async (config: SubscribeConfig): Promise<PushTokenRecord> => {
  const { pushManager } = await getReadyRegistration();
  const current = await pushManager.getSubscription();
  if (!current || !isFirebaseKey((await describeSubscription(current)).applicationServerKey, config)) {
    if (!config.force) throw NOT_SUBSCRIBED;
    // Firebase's client would use a subscription with another key, but its pushes would never arrive.
    await current?.unsubscribe();
  }
  return getFirebaseSubscription(config);
};

/** Subscribes with a token of Firebase Cloud Messaging. */
export class FirebaseMessagingAPI implements PushAPI {
  subscribe(config: SubscribeConfig): Promise<PushTokenRecord> {
    return withDeadline(requestSubscription(config));
  }

  /** Never rejects. */
  async unsubscribe(config: PushAPIConfig): Promise<void> {
    const subscription = await this.subscribe({ ...config, force: false }).catch((failure) => {
      logFailure('subscribe', failure);
      sendMetric('push_pusherror_subscribe_in_unsubscribe');
    });
    try {
      if (subscription) await withDeadline(subscription.unsubscribe());
    } catch (failure) {
      logFailure('unsubscribe', failure);
      sendMetric('push_pusherror_unsubscribe');
    }
  }
}
