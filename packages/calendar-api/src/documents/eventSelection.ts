import { gql } from '../gql';
import type { AttendeesConnection } from '../types';

export const ORGANIZER_FRAGMENT_INLINE = '... on Event { organizer { email name role status } }';

export const LOCATION_FRAGMENT_INLINE =
  '... on Event { location { description geo { latitude longitude } } }';

/**
 * What every document asks of an event's attendees. Clients store one list for each event: an answer that held less
 * would take away what the others read.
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

/** Reads the attendees of an event that the cache holds. */
export const AttendeesFragment = gql<AttendeesFragmentData, { firstAttendees?: number }>(ATTENDEES_FRAGMENT);

/** The definitions of the fragments that `EVENT_FIELDS` names: once in each document, after the operation. */
export const EVENT_FRAGMENTS = `
  ${ATTENDEES_FRAGMENT}
  fragment Reminders on Event {
    reminders { type interval }
  }
  fragment Recurrence on Event {
    recurrence { freq interval weekdays { day offset } monthdays months count until }
  }
`;

/** Everything that the screens show of an event. The operation declares `$firstAttendees`. */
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
