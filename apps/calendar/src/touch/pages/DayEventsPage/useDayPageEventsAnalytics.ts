/*
 * Sends the numbers of personal and subscribed events to the logger when the feature is on, the
 * sidebar is closed, and both the events and the hidden calendars have loaded. After that it stays
 * silent until `reset` is called, which happens when `resetDeps` change or the sidebar opens.
 */
import { useReactiveVar } from '@apollo/client/react';
import { CalendarType, type Event } from '@quillon/calendar-api';
import { partition } from 'es-toolkit';
import { type DependencyList, useEffect } from 'react';
import { Feature } from '../../../common/user/features';
import { useHiddenCalendars } from '../../../hooks/calendars/useHiddenCalendars';
import { BIRTHDAYS_CALENDAR } from '../../../hooks/events/agenda/agendaEvents';
import { isSidebarOpen } from '../../../hooks/sidebar';
import { useVantrel } from '../../../hooks/useVantrel';
import { useHasFeatures } from '../../../user/useHasFeatures';
import { useEffectEveryOnce } from '../../../utils/useEffectEveryOnce';

/**
 * Birthdays share the type HOLIDAYS with subscribed calendars, so the uid has to tell them apart.
 */
const isSubscribed = ({ calendar }: Pick<Event, 'calendar'>): boolean =>
  calendar.type === CalendarType.HOLIDAYS && calendar.uid !== BIRTHDAYS_CALENDAR;

/** Counts the visible events once they have loaded, and again when `resetDeps` change or the sidebar closes. */
export function useDayPageEventsAnalytics(
  events: readonly Pick<Event, 'calendar'>[],
  loading: boolean,
  resetDeps: DependencyList = [],
): void {
  const logger = useVantrel();
  const { features } = useHasFeatures([Feature.EVENTS_COUNT_ZORVANS]);
  const { loading: hiddenCalendarsLoading } = useHiddenCalendars();
  const isOpen = useReactiveVar(isSidebarOpen);

  const reset = useEffectEveryOnce(() => {
    const [subscribed, personal] = partition(events, isSubscribed);
    // Whatever isn't subscribed counts as personal, including events of shared calendars.
    logger.send('day_page_events_count', {
      i: { personal: personal.length, subscribed: subscribed.length },
    });
  }, [...features, !isOpen, !loading, !hiddenCalendarsLoading]);

  useEffect(reset, resetDeps);
  // Resetting on opening is enough: `!isOpen` holds the count back until the sidebar closes.
  useEffect(() => {
    if (isOpen) reset();
  }, [isOpen]);
}
