export type PlainRecord = Record<string, unknown>;

/** Interval names and their values. */
export type Intervals = Record<string, number>;

/** Forms in which callers may give intervals: a record, or texts such as "open:2" and "close". */
export type IntervalsInput = Intervals | readonly string[] | string;

/** One hit, as callers pass it and as the client completes it. */
export interface Params {
  /** Metric name; the name given to the call wins. */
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
  /** Split ids between "s" marks, such as "s12s34s". */
  split?: string;
  utm?: string;
  /** Segments and version of the remote configuration. */
  o_ss?: unknown;
  o_v?: unknown;
  /** Further query pairs of every request. */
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
  /** Kept for callers that set it; nothing depends on it. */
  maxChunkSize: number;
  /** Milliseconds from the first waiting hit to the request; at least 1000. */
  timeout: number;
  /** Nothing leaves the page. */
  idle: boolean;
  /** Sees every ordinary request first; a false result cancels it. */
  beforeSend?: (request: XMLHttpRequest, settings: RequestSettings) => unknown;
}
