/** Loading status of the attendees of an open event. */
export enum AttendeesLoadingStatus {
  /** Nothing has been requested yet. */
  INITIAL = 'INITIAL',
  PROCESS = 'PROCESS',
  /** A page has been loaded, and there are more. */
  NEED_LOAD = 'NEED_LOAD',
  LOADED = 'LOADED',
  ERROR = 'ERROR',
}
