/*
 * These two queries read the inbox of invitations: one asks only whether it holds events, the
 * other also fetches them. Both operations are named FetchInbox, so the name alone doesn't tell
 * them apart. The response types are written by hand and nothing compares them with the query
 * text, so a field has to be added or removed in both places.
 */
import { gql } from '../gql';
import type { Event } from '../types';
import { ATTENDEES_FRAGMENT } from './eventSelection';

export interface HasInboxEventsData {
  inbox: { events: { hasEvents: boolean } };
}

/** Callers also pass `firstAttendees`, although the document doesn't declare it. */
export const HAS_INBOX_EVENTS_QUERY = gql<HasInboxEventsData, { firstAttendees?: number }>(
  'query FetchInbox { inbox { events { hasEvents } } }',
);

/** An event that the user is invited to and hasn't responded to yet. */
export type Invitation = Pick<
  Event,
  | 'uid'
  | 'title'
  | 'from'
  | 'to'
  | 'fullDay'
  | 'recurrenceID'
  | 'status'
  | 'attendeesCount'
  | 'attendeesConnection'
  | 'organizer'
  | 'call'
  | 'description'
  | 'access'
> & {
  /**
   * Narrower than the event's own location, because the query doesn't select `geo`.
   */
  location: { description: string } | null;
  calendar: Omit<Event['calendar'], 'owner'>;
};

export interface InboxEventsData {
  inbox: {
    events: {
      hasEvents: boolean;
      connection: {
        pageInfo: { hasNextPage: boolean; hasPreviousPage: boolean };
        edges: { node: Invitation; cursor: string }[];
      };
    };
  };
}

/**
 * Returns at most 100 invitations. The query takes no cursor variable, so `hasNextPage` can only
 * tell that there are more. `attendeesCount` and `attendeesConnection` aren't selected by name
 * here and have to come from the fragment appended at the end.
 */
export const INBOX_EVENT_QUERY = gql<InboxEventsData, { firstAttendees?: number }>(`
  query FetchInbox($firstAttendees: Int) {
    inbox {
      events {
        hasEvents
        connection(first: 100) {
          pageInfo { hasNextPage hasPreviousPage }
          edges {
            node {
              uid
              title
              from
              to
              fullDay
              recurrenceID
              status
              ...Attendees
              organizer { email name role status }
              call
              location { description }
              description
              calendar { uid color type title }
              access
            }
            cursor
          }
        }
      }
    }
  }
  ${ATTENDEES_FRAGMENT}
`);
