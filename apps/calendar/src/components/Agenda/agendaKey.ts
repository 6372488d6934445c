import { eventKey } from '../../common/graphql/eventKey';
import type { AgendaEventItem } from '../../hooks/events/agenda/agendaItems';

/** Tells a row from all others: see `eventKey`. */
export const agendaKey = ({
  uid,
  recurrenceId,
  calendar,
}: Pick<AgendaEventItem, 'uid' | 'recurrenceId' | 'calendar'>): string =>
  eventKey({ uid, recurrenceID: recurrenceId, calendar: { uid: calendar } });
