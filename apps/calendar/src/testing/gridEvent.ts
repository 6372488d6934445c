import { AttendeeStatus } from '@quillon/calendar-api';
import type { EventKey } from '../common/graphql/eventKey';
import type { GridEvent } from '../components/Grid/GridEvent';

/** Returns 7 May 2026 at a time such as "9:30". "24:00" is the midnight after it. */
export function at(time: string): Date {
  const [hours, minutes] = time.split(':').map(Number);
  return new Date(2026, 4, 7, hours, minutes);
}

/** Returns an accepted event on 7 May 2026. Its title is also its `uid` and `uri`. */
export function testEvent(title: string, times: string, fields: Partial<GridEvent> = {}): GridEvent {
  const [from = '', to = ''] = times.split('-');
  return {
    uid: title,
    uri: title as EventKey,
    recurrenceID: null,
    title,
    from: at(from),
    to: at(to),
    fullDay: false,
    status: AttendeeStatus.ACCEPTED,
    call: null,
    calendar: { uid: 'work', color: '#9EDBFF' },
    ...fields,
  };
}
