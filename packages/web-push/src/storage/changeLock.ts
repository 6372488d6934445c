import { protocolTag } from './names';

/**
 * Runs a change of the pushes while no other page of the origin makes one: each reads the accounts' list, and
 * sends another in its place.
 */
export const withChangeLock = <Result>(change: () => Promise<Result>): Promise<Result> => {
  // Browsers that have pushes but no locks are older than the library's other needs.
  const { locks } = navigator as { locks?: LockManager };
  return locks ? locks.request(`${protocolTag}/changes`, change) : change();
};
