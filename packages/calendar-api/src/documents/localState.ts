import { gql } from '../gql';
import type { UID } from '../types';

/** An event, a series or a part of one that is being changed. */
export interface UpdateInterval {
  uid: UID;
  calendarUid: UID;
  from?: Date;
  to?: Date;
}

export interface ApolloLocalState {
  /** The calendar that was last selected for a new event. */
  activeCalendarUid: UID | null;
  updatedEventIntervals: UpdateInterval[];
}

/** Values that exist only in the client's cache. This query is never sent to the server. */
export const ApolloLocalStateQuery = gql<ApolloLocalState>(
  'query ApolloLocalStateQuery { activeCalendarUid @client updatedEventIntervals @client }',
);
