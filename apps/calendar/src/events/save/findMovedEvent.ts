import type { ApolloClient } from '@apollo/client/core';
import { type EventURI, RecurrenceRange } from '@quillon/calendar-api';
import { toStoredDates } from '../../helpers/events/fullDay';
import type { EventUpdate } from '../../hooks/events/buildEventUpdate';
import { findStoredEvent } from '../../hooks/events/findStoredEvent';

/**
 * Where an event is to be found after a save that failed. The server may have done all that it was asked for, or the
 * first steps, and a part of these change the address: an occurrence splits off with those after it, the series begins
 * at another time, the event goes to another calendar. Null while the event is where it was.
 */
export async function findMovedEvent(
  client: ApolloClient,
  update: EventUpdate,
  context?: ApolloClient.QueryOptions['context'],
): Promise<EventURI | null> {
  const find = (address: EventURI) => findStoredEvent(client, address, context);
  const { uri, event, newUID, newCalendar, recurrenceRange } = update;
  const splits = Boolean(uri.recurrenceID) && recurrenceRange === RecurrenceRange.FOLLOWING;
  const keepsAddress = !splits && !newCalendar && recurrenceRange !== RecurrenceRange.ALL;
  // Asked for in any case: what else is to be done depends on who is invited by now.
  if (!splits && ((await find(uri)) || keepsAddress)) return null;

  const uid = (splits && newUID) || uri.uid;
  for (const calendar of new Set([newCalendar ?? uri.calendar, uri.calendar])) {
    const stored = await find({ uid, calendar, recurrenceID: null });
    if (!stored) continue;
    if (!uri.recurrenceID || !stored.recurrence) return { uid, calendar, recurrenceID: null };
    if (splits) return { uid, calendar, recurrenceID: stored.from };
    const occurrence = { uid, calendar, recurrenceID: uri.recurrenceID };
    if (recurrenceRange !== RecurrenceRange.ALL || (await find(occurrence))) return occurrence;
    return { uid, calendar, recurrenceID: toStoredDates(event).from.toISOString() };
  }
  return null;
}
