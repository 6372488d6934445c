/*
 * Classifies the device by its memory and processor count, combines that with the connection to
 * estimate the experience, and sends both with the raw values. Values that the browser doesn't
 * provide count as 0 and are left out.
 */
import { connection, pageNavigator } from '../platform/page';
import { type Metrics, systemSend } from '../timing/system';

const SLOW_CONNECTIONS = ['slow-2g', '2g', '3g'];

/** Reports how powerful the device is and whether to expect a good experience on it. */
export const measureDevice = (): void => {
  const { deviceMemory = 0, hardwareConcurrency = 0 } = pageNavigator;
  const isHighEnd = hardwareConcurrency > 4 || deviceMemory > 4;
  const isKnownAndLow = (value: number) => value > 0 && value <= 4;
  const isLowEnd = isKnownAndLow(hardwareConcurrency) || isKnownAndLow(deviceMemory);
  const isSlow = SLOW_CONNECTIONS.includes(connection?.effectiveType ?? '') || connection?.saveData === true;

  // High wins over low: 8 processors with 2 GB give "type_high", but still "exp_low". If both are
  // unknown, the type is "unk".
  const type = isHighEnd ? 'high' : isLowEnd ? 'low' : 'unk';
  const metrics: Metrics = {
    [`type_${type}`]: [0, 1],
    [`exp_${isLowEnd || isSlow ? 'low' : 'high'}`]: [0, 1],
    ...(deviceMemory ? { memory: [0, deviceMemory] as const } : {}),
    ...(hardwareConcurrency ? { hardware_concurrency: [0, hardwareConcurrency] as const } : {}),
  };
  systemSend('pk-device', 0, 1, metrics, 'raw');
};
