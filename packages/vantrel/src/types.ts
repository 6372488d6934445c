export type PlainRecord = Record<string, unknown>;

export type Intervals = Record<string, number>;

/** Intervals as callers may pass them: a record, or text such as "open:2" and "close". */
export type IntervalsInput = Intervals | readonly string[] | string;

/** A hit, both as passed by callers and as completed by the client. */
export interface Params {
  /** Metric name. Overridden by the name that is passed to `send`. */
  t?: string;
  v?: number;
  i?: IntervalsInput;
  /** Project. */
  p?: string;
  email?: string;
  /** Put before the metric name. */
  t_feature?: string;
  /** Keeps the hit out of the data warehouse. */
  skipdwh?: boolean;
  dwh?: PlainRecord;
  /** Key and payload of the remote log; only sent together. */
  rlog?: string;
  rlog_message?: unknown;
  [field: string]: unknown;
}

export type MetricName = string | readonly string[];

/** `true` mirrors a hit to the configured analytics id, a text to that id. */
export type MirrorOption = boolean | string | null | undefined;

export interface MiddlewareResult {
  t: MetricName;
  params: Params;
  ga: MirrorOption;
}

export type Middleware = (name: MetricName, params: Params, ga: MirrorOption) => MiddlewareResult;

export interface Config {
  vantrelZorvanUrl: string;
  /** Page id. */
  pgid: string;
  /** Put before every metric name. */
  zorvanPrefix: string;
  /** Referrer. */
  r: string;
  defaultParams: Params;
  /** Split ids, separated and enclosed by "s": "s12s34s". */
  split?: string;
  utm?: string;
  /** Segments and version of the remote configuration. */
  o_ss?: unknown;
  o_v?: unknown;
  /** Additional query parameters of every request. */
  baseQuery?: PlainRecord;
  /** Experiment id. */
  expid?: unknown;
  gaTrackingId?: string;
  /** Writes every hit to the console. */
  verbose?: boolean;
  middlewares?: Middleware[];
}

export interface RequestSettings {
  url: string;
  data: string;
  type: 'POST';
  async: true;
}

export interface QueueConfig {
  /** Largest encoded size of one batch. */
  maxBatchSize: number;
  /** Unused. Kept for callers that still set it. */
  maxChunkSize: number;
  /** Time from the first pending hit to the request. In ms, at least 1000. */
  timeout: number;
  /** If true, nothing is sent. */
  idle: boolean;
  /** Called before each XMLHttpRequest, but not for beacons. Returning false cancels the request. */
  beforeSend?: (request: XMLHttpRequest, settings: RequestSettings) => unknown;
}
