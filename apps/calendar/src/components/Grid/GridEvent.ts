import type { Event } from '@quillon/calendar-api';
import type { EventKey } from '../../common/graphql/eventKey';

/** An event as the day grid takes it and hands it back. */
export interface GridEvent
  extends Pick<Event, 'uid' | 'recurrenceID' | 'title' | 'from' | 'to' | 'fullDay' | 'status' | 'call'> {
  /** Tells the event apart from all others in the grid. */
  uri: EventKey;
  calendar: { uid: string; color: string | null };
  /** Lets the event be moved in a grid that allows that. */
  isEditable?: boolean;
}
