import { connection } from '../platform/page';
import { type Metrics, systemSend } from '../timing/system';

const NUMBERS = ['downlink', 'downlinkMax', 'rtt'] as const;

const sendConnection = (): void => {
  const metrics: Metrics = {};
  if (connection) {
    for (const name of NUMBERS) {
      const value = connection[name];
      // Most browsers don't provide all of these values, and `downlinkMax` can be infinite.
      if (Number.isFinite(value)) metrics[name] = [0, value as number];
    }
    metrics[`save_data_${connection.saveData === true}`] = [0, 1];
  }
  metrics[`effective_type_${connection?.effectiveType || 'unk'}`] = [0, 1];
  systemSend('pk-conn', 0, 1, metrics, 'raw');
};

/** Reports the network connection, now and whenever it changes. */
export const measureConnection = (): void => {
  sendConnection();
  connection?.addEventListener?.('change', sendConnection);
};
