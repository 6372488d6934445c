import { protocolTag } from './names';

type WithLock = <Result>(operation: () => Promise<Result>) => Promise<Result>;

/** Creates a function that runs operations under a lock that all pages of the origin share. */
const createLock =
  (name: string): WithLock =>
  (operation) => {
    // Old browsers that support pushes but not locks run the operation without a lock.
    const { locks } = navigator as { locks?: LockManager };
    return locks ? locks.request(`${protocolTag}/${name}`, operation) : operation();
  };

/** For changes of the pushes, because each reads the accounts from the server and then replaces them. */
export const withChangeLock = createLock('changes');

/**
 * For migrations to Firebase, because each would end the new subscription of another. Differs from the lock for changes,
 * because a migration makes changes itself.
 */
export const withMigrationLock = createLock('migrations');
