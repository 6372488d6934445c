/*
 * Turns one finished request into a group of metrics in the shared timing tree. A response, a
 * request object or a bare status is first reduced to the same `RequestFacts`, by `readRecord` or
 * `readStatus`, and `getMetrics` derives names and values from these alone. With `log5XX`, server
 * errors are reported before the group is opened, but only for objects, not for bare statuses. The
 * API status depends on the shared `apiSettings`, so a custom `parseStatus` must be set before the
 * requests it should read.
 */
import { system } from '../timing/system';
import { apiSettings } from './apiSettings';
import { readyStateName, reqScore, respLenType } from './classes';
import { prepareCategoryByURL } from './prepareCategoryByURL';
import { isServerError, report5XX, type Status } from './report5XX';
import { getResponseLength, type RequestObject } from './requestObject';

export interface ApiOptions {
  /**
   * Any truthy value adds an `e_` metric: a `TypeError` gives `e_TypeError`.
   */
  error?: unknown;
  /** Milliseconds. */
  duration?: number;
  /**
   * Takes precedence over the URLs of the request object and the response.
   */
  url?: string;
  /** Replaces the URL from which the category is derived; false for no category. */
  category?: string | false;
  /** Used if there is no request object from which to read the length. */
  responseLength?: number;
  /**
   * Used for a record without a status, if its request object has none either. Not read if a bare
   * status is passed.
   */
  status?: Status;
  /**
   * For a record, both the status parsed from the body and the record's own `status` win over this
   * value.
   */
  apiStatus?: Status;
  /** Reports server errors to the page's error logger. */
  log5XX?: boolean;
}

/** A response of an HTTP client or of `fetch`, or a request object. */
interface RequestRecord {
  xhr?: RequestObject;
  request?: RequestObject;
  duration?: number;
  status?: Status;
  readyState?: number;
  ok?: boolean;
  url?: string;
}

interface RequestFacts {
  duration: number;
  url: string | undefined;
  status: Status;
  apiStatus: Status;
  readyState: number;
  responseLength: number | undefined;
}

/**
 * Milliseconds. Only longer durations get an `s_` metric; 3000 itself gets none.
 */
const SLOW = 3000;

const isRecord = (value: unknown): value is RequestRecord => typeof value === 'object' && value !== null;

const getRequestObject = (record: RequestRecord): RequestObject | undefined => {
  // A response of `fetch` has a `status` but no `readyState`, so both are needed to recognise a
  // request object.
  const isRequestObject = record.status !== undefined && record.readyState !== undefined;
  return record.xhr || record.request || (isRequestObject ? (record as RequestObject) : undefined);
};

const readRecord = (record: RequestRecord, options: ApiOptions): RequestFacts => {
  const request = getRequestObject(record);
  const status = record.status ?? options.status ?? 'unk';
  // `||` treats 0 as missing: a duration of 0 becomes 1, and a request status of 0 gives way to
  // the record's. Without a request object, a record with `ok` counts as done (4), any other as
  // unset (0).
  return {
    duration: record.duration || options.duration || 1,
    url: options.url || request?.responseURL || record.url,
    status: request?.status || status,
    apiStatus: (apiSettings.parseStatus(record) || (record.status ?? options.apiStatus ?? status)) as Status,
    readyState: request?.readyState || (record.ok === undefined ? 0 : 4),
    responseLength: request ? getResponseLength(request) : options.responseLength,
  };
};

const readStatus = (status: Status, options: ApiOptions): RequestFacts => ({
  duration: options.duration || 1,
  url: options.url,
  status,
  apiStatus: options.apiStatus ?? status,
  readyState: 0,
  responseLength: options.responseLength,
});

const reportServerError = (record: RequestRecord, { url = '', status, apiStatus }: RequestFacts): void => {
  // One of the two is enough, e.g. HTTP 200 with an API status of 500.
  if (!isServerError(status) && !isServerError(apiStatus)) return;
  report5XX({ url, status, apiStatus, request: getRequestObject(record) });
};

const getErrorName = (error: unknown): string => (error instanceof Error && error.name) || String(error);

const getMetrics = (facts: RequestFacts, error: unknown): [name: string, value: number][] => {
  const { duration, status, apiStatus, readyState, responseLength } = facts;
  // `Number('unk')` is NaN, which fails both comparisons, so an unknown status is not a success.
  const isSuccessful = Number(status) >= 200 && Number(status) < 300;
  const metrics: [string, number][] = [['hit', duration]];
  if (readyState !== 4) metrics.push([`r_${readyStateName(readyState)}`, duration]);
  // Its value is a length in bytes, while the other metrics carry the duration. Length 0 adds
  // none.
  if (responseLength) metrics.push([`l_${respLenType(responseLength)}`, responseLength]);
  metrics.push([`h_${status}`, duration]);
  if (isSuccessful) metrics.push([`a_${apiStatus}`, duration]);
  if (duration > SLOW) metrics.push([`s_${reqScore(duration)}`, duration]);
  if (error) metrics.push([`e_${getErrorName(error)}`, duration]);
  return metrics;
};

/** Records the metrics of one request, given its response, its request object or only its HTTP status. */
export const api = (request: unknown, options: ApiOptions = {}): void => {
  // Null and undefined are not records and count as the status `unk`.
  const facts = isRecord(request)
    ? readRecord(request, options)
    : readStatus((request as Status | null | undefined) ?? 'unk', options);
  if (options.log5XX && isRecord(request)) reportServerError(request, facts);
  // An empty `category` falls back to the URL; only false skips the derivation.
  const category = options.category === false ? 'unk' : prepareCategoryByURL(options.category || facts.url);
  const group = system.group('pk-api', 0, true);
  // `api(503)` adds `x-unk-hit`, `x-unk-r_unset` and `x-unk-h_503`, each with the value 1.
  for (const [name, value] of getMetrics(facts, options.error)) group.add(`x-${category}-${name}`, 0, value);
  group.stop(facts.duration);
};
