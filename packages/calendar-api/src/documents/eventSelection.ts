import { gql } from '../gql';
import type { AttendeesConnection } from '../types';

export const ORGANIZER_FRAGMENT_INLINE = '... on Event { organizer { email name role status } }';

export const LOCATION_FRAGMENT_INLINE =
  '... on Event { location { description geo { latitude longitude } } }';

/**
 * The attendee fields that every document must request. Clients cache one list per event, so a response with fewer
 * fields would remove data that other queries read.
 */
export const ATTENDEES_FRAGMENT = `
  fragment Attendees on Event {
    attendeesCount
    attendeesConnection(first: $firstAttendees) {
      edges { node { user { name email } status role } cursor }
      pageInfo { hasNextPage }
    }
  }
`;

export interface AttendeesFragmentData {
  attendeesCount: number;
  attendeesConnection: AttendeesConnection;
}

/** Reads the attendees of a cached event. */
export const AttendeesFragment = gql<AttendeesFragmentData, { firstAttendees?: number }>(ATTENDEES_FRAGMENT);

/** Definitions of the fragments in `EVENT_FIELDS`. Documents must include them once, after the operation. */
export const EVENT_FRAGMENTS = `
  ${ATTENDEES_FRAGMENT}
  fragment Reminders on Event {
    reminders { type interval }
  }
  fragment Recurrence on Event {
    recurrence { freq interval weekdays { day offset } monthdays months count until }
  }
`;

/** All event fields that the screens show. The operation must declare `$firstAttendees`. */
export const EVENT_FIELDS = `
  uid
  title
  from
  to
  fullDay
  recurrenceID
  status
  call
  description
  calendar { uid color type title owner { email name } }
  access
  isVirtual
  isOrganizer
  inviteMessageInfo { uidl folderID threadID from subject }
  inviteMessageAttaches { path folderID name }
  attaches { url filename size }
  source
  customProps { MLPhone }
  ${ORGANIZER_FRAGMENT_INLINE}
  ${LOCATION_FRAGMENT_INLINE}
  ...Attendees
  ...Reminders
  ...Recurrence
`;
