import { useReactiveVar } from '@apollo/client/react';
import { endOfDay } from 'date-fns';
import { memo, useDeferredValue, useLayoutEffect, useMemo, useRef } from 'react';
import { GridDay, type GridDayProps } from '../../../components/Grid/GridDay/GridDay';
import { hiddenCalendars } from '../../../hooks/calendars/CalendarsHiddenService';
import { useCachedEvents } from '../../../hooks/events/useCachedEvents';
import styles from './DayEventsPage.module.css';
import { getDayLists } from './getDayLists';

interface DayPaneProps
  extends Pick<GridDayProps, 'onEventClick' | 'onFreeTimeClick' | 'onFullDayEventClick'> {
  /** The start of the day, in epoch milliseconds. */
  time: number;
  /** If false, the pane is rendered next to the visible day, ready for a swipe. */
  isShown: boolean;
  currentTime: Date;
}

/** One day of the page, read from the cache. A swipe to a day that is already rendered doesn't re-render its grid. */
export const DayPane = memo(function DayPane({ time, isShown, currentTime, ...handlers }: DayPaneProps) {
  const interval = useMemo(() => ({ from: new Date(time), to: endOfDay(time) }), [time]);
  const currentLists = getDayLists(useCachedEvents(interval), useReactiveVar(hiddenCalendars), interval.from);
  // Updates of panes that aren't visible have low priority.
  const [deferredLists, deferredTime] = [useDeferredValue(currentLists), useDeferredValue(currentTime)];
  const { gridEvents, fullDayEvents } = isShown ? currentLists : deferredLists;

  const ref = useRef<HTMLDivElement>(null);
  // Only the visible day has `data-day`, so that queries for this attribute find that day. React doesn't overwrite the
  // change, because a pane never changes its day.
  useLayoutEffect(() => {
    const [from, to] = isShown ? ['data-waiting-day', 'data-day'] : ['data-day', 'data-waiting-day'];
    const column = ref.current?.querySelector(`[${from}]`);
    column?.setAttribute(to!, column.getAttribute(from!)!);
    column?.removeAttribute(from!);
  }, [isShown]);

  return (
    <div ref={ref} className={isShown ? undefined : styles.waiting} aria-hidden={!isShown}>
      <GridDay
        {...handlers}
        className={styles.grid}
        events={gridEvents}
        fullDayEvents={fullDayEvents}
        day={interval.from}
        currentTime={isShown ? currentTime : deferredTime}
        isTouch
      />
    </div>
  );
});
