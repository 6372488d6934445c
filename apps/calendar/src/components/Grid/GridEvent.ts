import type { Event } from '@quillon/calendar-api';
import type { EventKey } from '../../common/graphql/eventKey';

/** An event as the day grid accepts it and passes it to its callbacks. */
export interface GridEvent
  extends Pick<Event, 'uid' | 'recurrenceID' | 'title' | 'from' | 'to' | 'fullDay' | 'status' | 'call'> {
  /** The unique key of the event in the grid. */
  uri: EventKey;
  calendar: { uid: string; color: string | null };
  /** Whether the user can move and resize the event, in grids with drag and drop. */
  isEditable?: boolean;
}
