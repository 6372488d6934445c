import { nextFrame } from '../platform/nextFrame';
import { pageLocation } from '../platform/page';
import { create } from './create';
import { printAddon } from './printAddon';
import type { KeeperMeta, Unit } from './types';

export type Metrics = Record<string, readonly [start: number, end: number]>;

const isPrinting = pageLocation.href?.includes('pk-print') ?? false;

/** Collects the keeper's metrics. Prints them to the console if the page's URL contains "pk-print". */
export const system = create({ addons: isPrinting ? [printAddon({ badge: '🔅' })] : [] });

/** Writes one finished group into the shared tree, on the next frame. */
export const systemSend = (
  name: string,
  start: number,
  end: number,
  metrics: Metrics,
  unit?: Unit,
  meta?: KeeperMeta,
): void =>
  nextFrame(() => {
    const group = unit ? system.group(name, start, unit) : system.group(name, start);
    for (const [metric, [from, to]] of Object.entries(metrics)) group.add(metric, from, to);
    group.stop(end, meta);
  });
