import { eventKey } from '../../common/graphql/eventKey';
import type { AgendaEventItem } from '../../hooks/events/agenda/agendaItems';

/** The unique key of a row in the agenda. See `eventKey`. */
export const agendaKey = ({
  uid,
  recurrenceId,
  calendar,
}: Pick<AgendaEventItem, 'uid' | 'recurrenceId' | 'calendar'>): string =>
  eventKey({ uid, recurrenceID: recurrenceId, calendar: { uid: calendar } });
