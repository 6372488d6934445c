import { parseRawHit } from './parseRawHit';
import { withoutEmpty } from './records';
import type { Config, MirrorOption, QueueConfig } from './types';
import { VantrelInstance } from './VantrelInstance';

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

const setConfig = (given: FacadeConfig): void => {
  const { verbose, pgid, split, utm, o_ss, o_v, baseQuery, beforeSend, timeout, idle } = given;
  shared.setConfig(
    withoutEmpty({
      verbose,
      pgid,
      split,
      utm,
      o_ss,
      o_v,
      baseQuery,
      vantrelZorvanUrl: given.vantrelZorvanUrl ?? given.VANTREL_ZORVAN_URL,
      zorvanPrefix: given.zorvanPrefix ?? given.ZorvanPrefix,
      gaTrackingId: given.gaTrackingId ?? given.GA_TRACKING_ID,
      defaultParams: given.defaultParams ?? withoutEmpty({ p: given.project, email: given.ActiveEmail }),
    }) as Partial<Config>,
  );
  shared.setQueueConfig(
    withoutEmpty({
      maxBatchSize: given.MAX_BATCH_SIZE,
      maxChunkSize: given.MAX_CHUNK_SIZE,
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
