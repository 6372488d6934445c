import { coreLoggerDispatchIgnoredError } from 'core-logger/globalLogger';
import { noop } from '../platform/noop';
import { onPageEvent, pagePerformance } from '../platform/page';
import { safely } from '../platform/safely';
import { system } from '../timing/system';
import { getHostTag } from './getHostTag';
import { getProtocol, getResourceType, isMeasurable } from './resource';
import { sizeRange } from './sizeRange';

export interface TrafficOptions {
  /** Returns the name of the service that a URL belongs to. */
  from?: (url: string) => string;
  /** Called for every entry that is added to the totals. */
  onEntry?: (entry: PerformanceResourceTiming, type: string) => void;
}

const MINUTE = 60 * 1000;
const HOUR = 60 * MINUTE;

const PERIODS: readonly [period: string, delay: number][] = [
  ['1m', MINUTE],
  ['5m', 5 * MINUTE],
  ['10m', 10 * MINUTE],
  ['1h', HOUR],
  ['1d', 24 * HOUR],
];

const options: Required<TrafficOptions> = { from: getHostTag, onEntry: noop };

/** Entries read from the browser, but not yet added to the totals. */
let pending: PerformanceResourceTiming[] = [];

/** Entries whose sizes can't be trusted, kept for debugging. */
export const unmeasurableEntries: PerformanceResourceTiming[] = [];

// The sums below accumulate for as long as the page is open.
const totals = { encoded: 0, decoded: 0, transfer: 0, entries: 0, measurable: 0, transferred: 0 };
/** Encoded sizes by protocol, type, cache and service. */
const summary = new Map<string, number>();

const collectEntries = (type: 'navigation' | 'resource'): void => {
  pending.push(...((pagePerformance?.getEntriesByType?.(type) ?? []) as PerformanceResourceTiming[]));
};

/** Moves the recorded entries out of the browser's buffer, so that it has room and no entry is counted twice. */
const drain = (): void => {
  collectEntries('resource');
  pagePerformance?.clearResourceTimings?.();
};

const addToSummary = (key: string, size: number): void => {
  summary.set(key, (summary.get(key) ?? 0) + size);
};

const sumUp = (entry: PerformanceResourceTiming): void => {
  const { name = '', encodedBodySize = 0, decodedBodySize = 0, transferSize = 0, nextHopProtocol } = entry;
  const type = getResourceType(entry);
  const tag = options.from(name);
  const isCached = entry.transferSize !== undefined && transferSize < encodedBodySize;
  options.onEntry(entry, type);

  totals.entries++;
  totals.decoded += decodedBodySize;
  totals.encoded += encodedBodySize;
  if (transferSize > 0) {
    totals.transferred++;
    totals.transfer += transferSize;
  }
  if (!isMeasurable(entry, type)) {
    unmeasurableEntries.push(entry);
    return;
  }
  totals.measurable++;
  const key = `e-p-${getProtocol(nextHopProtocol)}-t-${type}`;
  const cachedKey = `${key}-c-${isCached ? 1 : 0}`;
  for (const part of [key, cachedKey, `${cachedKey}-f-${tag}`]) addToSummary(part, encodedBodySize);
};

/** Reports all traffic since the page was opened, under the name of a period. */
export const sendTraffic = (period: string): void => {
  drain();
  const entries = pending;
  pending = [];
  for (const entry of entries.reverse()) sumUp(entry);

  const { encoded, decoded, transfer } = totals;
  const metrics: [name: string, value: number][] = [
    ['encoded-size', encoded],
    ['decoded-size', decoded],
    ['transfer-size', transfer],
    [`encoded-size-s-${sizeRange(encoded)}`, encoded],
    [`transfer-size-s-${sizeRange(transfer)}`, transfer],
    ['summary-count', totals.entries],
    ['gzip-count', totals.measurable],
    ['transfer-count', totals.transferred],
    ['unmeasurable-count', unmeasurableEntries.length],
  ];
  for (const [key, size] of summary) metrics.push([`${key}-s-${sizeRange(size)}`, size]);

  const group = system.group(`pk-tfc-${period}`, 0, 'raw');
  for (const [name, value] of metrics) group.add(name, 0, value);
  group.stop(encoded);
};

const schedule = (): void => {
  collectEntries('navigation');
  drain();
  pagePerformance?.addEventListener?.('resourcetimingbufferfull', drain);
  onPageEvent('DOMContentLoaded', () => sendTraffic('dcl'), { capture: true });
  for (const [period, delay] of PERIODS) setTimeout(() => sendTraffic(period), delay);
};

/** Starts the traffic reports. Returns a function that sends the one for when the application is ready. */
export const initTraffic = (given?: TrafficOptions): (() => void) => {
  Object.assign(options, given);
  const canGet = typeof pagePerformance?.getEntriesByType === 'function';
  const canClear = typeof pagePerformance?.clearResourceTimings === 'function';
  if (!canGet || !canClear) {
    const message = `Resource Timing API (get: ${canGet}, clear: ${canClear})`;
    safely(() => coreLoggerDispatchIgnoredError('pk-tfc', message));
    return noop;
  }
  try {
    schedule();
  } catch {
    // Reports that couldn't be scheduled are skipped.
  }
  return () => sendTraffic('app-ready');
};
