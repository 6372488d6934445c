/*
 * Lists a day's all-day events under an optional heading and turns list-level options into props
 * for each row. Test ids are computed per event, while the click handler is passed on unchanged.
 * An empty `events` array still renders the container, and the heading if `showDelimiter` is set.
 */
import clsx from 'clsx';
import type { AgendaFullDayEventItem } from '../../hooks/events/agenda/agendaItems';
import { AgendaFullDayEvent, type AgendaFullDayEventProps } from './AgendaFullDayEvent';
import styles from './AgendaFullDayEventList.module.css';
import { agendaKey } from './agendaKey';

export interface AgendaFullDayEventListOptions {
  onEventClick?: AgendaFullDayEventProps['onClick'];
  fullDayEventTestId?: (event: AgendaFullDayEventItem) => string;
  /** The `agendaKey` of the row that is open. */
  selectedEventUri?: string;
  isTouch?: boolean;
}

interface AgendaFullDayEventListProps extends AgendaFullDayEventListOptions {
  events: readonly AgendaFullDayEventItem[];
  /** Shows a heading that separates the list from the timed events above. */
  showDelimiter: boolean;
}

export function AgendaFullDayEventList({
  events,
  showDelimiter,
  onEventClick,
  fullDayEventTestId,
  selectedEventUri,
  isTouch,
}: AgendaFullDayEventListProps) {
  return (
    <div className={isTouch ? styles.touch : styles.web}>
      {showDelimiter && (
        <div
          className={clsx(
            styles.delimiter,
            isTouch ? 'orvelui--font_caption2--regular' : 'orvelui--font_headline--compact',
          )}
        >
          Весь день
        </div>
      )}
      <div className={styles.events}>
        {events.map((event) => {
          // One value serves as both the React key and the selection check, so `selectedEventUri`
          // has to be built with `agendaKey` as well. If it is undefined, it equals no key and no
          // row is selected.
          const key = agendaKey(event);
          return (
            <AgendaFullDayEvent
              key={key}
              event={event}
              onClick={onEventClick}
              isSelected={key === selectedEventUri}
              testId={fullDayEventTestId?.(event)}
              isTouch={isTouch}
            />
          );
        })}
      </div>
    </div>
  );
}
