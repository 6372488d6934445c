/*
 * Turns the past and the later timed events of a day into rows of one container, past ones first.
 * Both groups go through `renderRow`, so they differ only in `isPast`.
 */
import type { AgendaEventItem } from '../../hooks/events/agenda/agendaItems';
import { AgendaEvent, type AgendaEventProps } from './AgendaEvent';
import styles from './AgendaEventList.module.css';
import { agendaKey } from './agendaKey';

export interface AgendaEventListOptions extends Pick<AgendaEventProps, 'reactButtons' | 'isTouch'> {
  onEventClick?: AgendaEventProps['onClick'];
  eventTestId?: (event: AgendaEventItem) => string;
  /** The `agendaKey` of the row that is open. */
  selectedEventUri?: string;
}

interface AgendaEventListProps extends AgendaEventListOptions {
  pastEvents: readonly AgendaEventItem[];
  currentAndFutureEvents: readonly AgendaEventItem[];
  /**
   * If false, past rows aren't rendered at all. The later rows keep their place among the
   * children, so unfolding doesn't remount them.
   */
  showPastEvents: boolean;
}

/** The timed events of a day. Past rows are siblings of the others, so that the alternating shading continues. */
export function AgendaEventList({
  pastEvents,
  currentAndFutureEvents,
  showPastEvents,
  onEventClick,
  eventTestId,
  selectedEventUri,
  reactButtons,
  isTouch,
}: AgendaEventListProps) {
  const renderRow = (event: AgendaEventItem, isPast: boolean) => {
    // Serves as React's key and as the value compared with `selectedEventUri`, so the owner must
    // build that with `agendaKey` too. If it is undefined, no row is selected.
    const key = agendaKey(event);
    return (
      <AgendaEvent
        key={key}
        event={event}
        isPast={isPast}
        onClick={onEventClick}
        reactButtons={reactButtons}
        isTouch={isTouch}
        isSelected={key === selectedEventUri}
        testId={eventTestId?.(event)}
      />
    );
  };
  return (
    <div className={styles.events}>
      {showPastEvents && pastEvents.map((event) => renderRow(event, true))}
      {currentAndFutureEvents.map((event) => renderRow(event, false))}
    </div>
  );
}
