import { SendQueue } from './SendQueue';

/** State that all counter instances of the page share. */
export const library = {
  queue: new SendQueue(),
  /** Set by the first configuration of any instance. */
  configured: false,
  /** Number of the next hit. */
  uid: 0,
};
