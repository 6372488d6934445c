import { features } from 'feature-registry';

export const ATTENDEES_LIMIT = 100;
const FIRST_PAGE_LIMIT = 3;

/** How many attendees an event brings when nobody asks for a number: a few where forms load the others by pages. */
export const getAttendeesLimit = (): number =>
  features.getAsBoolean('attendees-pagination') ? FIRST_PAGE_LIMIT : ATTENDEES_LIMIT;
