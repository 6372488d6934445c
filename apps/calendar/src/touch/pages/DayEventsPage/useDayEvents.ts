import { useApolloClient, useReactiveVar } from '@apollo/client/react';
import { type DateRange, FetchEventsQuery } from '@quillon/calendar-api';
import { useCallback } from 'react';
import { hiddenCalendars } from '../../../hooks/calendars/CalendarsHiddenService';
import { readCachedEvents, toEventsVariables } from '../../../hooks/events/useCachedEvents';
import { EMPTY_EVENTS_STUB } from '../../../hooks/events/useEvents';
import { useRangeLoads } from '../../../hooks/events/useRangeLoads';
import { useVantrel } from '../../../hooks/useVantrel';
import { getDayLists } from './getDayLists';

/**
 * Loads the events of a day, without those of hidden calendars, and keeps them up to date. Panes subscribe to the cache
 * themselves. The page only reads it whenever a load starts or ends.
 */
export function useDayEvents(day: DateRange) {
  const logger = useVantrel();
  const events = readCachedEvents(useApolloClient(), day);
  const { loading, refetch: reload } = useRangeLoads({
    range: day,
    query: FetchEventsQuery,
    toVariables: toEventsVariables,
    hasEvents: Boolean(events),
  });

  const refetch = useCallback(() => {
    logger.log.add('day_view_refetching');
    return reload();
  }, [logger, reload]);

  return {
    ...getDayLists(events ?? EMPTY_EVENTS_STUB, useReactiveVar(hiddenCalendars), day.from),
    loading,
    refetch,
  };
}
