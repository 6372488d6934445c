import { gql } from '../gql';
import type { UID } from '../types';

/** An event, or a part of its series, whose save is in flight. */
export interface UpdateInterval {
  uid: UID;
  calendarUid: UID;
  from?: Date;
  to?: Date;
}

export interface ApolloLocalState {
  /** The calendar that the event form chose last. */
  activeCalendarUid: UID | null;
  updatedEventIntervals: UpdateInterval[];
}

/** Values that only the client's cache holds: this query never reaches the server. */
export const ApolloLocalStateQuery = gql<ApolloLocalState>(
  'query ApolloLocalStateQuery { activeCalendarUid @client updatedEventIntervals @client }',
);
