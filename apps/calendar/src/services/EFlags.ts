/** Flags that the client stores about the user on this device. */
export enum EFlags {
  /** The user has created or opened a call. */
  CALL_USED = 'callUsed',
}
