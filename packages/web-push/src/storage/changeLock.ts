import { protocolTag } from './names';

/**
 * Runs a change of the pushes under a lock that all pages of the origin share, because each change reads the accounts
 * from the server and then replaces them.
 */
export const withChangeLock = <Result>(change: () => Promise<Result>): Promise<Result> => {
  // Old browsers that support pushes but not locks run the change without a lock.
  const { locks } = navigator as { locks?: LockManager };
  return locks ? locks.request(`${protocolTag}/changes`, change) : change();
};
