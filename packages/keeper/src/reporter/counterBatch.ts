import type { Params } from '@quillon/vantrel';
import { nextFrame } from '../platform/nextFrame';
import type { KeeperMeta } from '../timing/types';
import { getVantrel } from './counterInstance';

/** Groups that also go to the data warehouse. */
const allowDwh = ['pk-app-ready', 'pk-paint', 'pk-lcp', 'pk-cls', 'pk-fid', 'pk-tbt', 'pk-tti'];

/** Maximum length of interval names in the counter service. */
const MAX_NAME_LENGTH = 32;
const RETRY_DELAY = 100;

interface BatchItem extends Params {
  t: string;
  v: number;
  i: Record<string, number>;
}

const pendingItems: BatchItem[] = [];
let isScheduled = false;

const createItem = (group: string, value: number, dwh: KeeperMeta['dwh']): BatchItem => ({
  t: group,
  v: value,
  i: {},
  ...(dwh ? { dwh } : {}),
  ...(dwh || allowDwh.includes(group) ? {} : { skipdwh: true }),
});

/** Sends all pending groups. With `force`, sends each of them immediately, in its own request. */
export const processing = (force?: boolean): void => {
  const counter = getVantrel();
  if (!counter) return;
  const items = pendingItems.splice(0);
  isScheduled = false;
  for (const item of items) {
    if (force === true) counter.sendImmediately(item.t, item);
    else counter.send(item.t, item);
  }
};

const schedule = (): void => {
  isScheduled = true;
  if (getVantrel()) nextFrame(() => processing());
  else setTimeout(schedule, RETRY_DELAY);
};

/**
 * Adds a value to its group's hit, which is sent on the next frame with all values added until then. Without a metric
 * name, sets the value of the group itself. Each record for the warehouse is sent in a hit of its own.
 */
export const vantrel = (value: number, group: string, metric?: string | false, meta?: KeeperMeta): void => {
  let item = pendingItems.filter(({ t }) => t === group).pop();
  if (!item || (item.dwh && meta?.dwh)) {
    item = createItem(group, value, meta?.dwh);
    pendingItems.push(item);
  }
  if (metric) item.i[metric.slice(0, MAX_NAME_LENGTH)] = value;
  else item.v = value;
  if (!isScheduled) schedule();
};
