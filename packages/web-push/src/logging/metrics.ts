import { type Config, type MetricName, type Params, type VantrelInstance, vantrel } from '@quillon/vantrel';
import { isRecord } from '../records';

type CounterConfig = Partial<Config>;

let counter: VantrelInstance | undefined;
/** Hits queued before the page's first configuration. Undefined afterwards. */
let pendingHits: { metricName: MetricName; params?: Params }[] | undefined = [];

/** A page can configure the counters before it loads the library. */
const readPageConfig = (): CounterConfig | undefined => {
  const { __GLOBAL_SW_BOX_CONFIG__: config } = globalThis as { __GLOBAL_SW_BOX_CONFIG__?: unknown };
  return isRecord(config) && isRecord(config.vantrel) ? config.vantrel : undefined;
};

/** Creates the library's own counter as a copy of the page's shared one. */
export const createCounter = (feature: string, given = readPageConfig()): void => {
  const config: CounterConfig = JSON.parse(JSON.stringify(given ?? {}));
  counter = vantrel.getInstanceCopy();
  counter.unsafeSetConfig({
    ...config,
    defaultParams: { p: config.defaultParams?.p ?? 'sw-box', t_feature: feature },
  });
};

export const getCounterConfig = (): CounterConfig => counter?.getConfig() ?? {};

export const sendMetric = (metricName: MetricName, params?: Params): void => {
  if (pendingHits) pendingHits.push({ metricName, params });
  else counter?.send(metricName, params);
};

/** Sends "init", then the queued hits. Does nothing when called again. */
export const releasePendingHits = (): void => {
  const hits = pendingHits;
  if (!hits) return;
  pendingHits = undefined;
  sendMetric('init');
  for (const { metricName, params } of hits) sendMetric(metricName, params);
};
