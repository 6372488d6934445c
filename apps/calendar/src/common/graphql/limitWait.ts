import type { ApolloClient } from '@apollo/client/core';
import { MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { NETWORK_ERROR } from './errors';

/** Who waits for a save cannot use the form. A connection may never tell that it is dead, nor a host bring its token. */
const LONGEST_WAIT = 60 * MILLISEC_IN_SEC;

/** What the requests of a save are sent with, so that they end with it. */
export type SaveContext = ApolloClient.QueryOptions['context'];

/** A save that takes too long is given up, and fails as if there was no connection. */
export function limitWait<Result>(save: (context: SaveContext) => Promise<Result>): Promise<Result> {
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
