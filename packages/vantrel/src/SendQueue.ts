import { diagnostics } from './diagnostics';
import { computeBatchSize, encodeComponent, toJson } from './encoding';
import { HitLog } from './HitLog';
import { copyRecord, deepMerge } from './records';
import type { PlainRecord, QueueConfig } from './types';

const MIN_TIMEOUT = 1000;

const QUERY_FIELDS = ['p', 'email', 'split', 'utm', 'r', 'pgid', 'o_ss', 'o_v'];
const NOT_IN_BODY = new Set([...QUERY_FIELDS, 'baseQuery']);

// Encoded brackets and comma of a JSON array. Their lengths and those of the records add up to the size of a batch, so
// that `push` doesn't have to measure the whole batch again.
const LIST_START = '%5B';
const LIST_END = '%5D';
const SEPARATOR = '%2C';
const LIST_SIZE = LIST_START.length + LIST_END.length;

interface Batch {
  /** Encoded JSON texts of the records. */
  records: string[];
  size: number;
}

const emptyBatch = (): Batch => ({ records: [], size: LIST_SIZE });

const sizeWith = (batch: Batch, size: number): number =>
  batch.size + size + (batch.records.length > 0 ? SEPARATOR.length : 0);

const append = (batch: Batch, record: string): void => {
  batch.size = sizeWith(batch, record.length);
  batch.records.push(record);
};

const stringifyIntervals = (intervals: object): string =>
  Object.entries(intervals)
    .map(([name, value]) => `${name}:${value}`)
    .join(',');

const stringifyBody = (body: PlainRecord): Record<string, string> => {
  const record: Record<string, string> = {};
  for (const name in body) {
    const value = body[name];
    if (typeof value === 'string') record[name] = value;
    else if (name === 'i' && typeof value === 'object' && value) record[name] = stringifyIntervals(value);
    else record[name] = toJson(value);
  }
  return record;
};

/** Caches encoded query values, because all hits of a page repeat the same few. */
const encodedValues = new Map<string, string>();

const encodeValue = (value: unknown): string => {
  const text = typeof value === 'string' ? value : toJson(value);
  let encoded = encodedValues.get(text);
  if (encoded === undefined) {
    encoded = encodeComponent(text);
    encodedValues.set(text, encoded);
  }
  return encoded;
};

/** Builds the query string that all hits of one request share. */
const buildQuery = (hit: PlainRecord): string => {
  let query = '';
  const add = (name: string, value: string): void => {
    query += `${query && '&'}${name}=${value}`;
  };
  for (const name of QUERY_FIELDS) {
    const value = hit[name];
    if (value !== null && value !== undefined && value !== '') add(name, encodeValue(value));
  }
  const { baseQuery } = hit;
  if (typeof baseQuery === 'object' && baseQuery) {
    for (const [name, value] of Object.entries(baseQuery).sort(([a], [b]) => (a < b ? -1 : 1))) {
      add(encodeComponent(name), encodeComponent(String(value)));
    }
  }
  return query;
};

/** The fields that go into the request's body. */
const pickBodyFields = (hit: PlainRecord): PlainRecord => {
  const body: PlainRecord = {};
  for (const name in hit) {
    const value = hit[name];
    if (value !== null && value !== undefined && !NOT_IN_BODY.has(name)) body[name] = value;
  }
  return body;
};

/** Groups hits by request URL into batches of limited size and posts them. Responses are ignored. */
export class SendQueue {
  readonly logger = new HitLog();
  private config: QueueConfig = {
    maxBatchSize: 60000,
    maxChunkSize: 4000,
    timeout: MIN_TIMEOUT,
    idle: false,
  };
  private configured = false;
  private batches = new Map<string, Batch[]>();
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor() {
    if (typeof window === 'undefined') return;
    const flush = () => this.process(true);
    window.addEventListener('beforeunload', flush);
    // iOS web views don't fire "beforeunload", and a hidden page may be terminated without any further event.
    window.addEventListener('pagehide', flush);
    window.addEventListener('visibilitychange', () => {
      if (document.visibilityState === 'hidden') flush();
    });
  }

  /** Only the first call can override settings. Later calls can only add missing ones. */
  setConfig(config: Partial<QueueConfig>): void {
    if (!this.configured) {
      this.configured = true;
      const timeout = Math.max(MIN_TIMEOUT, config.timeout || 0);
      this.config = deepMerge(this.config, config, { timeout }) as unknown as QueueConfig;
      return;
    }
    const isSettled = (name: string) => name in this.config;
    const settled = Object.keys(config).filter(isSettled);
    this.config = { ...config, ...this.config };
    if (settled.length > 0) {
      diagnostics.warning(
        `Queue config field(s) ${settled.join(', ')} are already set and can't be modified`,
      );
    }
  }

  getConfig(): QueueConfig {
    return copyRecord(this.config);
  }

  isIdle(): boolean {
    return this.config.idle;
  }

  push(baseUrl: string, hit: PlainRecord): void {
    const body = pickBodyFields(hit);
    this.logger.add(body);
    const url = `${baseUrl}/batch?${buildQuery(hit)}`;
    const { size, text } = computeBatchSize(stringifyBody(body));
    const { maxBatchSize, timeout } = this.config;
    if (size + 2 > maxBatchSize) {
      diagnostics.error(`Zorvan #${hit.uid} body is too long: ${text}`);
      return;
    }
    let batches = this.batches.get(url);
    if (!batches) {
      batches = [emptyBatch()];
      this.batches.set(url, batches);
    }
    let batch = batches.find((candidate) => sizeWith(candidate, size) <= maxBatchSize);
    if (!batch) {
      batch = emptyBatch();
      batches.push(batch);
    }
    append(batch, text);
    this.timer ??= setTimeout(() => this.process(), timeout);
  }

  /** Sends all pending hits. Set `beacon` if the page may be about to be unloaded. */
  process(beacon = false): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    const pendingBatches = this.batches;
    this.batches = new Map();
    for (const [url, batches] of pendingBatches) {
      for (const batch of batches) {
        // If the first record of a URL doesn't quite fit, `push` adds a batch for it and leaves the first one empty.
        if (batch.records.length > 0) this.send(url, batch, beacon);
      }
    }
  }

  private send(url: string, batch: Batch, beacon: boolean): void {
    if (this.config.idle) return;
    const data = `batch=${LIST_START}${batch.records.join(SEPARATOR)}${LIST_END}`;
    try {
      const canBeacon = typeof navigator !== 'undefined' && typeof navigator.sendBeacon === 'function';
      if (typeof XMLHttpRequest === 'undefined' && !canBeacon) {
        fetch(url, { method: 'POST', body: data }).catch(() => {});
        return;
      }
      // Browsers reject beacons while too much beacon data is pending.
      if (beacon && canBeacon && navigator.sendBeacon(url, data)) return;
      const request = new XMLHttpRequest();
      const { beforeSend } = this.config;
      if (beforeSend?.(request, { url, data, type: 'POST', async: true }) === false) {
        request.abort();
        return;
      }
      request.open('POST', url, true);
      request.withCredentials = true;
      // Don't set headers: most of them, such as a JSON content type, would cause a CORS preflight request.
      request.send(data);
    } catch (error) {
      diagnostics.error('vantrel.send failed:', error);
    }
  }
}
