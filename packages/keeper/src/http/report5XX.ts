/*
 * Turns a failed request into an error with a descriptive message and dispatches it to the core
 * logger with selected headers and the start of the response. The URL is masked first, and the
 * masked value serves both as the error's source and in the detail. If building the detail or
 * dispatching throws, that second error is dispatched instead, with the first as its detail.
 */
import { maskErrorText, maskText } from '@quillon-core/bridge/mask';
import { coreLoggerDispatchError, type ErrorRule, Tag } from 'core-logger/globalLogger';
import { safely } from '../platform/safely';
import { getResponseText, type RequestObject } from './requestObject';

export type Status = number | string;

const ERR_RULE: ErrorRule = { tag: Tag.API, category: '5XX', silent: true, log: true };

const REPORTED_HEADERS = [
  'content-type',
  'date',
  'x-host',
  'x-request-id',
  'x-qvx-json-status',
  'x-qvx-request-id',
];

const RESPONSE_MAX_LEN = 140;

/**
 * Text that isn't numeric converts to NaN and so counts as no server error.
 */
export const isServerError = (status: Status): boolean => Number(status) >= 500;

interface FailedRequest {
  url: string;
  status: Status;
  apiStatus: Status;
  request: RequestObject | undefined;
}

const getDetail = ({ url, status, apiStatus, request }: FailedRequest) => ({
  sender: 'api',
  url,
  status,
  apiStatus,
  headers:
    request && Object.fromEntries(REPORTED_HEADERS.map((name) => [name, request.getResponseHeader(name)])),
  response: request ? maskErrorText(getResponseText(request)).slice(0, RESPONSE_MAX_LEN) : '',
});

/** Reports a request that failed with a server error to the page's error logger. */
export const report5XX = (failed: FailedRequest): void => {
  const { status, apiStatus, request } = failed;
  const url = maskText(failed.url);
  const http = `[HTTP] ${request ? `${request.status} ${request.statusText}` : 'No XHR'}`;
  // HTTP 200 with API status 500 gives "[API] 500 ([HTTP] 200 OK)"; without a request, the inner
  // part is "[HTTP] No XHR".
  const message = isServerError(status) ? http : `[API] ${apiStatus} (${http})`;
  const error = Object.assign(new Error(message), { source: url, stack: '' });
  try {
    // `url` must follow the spread, otherwise the unmasked URL of `failed` would be reported.
    coreLoggerDispatchError(error, getDetail({ ...failed, url }), ERR_RULE);
  } catch (raised) {
    safely(() => coreLoggerDispatchError(raised, error, { category: 'api', tag: Tag.Core }));
  }
};
