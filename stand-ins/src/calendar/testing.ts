import type { TypedDocument } from '@quillon/calendar-api';
import { print } from 'graphql';
import { type CalendarResponse, createCalendarBackend, type WorldOptions } from './index';

/** Creates a back end for one test, with helpers for requests. */
export function createTestBackend(options?: WorldOptions) {
  const backend = createCalendarBackend(options);

  function send(query: string, variables?: Record<string, unknown>, email = ''): Promise<CalendarResponse> {
    return backend.execute({ email, query, variables });
  }

  /** Sends a request and returns its data. Throws if the response has errors. */
  async function request<Data, Variables extends object>(
    document: TypedDocument<Data, Variables> | string,
    variables?: Variables,
  ): Promise<Data> {
    const query = typeof document === 'string' ? document : print(document);
    const { body } = await send(query, { ...variables });
    if (body.errors) throw new Error(body.errors.map(({ message }) => message).join('\n'));
    return body.data as Data;
  }

  return { backend, send, request };
}
