import type { Answer } from './http/exchange';
import { json, plain } from './http/exchange';

/** Overrides the next responses to an operation or a path. */
export interface ForcedAnswer {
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

const types: Record<keyof ForcedAnswer, (value: unknown) => boolean> = {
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
export function parseForcedAnswer(wish: unknown): ForcedAnswer {
  const fields = typeof wish === 'object' && wish !== null ? Object.entries(wish) : [];
  for (const [name, value] of fields) {
    if (!(name in types)) throw new Error(`unknown field "${name}"`);
    if (!types[name as keyof ForcedAnswer](value)) throw new Error(`"${name}" has a wrong value`);
  }
  const answer = { times: 1, ...Object.fromEntries(fields) } as ForcedAnswer;
  if (!answer.operation === !answer.path) throw new Error('either "operation" or "path" is needed');
  if (!outcomes.some((name) => name in answer)) throw new Error(`one of ${outcomes.join(', ')} is needed`);
  return answer;
}

/** Returns the response to send instead of the real one, if any. */
export function substituteOf({ errors, data, status, body }: ForcedAnswer): Answer | undefined {
  if (errors || data !== undefined) return json({ data, errors }, { status });
  if (status === undefined) return undefined;
  return typeof body === 'string' ? plain(body, { status }) : json(body ?? null, { status });
}
