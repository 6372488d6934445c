/** How far the attendees of an open event are loaded. */
export enum AttendeesLoadingStatus {
  /** Nothing has been asked for yet. */
  INITIAL = 'INITIAL',
  PROCESS = 'PROCESS',
  /** A page has come, and there are more. */
  NEED_LOAD = 'NEED_LOAD',
  LOADED = 'LOADED',
  ERROR = 'ERROR',
}
