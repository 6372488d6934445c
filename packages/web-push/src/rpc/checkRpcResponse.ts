import { serializeError } from '../logging/errors';
import { logger } from '../logging/logger';
import { sendMetric } from '../logging/metrics';
import { valueAt } from '../records';
import { metricPathKey } from './metricPathKey';

/** Maximum length of an interval's name in a counter. */
const MAX_KEY_LENGTH = 32;

/** `address` is logged, so it must not contain credentials. */
export const reportRpcFailure = (address: string, failure: unknown): void => {
  sendMetric('push_rpc_fail');
  logger().error('Push rpc failed', { url: address, type: 'json', reason: serializeError(failure) });
};

/** Parses a response, and counts it or its failure. */
export const checkRpcResponse = async (
  address: string,
  responsePromise: Promise<Response>,
): Promise<unknown> => {
  try {
    const response = await responsePromise;
    const envelope: unknown = await response.json();
    const status = valueAt(envelope, 'status');
    const room = MAX_KEY_LENGTH - `status__${status}`.length;
    sendMetric('push_rpc', {
      i: {
        [`status_rpc_${status}`]: 1,
        [`status_http_${response.status}`]: 1,
        [`status_${metricPathKey(address, room)}_${status}`]: 1,
      },
    });
    return envelope;
  } catch (failure) {
    reportRpcFailure(address, failure);
    throw failure;
  }
};
