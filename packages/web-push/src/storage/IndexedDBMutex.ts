import { describeError } from '../logging/errors';
import { logger } from '../logging/logger';
import { sendMetric } from '../logging/metrics';
import { SharedLock } from './SharedLock';

const createLock = (): SharedLock | undefined => {
  try {
    return new SharedLock('last_firebase_token_update');
  } catch {
    sendMetric('push_error_mutex_creation');
    return undefined;
  }
};

/** Lets only one page or worker of the origin at a time renew the push token. */
export class IndexedDBMutex {
  private readonly lock = createLock();

  /** Rejects without a reason, because the error has already been reported. */
  async protect(operation: () => Promise<unknown>): Promise<void> {
    const { lock } = this;
    if (!lock) {
      sendMetric('push_error_mutex_not_exists');
      return Promise.reject();
    }
    try {
      await lock.acquire();
      await operation();
      await lock.release();
    } catch (error) {
      sendMetric('push_error_mutex');
      logger().error('IndexedDBMutex.protect', describeError(error));
      await lock.release().catch(() => {});
      return Promise.reject();
    }
  }
}
