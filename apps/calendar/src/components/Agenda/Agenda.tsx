import clsx from 'clsx';
import { Fragment, memo, Suspense, useDeferredValue } from 'react';
import type { AgendaDayItem } from '../../hooks/events/agenda/agendaItems';
import { testIdProp } from '../../utils/testIds';
import { lazyComponent } from '../lazyComponent';
import styles from './Agenda.module.css';
import { AgendaDay, type AgendaDayOptions } from './AgendaDay';
import type { CreateEventSuggestionsProps } from './CreateEventSuggestions/CreateEventSuggestions';

interface AgendaProps
  extends AgendaDayOptions,
    Partial<Omit<CreateEventSuggestionsProps, 'isTouch' | 'source'>> {
  days: readonly AgendaDayItem[];
  /** Shows the link to the invitations above the first day. */
  isHeaderShown?: boolean;
  /** The server hasn't responded yet. Hides "Нет событий" on empty days. */
  isNotLoaded?: boolean;
  /** Renders all days at once, for a list that opens scrolled down. */
  shouldRenderAllDays?: boolean;
  /** Shows event templates below the first day. */
  isCreateEventSuggestionsShown?: boolean;
  className?: string;
  testId?: string;
}

const CreateEventSuggestions = lazyComponent(() => import('./CreateEventSuggestions/CreateEventSuggestions'));

/** How many rows fill a phone's screen. */
const SCREEN_ROWS = 10;

function getFirstScreen(days: readonly AgendaDayItem[]): readonly AgendaDayItem[] {
  let rows = 0;
  const last = days.findIndex(({ currentAndFutureEvents, fullDayEvents }) => {
    rows += 1 + currentAndFutureEvents.length + fullDayEvents.length;
    return rows >= SCREEN_ROWS;
  });
  return last < 0 ? days : days.slice(0, last + 1);
}

/**
 * A list of days with their events. The days below the first screen render after the first paint. Memoized, so that
 * polling doesn't re-render the list.
 */
export const Agenda = memo(
  ({
    days,
    isHeaderShown,
    isNotLoaded,
    shouldRenderAllDays,
    isCreateEventSuggestionsShown,
    selectedDate,
    onCreateEvent,
    onShowCreateEventSuggestions,
    className,
    testId,
    ...options
  }: AgendaProps) => {
    const shownDays = useDeferredValue(days, shouldRenderAllDays ? days : getFirstScreen(days));
    return (
      <div className={clsx(styles.agenda, className)} {...testIdProp(testId)}>
        {shownDays.map((day, index) => (
          // Unfolded past rows stay unfolded at their place in the list, even when it shows another day.
          // biome-ignore lint/suspicious/noArrayIndexKey: see above
          <Fragment key={index}>
            <AgendaDay
              {...day}
              {...options}
              isHeaderShown={isHeaderShown && index === 0}
              isPending={isNotLoaded && day.isEmpty}
            />
            {index === 0 && isCreateEventSuggestionsShown && selectedDate && (
              <Suspense fallback={<div className={styles.awaited} />}>
                <CreateEventSuggestions
                  isTouch={options.isTouch}
                  selectedDate={selectedDate}
                  source="agenda"
                  onCreateEvent={onCreateEvent}
                  onShowCreateEventSuggestions={onShowCreateEventSuggestions}
                />
              </Suspense>
            )}
          </Fragment>
        ))}
      </div>
    );
  },
);
