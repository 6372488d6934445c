/*
 * Adapts the browser's own push subscription to `PushAPI`, with both methods going through a
 * request that concurrent callers share.
 */
import type { PushAPIConfig } from '../options';
import { withDeadline } from '../withDeadline';
import { getBrowserSubscription } from './getBrowserSubscription';
import type { PushAPI, SubscribeConfig } from './PushAPI';

/** Subscribes with a plain browser push subscription, without an application-server key. */
export class GCMPushAPI implements PushAPI {
  subscribe(config: SubscribeConfig): Promise<PushSubscription> {
    return getBrowserSubscription(config);
  }

  async unsubscribe(config: PushAPIConfig): Promise<void> {
    // Looks without `force`, so that nothing is created just to be ended; a failed lookup counts
    // as nothing to end.
    const subscription = await this.subscribe({ ...config, force: false }).catch(() => undefined);
    if (subscription) await withDeadline(subscription.unsubscribe());
  }
}
