import { features } from 'feature-registry';

export const ATTENDEES_LIMIT = 100;
const FIRST_PAGE_LIMIT = 3;

/** Default number of attendees to fetch with an event. It is low if forms load the other attendees page by page. */
export const getAttendeesLimit = (): number =>
  features.getAsBoolean('attendees-pagination') ? FIRST_PAGE_LIMIT : ATTENDEES_LIMIT;
