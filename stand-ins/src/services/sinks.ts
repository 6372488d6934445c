import { json, jsonError, parseBody } from '../http/exchange';
import type { Route } from '../http/Route';

/** Parses counter records for the request log. Returns an error message if the service would drop the batch. */
export function parseBatch(text: string): Record<string, string>[] | string {
  if (!text.startsWith('batch=')) return 'the body must begin with "batch="';
  try {
    const records: unknown = JSON.parse(decodeURIComponent(text.slice('batch='.length)));
    if (!Array.isArray(records) || records.length === 0) return 'the batch must be a list of records';
    const isRecord = (record: object) => Object.values(record).every((value) => typeof value === 'string');
    if (!records.every(isRecord)) return 'every value of a record must be a string';
    if (!records.every((record) => record.t)) return 'a record has no name (t)';
    return records;
  } catch (error) {
    return String(error);
  }
}

/** An error report has one JSON value per line. */
const parseEnvelope = (text: string): unknown => text.split('\n').filter(Boolean).map(parseBody);

/** Endpoints for counters and error reports, which are only written to the request log. */
export const sinks: Route[] = [
  {
    server: 'counters',
    method: 'POST',
    path: '/counters/batch',
    readBody: parseBatch,
    respond({ text }) {
      const records = parseBatch(text);
      return typeof records === 'string' ? jsonError(400, records) : { status: 204 };
    },
  },
  { server: 'counters', method: 'ANY', path: '/counters/update', respond: () => ({ status: 204 }) },
  { server: 'page-counter', method: 'ANY', path: '/page-counter/counter', respond: () => ({ status: 204 }) },
  {
    server: 'errors',
    method: 'POST',
    path: /^\/sentry\/api\/\d+\/\w+\/$/,
    readBody: parseEnvelope,
    respond: () => json({}),
  },
];
