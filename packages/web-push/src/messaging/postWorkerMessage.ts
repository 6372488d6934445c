import { logger } from '../logging/logger';
import type { PageMessage } from './messages';
import { getReadyRegistration } from './serviceWorker';

/** Posts a message as soon as the page has a worker. Calls `onPost` just before. */
export const postToWorker = async (message: PageMessage, onPost?: () => void): Promise<void> => {
  const { active } = await getReadyRegistration();
  if (!active) return;
  onPost?.();
  active.postMessage(JSON.stringify(message));
};

/** Like `postToWorker`, but logs the message type, and does nothing in browsers without service workers. */
export const postWorkerMessage = (message: PageMessage): void => {
  postToWorker(message, () => logger().log('postWorkerMessage', message.type)).catch(() => {});
};
