import { type Config, type MetricName, type Params, type VantrelInstance, vantrel } from '@quillon/vantrel';
import { isRecord } from '../records';

type CounterConfig = Partial<Config>;

let counter: VantrelInstance | undefined;
/** Hits from before the page's first configuration; undefined after it. */
let pendingHits: { metricName: MetricName; params?: Params }[] | undefined = [];

/** A page can configure the counters before it loads the library. */
const readPageConfig = (): CounterConfig | undefined => {
  const { __GLOBAL_SW_BOX_CONFIG__: config } = globalThis as { __GLOBAL_SW_BOX_CONFIG__?: unknown };
  return isRecord(config) && isRecord(config.vantrel) ? config.vantrel : undefined;
};

/** Makes the library's own counter instance from the page's shared one. */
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

/** Sends "init" and then what has waited for the first configuration. Later calls do nothing. */
export const releasePendingHits = (): void => {
  const hits = pendingHits;
  if (!hits) return;
  pendingHits = undefined;
  sendMetric('init');
  for (const { metricName, params } of hits) sendMetric(metricName, params);
};
