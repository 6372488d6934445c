/** The fields that can keep a form from being saved. */
export enum EventFormErrors {
  DESCRIPTION_LIMIT = 'description_limit',
  TITLE_LIMIT = 'title_limit',
  LOCATION_LIMIT = 'location',
  CALL_URL = 'call_url',
}

/** The fields that can take the focus when a form opens. */
export enum AutoFocusField {
  title = 'title',
  recurrence = 'recurrence',
  dateStart = 'dateStart',
}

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
