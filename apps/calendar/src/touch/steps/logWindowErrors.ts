/*
 * Adds two window listeners that log the message and stack of an error; a rejection also triggers
 * `send`.
 */
import type { Logger } from '../../common/logger/Logger';

const describe = (error: unknown) => {
  // `Object` lets even null or a string be read: both fields are then undefined.
  const { message, stack } = Object(error) as Partial<Error>;
  return { message, stack };
};

/** Writes uncaught errors and unhandled rejections to the text log. */
export function logWindowErrors({ log, send }: Logger): void {
  window.addEventListener('error', ({ error }) => log.add('window_error', describe(error)));
  window.addEventListener('unhandledrejection', ({ reason }) => {
    log.add('unhandled_rejection', describe(reason));
    send('unhandled_rejection');
  });
}
