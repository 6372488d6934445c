import type { RouteResponse } from './http/exchange';
import { json, plain } from './http/exchange';

/** Overrides the next responses to an operation or a path. */
export interface ResponseOverride {
  operation?: string;
  path?: string;
  times: number;
  errors?: { message: string }[];
  data?: unknown;
  status?: number;
  body?: unknown;
  drop?: boolean;
  /** In ms. If no other outcome is given, the real response is sent with this delay. */
  delay?: number;
}

const types: Record<keyof ResponseOverride, (value: unknown) => boolean> = {
  operation: (value) => typeof value === 'string',
  path: (value) => typeof value === 'string' && value.startsWith('/'),
  times: (value) => Number.isInteger(value) && Number(value) > 0,
  errors: (value) => Array.isArray(value) && value.every((error) => typeof error?.message === 'string'),
  data: () => true,
  status: (value) => Number.isInteger(value) && Number(value) >= 200 && Number(value) < 600,
  body: () => true,
  drop: (value) => typeof value === 'boolean',
  delay: (value) => typeof value === 'number' && value >= 0,
};

const outcomes = ['errors', 'data', 'status', 'drop', 'delay'];

/** Validates a requested override. Throws an error with the reason if it is invalid. */
export function parseResponseOverride(input: unknown): ResponseOverride {
  const fields = typeof input === 'object' && input !== null ? Object.entries(input) : [];
  for (const [name, value] of fields) {
    if (!(name in types)) throw new Error(`unknown field "${name}"`);
    if (!types[name as keyof ResponseOverride](value)) throw new Error(`"${name}" has an invalid value`);
  }
  const answer = { times: 1, ...Object.fromEntries(fields) } as ResponseOverride;
  if (!answer.operation === !answer.path) throw new Error('either "operation" or "path" is needed');
  if (!outcomes.some((name) => name in answer)) throw new Error(`one of ${outcomes.join(', ')} is needed`);
  return answer;
}

/** Returns the response to send instead of the real one, if any. */
export function createOverrideResponse({
  errors,
  data,
  status,
  body,
}: ResponseOverride): RouteResponse | undefined {
  if (errors || data !== undefined) return json({ data, errors }, { status });
  if (status === undefined) return undefined;
  return typeof body === 'string' ? plain(body, { status }) : json(body ?? null, { status });
}
