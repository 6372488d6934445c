import { useReactiveVar } from '@apollo/client/react';
import { type DependencyList, useEffect } from 'react';
import { Feature } from '../../../common/user/features';
import type { AgendaDayItem } from '../../../hooks/events/agenda/agendaItems';
import { isSidebarOpen } from '../../../hooks/sidebar';
import { useVantrel } from '../../../hooks/useVantrel';
import { useHasFeatures } from '../../../user/useHasFeatures';
import { useEffectEveryOnce } from '../../../utils/useEffectEveryOnce';
import { useUpdateEffect } from '../../../utils/useUpdateEffect';

/** Counts the rows of all days, including collapsed ones. */
function countRows(days: readonly AgendaDayItem[]) {
  const rows = days.flatMap(({ pastEvents, currentAndFutureEvents, fullDayEvents }) => [
    ...[...pastEvents, ...currentAndFutureEvents].map(({ isHoliday }) => isHoliday),
    ...fullDayEvents.map(({ isHoliday, isBirthday }) => isHoliday && !isBirthday),
  ]);
  const subscribed = rows.filter(Boolean).length;
  return { personal: rows.length - subscribed, subscribed };
}

/**
 * Counts the rows of the agenda once its events and the hidden calendars have loaded, and again when one of `resetDeps`
 * changes or the sidebar closes. `hasEvents` tells whether there are unanswered invitations.
 */
export function useAgendaEventsAnalytics(
  days: readonly AgendaDayItem[],
  hasEvents: boolean,
  loading: boolean,
  resetDeps: DependencyList = [],
): void {
  const logger = useVantrel();
  const isOpen = useReactiveVar(isSidebarOpen);
  const [isCountingEnabled] = useHasFeatures([Feature.EVENTS_COUNT_ZORVANS]).features;

  const reset = useEffectEveryOnce(() => {
    logger.send(`agenda_show_inbox_button_${hasEvents}`);
    logger.send('agenda_events_count', { i: countRows(days) });
  }, [isCountingEnabled, !isOpen, !loading]);

  useUpdateEffect(reset, resetDeps);
  useEffect(() => {
    if (isOpen) reset();
  }, [isOpen, reset]);
}
