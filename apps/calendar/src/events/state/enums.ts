export { AttendeesLoadingStatus } from '../../helpers/attendees/AttendeesLoadingStatus';

/** The fields that can keep a form from being saved. */
export enum EventFormErrors {
  DESCRIPTION_LIMIT = 'description_limit',
  TITLE_LIMIT = 'title_limit',
  LOCATION_LIMIT = 'location',
  CALL_URL = 'call_url',
  ATTENDEES = 'attendees',
}
