import { logger } from '../logging/logger';
import type { PageMessage } from './messages';
import { getReadyRegistration } from './serviceWorker';

/** Posts a message once the page has a worker, and tells by `onPost` that it does. */
export const postToWorker = async (message: PageMessage, onPost?: () => void): Promise<void> => {
  const { active } = await getReadyRegistration();
  if (!active) return;
  onPost?.();
  active.postMessage(JSON.stringify(message));
};

/** Like `postToWorker`, with a log line. In a browser without service workers nothing happens. */
export const postWorkerMessage = (message: PageMessage): void => {
  postToWorker(message, () => logger().log('postWorkerMessage', message.type)).catch(() => {});
};
