import type { DateRange } from '@quillon/calendar-api';
import { useCallback, useMemo } from 'react';
import { filterFullDayEventsForToday, partitionDayEvents } from '../../../helpers/events/dayEvents';
import { useHiddenCalendars } from '../../../hooks/calendars/useHiddenCalendars';
import { useEvents } from '../../../hooks/events/useEvents';
import { useVantrel } from '../../../hooks/useVantrel';
import { prepareFullDayEvents, toGridEvent } from './toGridEvent';
import { useWarmNeighbours } from './useWarmNeighbours';

/** A day's events of the calendars that the user sees, kept fresh. The lists stay the same while nothing changes. */
export function useDayEvents({ from, to }: DateRange) {
  const logger = useVantrel();
  const { events, loading, refetch: reload } = useEvents({ from, to });
  const { hiddenCalendars } = useHiddenCalendars();
  useWarmNeighbours(from, loading);

  const lists = useMemo(() => {
    const shown = events.filter(({ calendar }) => !hiddenCalendars.includes(calendar.uid));
    const { inDayEvents, fullDayEvents } = partitionDayEvents(shown);
    return {
      gridEvents: inDayEvents.map(toGridEvent),
      fullDayEvents: prepareFullDayEvents(
        fullDayEvents.filter((event) => filterFullDayEventsForToday(event, from)),
      ),
    };
  }, [events, hiddenCalendars, from]);

  const refetch = useCallback(() => {
    logger.log.add('day_view_refetching');
    return reload();
  }, [logger, reload]);

  return { ...lists, loading, refetch };
}
