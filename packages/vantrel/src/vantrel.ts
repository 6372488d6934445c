/*
 * Wraps one shared `VantrelInstance` in a function that can be called with a hit as text and that
 * also carries the instance's methods. `setConfig` accepts current and old key names and divides
 * them between the instance and its queue. Text hits pass through `parseRawHit` and then take the
 * same two send methods as structured ones. The methods are bound to the instance, so callers may
 * detach them.
 */
import { parseRawHit } from './parseRawHit';
import { withoutEmpty } from './records';
import type { Config, MirrorOption, QueueConfig } from './types';
import { VantrelInstance } from './VantrelInstance';

/**
 * `setConfig` copies named fields one by one, so a key left out here, such as `expid`, is also
 * dropped at run time.
 */
type SettableConfig = Omit<Config, 'r' | 'expid' | 'middlewares'>;

/** Configuration keys that older pages still use. */
export interface OldConfig {
  VANTREL_ZORVAN_URL: string;
  ZorvanPrefix: string;
  GA_TRACKING_ID: string;
  project: string;
  ActiveEmail: string;
  MAX_BATCH_SIZE: number;
  MAX_CHUNK_SIZE: number;
}

export type FacadeConfig = Partial<
  SettableConfig & OldConfig & Pick<QueueConfig, 'beforeSend' | 'timeout' | 'idle'>
>;

const shared = new VantrelInstance();

const setConfig = (config: FacadeConfig): void => {
  const { verbose, pgid, split, utm, o_ss, o_v, baseQuery, beforeSend, timeout, idle } = config;
  // Fields that the caller left out are removed instead of being passed as undefined. A current
  // key wins over its old counterpart unless it is null or undefined. If `defaultParams` is given,
  // `project` and `ActiveEmail` are ignored altogether, not merged into it.
  shared.setConfig(
    withoutEmpty({
      verbose,
      pgid,
      split,
      utm,
      o_ss,
      o_v,
      baseQuery,
      vantrelZorvanUrl: config.vantrelZorvanUrl ?? config.VANTREL_ZORVAN_URL,
      zorvanPrefix: config.zorvanPrefix ?? config.ZorvanPrefix,
      gaTrackingId: config.gaTrackingId ?? config.GA_TRACKING_ID,
      defaultParams: config.defaultParams ?? withoutEmpty({ p: config.project, email: config.ActiveEmail }),
    }) as Partial<Config>,
  );
  // Just null and undefined are removed, so `idle: false` and `timeout: 0` still reach the queue.
  shared.setQueueConfig(
    withoutEmpty({
      maxBatchSize: config.MAX_BATCH_SIZE,
      maxChunkSize: config.MAX_CHUNK_SIZE,
      beforeSend,
      timeout,
      idle,
    }) as Partial<QueueConfig>,
  );
};

const sendRaw = (raw: string, options: { immediately?: boolean; ga?: MirrorOption } = {}): void => {
  const { name, params } = parseRawHit(raw);
  const { immediately, ga } = options;
  if (immediately) shared.sendImmediately(name, params, ga);
  else shared.send(name, params, ga);
};

/** The page's counter client. When called as a function, it parses and sends a hit given as text. */
export const vantrel = Object.assign(sendRaw, {
  setConfig,
  getConfig: shared.getConfig.bind(shared),
  addSplit: shared.addSplit.bind(shared),
  unsafeSetConfig: shared.unsafeSetConfig.bind(shared),
  setQueueConfig: shared.setQueueConfig.bind(shared),
  getQueueConfig: shared.getQueueConfig.bind(shared),
  getTotalSended: shared.getTotalSended.bind(shared),
  send: shared.send.bind(shared),
  sendImmediately: shared.sendImmediately.bind(shared),
  getInstanceCopy: shared.getInstanceCopy.bind(shared),
  addMiddleware: shared.addMiddleware.bind(shared),
  removeMiddleware: shared.removeMiddleware.bind(shared),
});

export type Vantrel = typeof vantrel;
