import type { Event, UID } from '@quillon/calendar-api';
import { filterFullDayEventsForToday, partitionDayEvents } from '../../../helpers/events/dayEvents';
import { prepareFullDayEvents, toGridEvent } from './toGridEvent';

interface DayLists {
  gridEvents: ReturnType<typeof toGridEvent>[];
  fullDayEvents: ReturnType<typeof prepareFullDayEvents>;
}

interface CachedLists {
  hiddenCalendars: readonly UID[];
  day: number;
  lists: DayLists;
}

const listsCache = new WeakMap<readonly Event[], CachedLists>();

/**
 * Returns the events of a day in the format of the grid. Remembers the result for each list of events, because both the
 * page and the grid need it, and the grid doesn't re-render if it gets the same arrays.
 */
export function getDayLists(events: readonly Event[], hiddenCalendars: readonly UID[], from: Date): DayLists {
  const day = from.getTime();
  const cached = listsCache.get(events);
  if (cached?.hiddenCalendars === hiddenCalendars && cached.day === day) return cached.lists;

  const shown = events.filter(({ calendar }) => !hiddenCalendars.includes(calendar.uid));
  const { inDayEvents, fullDayEvents } = partitionDayEvents(shown);
  const lists = {
    gridEvents: inDayEvents.map(toGridEvent),
    fullDayEvents: prepareFullDayEvents(
      fullDayEvents.filter((event) => filterFullDayEventsForToday(event, from)),
    ),
  };
  listsCache.set(events, { hiddenCalendars, day, lists });
  return lists;
}
