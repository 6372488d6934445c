/** Marks every message between page and worker, and begins the names of the library's databases. */
export const protocolTag = 'quillon-sw-box';

/** Database of the library's first generation. */
export const legacyDatabaseName = 'quillon-push';

/** The configuration saved last, kept for accounts without one of their own. */
export const DEFAULT_CONFIG = '$default$';
