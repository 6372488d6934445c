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
  /** The day's first moment, in epoch milliseconds. */
  time: number;
  /** Otherwise it waits beside the page, drawn and laid out, for the finger that moves to it. */
  isShown: boolean;
  currentTime: Date;
}

/** One day of the page, as the cache knows it. A swipe to a day that waits draws nothing anew. */
export const DayPane = memo(function DayPane({ time, isShown, currentTime, ...handlers }: DayPaneProps) {
  const interval = useMemo(() => ({ from: new Date(time), to: endOfDay(time) }), [time]);
  const fresh = getDayLists(useCachedEvents(interval), useReactiveVar(hiddenCalendars), interval.from);
  // Nobody waits for what changes beside the page.
  const [laterLists, laterTime] = [useDeferredValue(fresh), useDeferredValue(currentTime)];
  const { gridEvents, fullDayEvents } = isShown ? fresh : laterLists;

  const ref = useRef<HTMLDivElement>(null);
  // Whoever asks the document for its day means the one in view. React writes the attribute once: a pane keeps its day.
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
        currentTime={isShown ? currentTime : laterTime}
        isTouch
      />
    </div>
  );
});
