import clsx from 'clsx';
import { memo, useDeferredValue } from 'react';
import type { AgendaDayItem } from '../../hooks/events/agenda/agendaItems';
import { testIdProp } from '../../utils/testIds';
import styles from './Agenda.module.css';
import { AgendaDay, type AgendaDayOptions } from './AgendaDay';

interface AgendaProps extends AgendaDayOptions {
  days: readonly AgendaDayItem[];
  /** Shows the link to the invitations above the first day. */
  isHeaderShown?: boolean;
  /** The server has not told yet which events there are: no day is called empty. */
  isUnanswered?: boolean;
  /** Draws all days at once: for a list that does not open at its top. */
  isWhole?: boolean;
  className?: string;
  testId?: string;
}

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
  ({ days, isHeaderShown, isUnanswered, isWhole, className, testId, ...options }: AgendaProps) => {
    const shownDays = useDeferredValue(days, isWhole ? days : getFirstScreen(days));
    return (
      <div className={clsx(styles.agenda, className)} {...testIdProp(testId)}>
        {shownDays.map((day, index) => (
          <AgendaDay
            // A day keeps its unfolded rows while its place does.
            // biome-ignore lint/suspicious/noArrayIndexKey: see above
            key={index}
            {...day}
            {...options}
            isHeaderShown={isHeaderShown && index === 0}
            isUnknown={isUnanswered && day.isEmpty}
          />
        ))}
      </div>
    );
  },
);
