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
  /** The server has not told yet which events there are: no day is called empty. */
  isUnanswered?: boolean;
  /** Draws all days at once: for a list that does not open at its top. */
  isWhole?: boolean;
  /** Offers templates of events below the first day. */
  isCreateEventSuggestionsShown?: boolean;
  className?: string;
  testId?: string;
}

const CreateEventSuggestions = lazyComponent(() => import('./CreateEventSuggestions/CreateEventSuggestions'));

/** So many rows fill a phone's screen. */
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
 * Days with their events, one below the other. What lies below the screen follows right behind the first painting. Drawn
 * again only for new props: polls leave the list alone.
 */
export const Agenda = memo(
  ({
    days,
    isHeaderShown,
    isUnanswered,
    isWhole,
    isCreateEventSuggestionsShown,
    selectedDate,
    onCreateEvent,
    onShowCreateEventSuggestions,
    className,
    testId,
    ...options
  }: AgendaProps) => {
    const shownDays = useDeferredValue(days, isWhole ? days : getFirstScreen(days));
    return (
      <div className={clsx(styles.agenda, className)} {...testIdProp(testId)}>
        {shownDays.map((day, index) => (
          // A day keeps its unfolded rows while its place does.
          // biome-ignore lint/suspicious/noArrayIndexKey: see above
          <Fragment key={index}>
            <AgendaDay
              {...day}
              {...options}
              isHeaderShown={isHeaderShown && index === 0}
              isUnknown={isUnanswered && day.isEmpty}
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
