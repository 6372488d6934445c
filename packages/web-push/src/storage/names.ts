/** Identifies messages between page and worker. Also the prefix of the library's database names. */
export const protocolTag = 'quillon-sw-box';

/** Database of the library's first generation. */
export const legacyDatabaseName = 'quillon-push';

/** Key of the last saved configuration, which applies to accounts without their own. */
export const DEFAULT_CONFIG = '$default$';
