import { nextFrame } from '../platform/nextFrame';
import { pageLocation } from '../platform/page';
import { create } from './create';
import { printAddon } from './printAddon';
import type { KeeperMeta, Unit } from './types';

/** Names of sub-metrics with their start and end. */
export type Metrics = Record<string, readonly [start: number, end: number]>;

const isPrinting = pageLocation.href?.includes('pk-print') ?? false;

/** The tree into which all metrics of the keeper go. "pk-print" in the page's address prints them. */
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
