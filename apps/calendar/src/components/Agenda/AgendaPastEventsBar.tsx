import clsx from 'clsx';
import type { AgendaEventItem } from '../../hooks/events/agenda/agendaItems';
import { testIdProp } from '../../utils/testIds';
import styles from './AgendaPastEventsBar.module.css';

interface AgendaPastEventsBarProps {
  events: readonly AgendaEventItem[];
  onClick: () => void;
  testId?: string;
  isTouch?: boolean;
}

/** Past rows are only folded if there are more than this. The bar shows the same number of titles. */
export const getPastEventsMinimum = (isTouch?: boolean): number => (isTouch ? 1 : 2);

/** Replaces the past rows of a day until the user taps it. */
export function AgendaPastEventsBar({ events, onClick, testId, isTouch }: AgendaPastEventsBarProps) {
  const minimum = getPastEventsMinimum(isTouch);
  if (events.length <= minimum) return null;
  const lastTitles = events.slice(-minimum).map(({ title }) => title);
  return (
    <div className={isTouch ? styles.touch : styles.web} {...testIdProp(testId)}>
      <button type="button" className={styles.button} onClick={onClick}>
        <span
          className={clsx(
            styles.name,
            isTouch ? 'orvelui--font_footnote--regular' : 'orvelui--font_headline--compact',
          )}
        >
          Прошедшие события:
        </span>
        <span
          className={clsx(
            styles.titles,
            isTouch ? 'orvelui--font_footnote--regular' : 'orvelui--font_text--compact',
          )}
        >
          {lastTitles.join(', ')} и <span className={styles.more}>еще {events.length - minimum}</span>
        </span>
      </button>
    </div>
  );
}
