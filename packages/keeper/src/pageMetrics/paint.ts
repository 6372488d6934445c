import { disconnect, observe } from '../platform/observe';
import { firstHidden } from '../platform/visibility';
import { type Metrics, systemSend } from '../timing/system';
import { getVitalsScore } from './getVitalsScore';

/** Reports the first paints, and calls back with the time of the first contentful paint. */
export const measurePaint = (onContentPainted: (time: number) => void): void => {
  const metrics: Metrics = {};
  const observer = observe('paint', ({ name, startTime }) => {
    if (startTime >= firstHidden()) return;
    metrics[name] = [0, startTime];
    if (name !== 'first-contentful-paint') return;
    metrics[`score_${getVitalsScore(startTime, 1000, 2500)}`] = [0, startTime];
    systemSend('pk-paint', 0, startTime, metrics);
    onContentPainted(startTime);
    disconnect(observer);
  });
};
