import type { RequestMessage } from './messages';
import { postWorkerMessage } from './postWorkerMessage';
import { getWorkerContainer } from './serviceWorker';

const TIMEOUT = 10_000;

/** Sends a request and resolves with the first message that `read` accepts. `read` must throw on all others. */
export const queryWorker = <Reply>(request: RequestMessage, read: (data: unknown) => Reply): Promise<Reply> =>
  new Promise((resolve, reject) => {
    const container = getWorkerContainer();
    const stop = (): void => {
      clearTimeout(timer);
      container.removeEventListener('message', receive);
    };
    const receive = ({ data }: MessageEvent): void => {
      try {
        resolve(read(data));
        stop();
      } catch {
        // Ignore messages that aren't the response.
      }
    };
    const timer = setTimeout(() => {
      stop();
      reject(new Error('timed out'));
    }, TIMEOUT);
    container.addEventListener('message', receive);
    postWorkerMessage(request);
  });
