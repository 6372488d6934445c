/** What the client remembers about its user on this device. */
export enum EFlags {
  /** Has made or opened a call. */
  CALL_USED = 'callUsed',
}
