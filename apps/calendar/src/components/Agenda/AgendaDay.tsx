/*
 * Lays out one day of the agenda: heading, a text for an empty day, the bar for folded past
 * events, timed events and finally all-day events. The day's only state is whether the bar is up,
 * and it decides both whether the bar is rendered and whether the list below gets to show past
 * rows. The other props are handed down to the part that uses them.
 */
import { Text } from '@quillon/korble';
import clsx from 'clsx';
import { memo } from 'react';
import type { AgendaDayItem } from '../../hooks/events/agenda/agendaItems';
import { AgendaBlock } from './AgendaBlock';
import styles from './AgendaDay.module.css';
import { AgendaEventList, type AgendaEventListOptions } from './AgendaEventList';
import { AgendaFullDayEventList, type AgendaFullDayEventListOptions } from './AgendaFullDayEventList';
import { AgendaHeading, type AgendaHeadingProps } from './AgendaHeading';
import { AgendaPastEventsBar, getPastEventsMinimum } from './AgendaPastEventsBar';
import { usePastEventBarVisibleState } from './usePastEventBarVisibleState';

/** Options that `Agenda` passes to all of its days. Without a handler, a tap does nothing. */
export interface AgendaDayOptions
  extends AgendaEventListOptions,
    Omit<AgendaFullDayEventListOptions, 'onEventClick'>,
    Pick<AgendaHeadingProps, 'onInboxClick' | 'inboxLinkTestId'> {
  /**
   * Renamed from `onEventClick`, because that name already belongs to the handler for timed
   * events, and the two lists have separate handlers.
   */
  onFullDayEventClick?: AgendaFullDayEventListOptions['onEventClick'];
  pastEventBarTestId?: string;
}

/**
 * The fields of the day are separate props, so the memo compares them one by one. A new day object
 * with the same field values doesn't cause a render, but a rebuilt event array does.
 */
type AgendaDayProps = AgendaDayItem &
  AgendaDayOptions &
  Pick<AgendaHeadingProps, 'isHeaderShown'> & {
    /** Whether an empty day may still get events, because the server hasn't responded yet. */
    isPending?: boolean;
  };

/** Memoized, so that the days on the first screen don't re-render when the deferred ones are added. */
export const AgendaDay = memo(function AgendaDay({
  date,
  isEmpty,
  pastEvents,
  currentAndFutureEvents,
  fullDayEvents,
  isPastEventsVisible,
  isHeaderShown,
  isPending,
  onInboxClick,
  inboxLinkTestId,
  onEventClick,
  onFullDayEventClick,
  eventTestId,
  fullDayEventTestId,
  pastEventBarTestId,
  reactButtons,
  selectedEventUri,
  isTouch,
}: AgendaDayProps) {
  // True keeps the past rows folded, unless there are too few to fold. With three past rows in the
  // touch layout, the list omits them until a click on the bar; with one, the count is within
  // `getPastEventsMinimum`, so the row shows although this is still true.
  const { pastEventBarVisible, hidePastEventBar } = usePastEventBarVisibleState(!isPastEventsVisible);
  // The delimiter of the all-day list depends on the number of past events, not on whether they
  // are unfolded: 3 folded rows and no later ones give 3 + 0 > 0, so it is shown.
  return (
    <AgendaBlock isTouch={isTouch}>
      <AgendaHeading
        date={date}
        isHeaderShown={isHeaderShown}
        onInboxClick={onInboxClick}
        inboxLinkTestId={inboxLinkTestId}
        isTouch={isTouch}
      />
      {isEmpty && (
        <div className={clsx(styles.empty, isPending && styles.unknown)}>
          <Text>Нет событий</Text>
        </div>
      )}
      {pastEventBarVisible && (
        <AgendaPastEventsBar
          events={pastEvents}
          onClick={hidePastEventBar}
          testId={pastEventBarTestId}
          isTouch={isTouch}
        />
      )}
      <AgendaEventList
        pastEvents={pastEvents}
        currentAndFutureEvents={currentAndFutureEvents}
        showPastEvents={!pastEventBarVisible || pastEvents.length <= getPastEventsMinimum(isTouch)}
        onEventClick={onEventClick}
        eventTestId={eventTestId}
        reactButtons={reactButtons}
        selectedEventUri={selectedEventUri}
        isTouch={isTouch}
      />
      {fullDayEvents.length > 0 && (
        <AgendaFullDayEventList
          events={fullDayEvents}
          showDelimiter={pastEvents.length + currentAndFutureEvents.length > 0}
          onEventClick={onFullDayEventClick}
          fullDayEventTestId={fullDayEventTestId}
          selectedEventUri={selectedEventUri}
          isTouch={isTouch}
        />
      )}
    </AgendaBlock>
  );
});
