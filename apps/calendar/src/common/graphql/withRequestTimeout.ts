import type { ApolloClient } from '@apollo/client/core';
import { MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { NETWORK_ERROR } from './errors';

/** A save blocks the form, and could hang forever on a dead connection or while it waits for the host's token. */
const LONGEST_WAIT = 60 * MILLISEC_IN_SEC;

/** Request context with an abort signal. */
export type SaveContext = ApolloClient.QueryOptions['context'];

/** Aborts a save that takes too long, and rejects with the same error as without a connection. */
export function withRequestTimeout<Result>(save: (context: SaveContext) => Promise<Result>): Promise<Result> {
  const controller = new AbortController();
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => {
      reject(new Error(NETWORK_ERROR));
      controller.abort();
    }, LONGEST_WAIT);
    save({ fetchOptions: { signal: controller.signal } })
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}
