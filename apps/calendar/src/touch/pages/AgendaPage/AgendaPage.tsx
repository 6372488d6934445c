/*
 * Turns the start day in the route into a range of one week, loads its events and renders them as
 * a scrollable list. `useAgendaTouch` gets the range, and its flags decide what is shown: nothing
 * at all before `loaded`, then the list, or the empty state if there are no events. An empty range
 * whose load has not ended shows neither of these two, so that nobody reads too early that nothing
 * is planned.
 */
import { send } from '@quillon-core/bridge';
import { addWeeks, isValid, startOfDay } from 'date-fns';
import { type ComponentProps, Suspense, useCallback, useEffect, useState } from 'react';
import { useLocation } from 'wouter';
import { Feature } from '../../../common/user/features';
import { Agenda } from '../../../components/Agenda/Agenda';
import { lazyComponent } from '../../../components/lazyComponent';
import { AgendaReactButtons } from '../../../events/reactions/AgendaReactButtons';
import { agendaRoute, touchRoutes } from '../../../helpers/routes';
import { AGENDA_TEST_IDS } from '../../../helpers/testIds/agenda';
import { useHasInboxEvents } from '../../../hooks/events/useHasInboxEvents';
import { useOpenAgendaEvent } from '../../../hooks/events/useOpenAgendaEvent';
import { useOpenEventFromBridge } from '../../../hooks/events/useOpenEventFromBridge';
import { useBackPressed } from '../../../hooks/useBackPressed';
import { useRouteChanged } from '../../../hooks/useRouteChanged';
import { useToggleSidebar } from '../../../hooks/useToggleSidebar';
import { useVantrel } from '../../../hooks/useVantrel';
import { useHasFeatures } from '../../../user/useHasFeatures';
import { getPlatform } from '../../../utils/source';
import { useStableDate } from '../../../utils/useStableDate';
import styles from './AgendaPage.module.css';
import { useAgendaEventsAnalytics } from './useAgendaEventsAnalytics';
import { isAgendaScrolled, useAgendaScroll } from './useAgendaScroll';
import { useAgendaTouch } from './useAgendaTouch';
import { useCreateEventSuggestions } from './useCreateEventSuggestions';
import { useHasLoadedOnce } from './useHasLoadedOnce';
import { useScrollOnTabPressed } from './useScrollOnTabPressed';

type AgendaProps = ComponentProps<typeof Agenda>;

interface AgendaPageProps {
  /** `from`: the first day, in epoch milliseconds. Today if missing or invalid. */
  params: { from?: string };
}

const EmptyAgenda = lazyComponent(() => import('./EmptyAgenda'));

/** Returns the first and the last midnight of the list. */
function getRange(time: number): [from: Date, to: Date] {
  const from = startOfDay(time);
  // Any time on 3 March gives 3 March 00:00 to 10 March 00:00. Calendar days are added, not hours,
  // so the end is a local midnight even if the clocks change during the week.
  const to = addWeeks(from, 1);
  // Checking the end is enough, because adding to an invalid date gives an invalid one: "abc"
  // becomes NaN and falls back to today. The second call has a valid time, so the recursion stops
  // there.
  return isValid(to) ? [from, to] : getRange(Date.now());
}

/** The start page: the events of a day and of the week after it. */
export default function AgendaPage({ params }: AgendaPageProps) {
  // Kept in state, because a time read on each render would move the range when the page
  // re-renders after midnight.
  const [openedAt] = useState(Date.now);
  const [firstDay, lastDay] = getRange(Number(params.from ?? openedAt));
  // `getRange` makes new Date objects on each render. React compares dependencies by identity, so
  // without stable dates a memo such as `days` in `useAgenda` would be computed every time.
  const [from, to] = [useStableDate(firstDay), useStableDate(lastDay)];
  const logger = useVantrel();
  const [, navigate] = useLocation();
  const [hasInboxPage, canOpenFullDayEvents, canOpenHolidays] = useHasFeatures([
    Feature.INBOX_PAGE,
    Feature.SHOW_FULLDAY,
    Feature.SHOW_HOLIDAYS,
  ]).features;

  // Logged once per mount. On the first page this runs before the effect of `HostGate`, which
  // comes later in the same boundary, so the message to the host is queued until the gate opens.
  useEffect(() => {
    const name = `agenda_render-${getPlatform()}`;
    send('SendLog', name);
    logger.send(name);
  }, []);

  const hasInboxEvents = useHasInboxEvents();
  const { days, events, loading, loaded, hasFailed, isEmpty } = useAgendaTouch(from, to);
  const suggestions = useCreateEventSuggestions(events, from);
  const [container, setContainer] = useScrollOnTabPressed();
  useAgendaEventsAnalytics(days, hasInboxEvents, loading, [params.from]);
  useBackPressed(true);
  useToggleSidebar({ pageRoute: agendaRoute });
  useRouteChanged(agendaRoute);
  useAgendaScroll(container);
  useOpenEventFromBridge();

  // `loading` is also true during polls, so it can't be used alone to tell whether this range has
  // been loaded.
  const isRangeLoaded = useHasLoadedOnce(from.getTime(), loading, hasFailed);
  // The list can be empty before its load has ended. Fetching the code now uses that time, as the
  // empty state is rendered only after `isRangeLoaded`.
  useEffect(() => {
    if (isEmpty) EmptyAgenda.preload();
  }, [isEmpty]);

  const openInbox = useCallback(() => {
    if (!hasInboxEvents) return;
    logger.send('inbox-link-click');
    navigate(touchRoutes.inbox.getLocation());
  }, [hasInboxEvents, logger, navigate]);

  const openEvent = useOpenAgendaEvent();
  // Full-day events don't come through here: they get `openEvent` itself, or no handler if their
  // feature is off.
  const openTimedEvent = useCallback<NonNullable<AgendaProps['onEventClick']>>(
    (event, click) => {
      if (!event.isHoliday || canOpenHolidays) openEvent(event, click);
    },
    [openEvent, canOpenHolidays],
  );

  // Must stay below all hooks, which React needs in the same order on each render.
  if (!loaded) return null;
  return (
    <div className={styles.page}>
      <div ref={setContainer} className={styles.container} data-test-id={AGENDA_TEST_IDS.AGENDA_GRID}>
        {/* `useAgendaScroll` observes the height of this element to restore the scroll position. */}
        <div>
          {!isEmpty && (
            <Agenda
              className={styles.agenda}
              days={days}
              isNotLoaded={!isRangeLoaded}
              shouldRenderAllDays={isAgendaScrolled()}
              isHeaderShown={hasInboxPage && hasInboxEvents}
              onInboxClick={openInbox}
              onEventClick={openTimedEvent}
              onFullDayEventClick={canOpenFullDayEvents ? openEvent : undefined}
              reactButtons={AgendaReactButtons}
              {...suggestions}
              eventTestId={AGENDA_TEST_IDS.ZEBRA}
              fullDayEventTestId={AGENDA_TEST_IDS.FULL_DAY}
              pastEventBarTestId={AGENDA_TEST_IDS.PAST_EVENT_BAR}
              isTouch
            />
          )}
          {isEmpty && isRangeLoaded && (
            <Suspense>
              <EmptyAgenda from={from} to={to} />
            </Suspense>
          )}
        </div>
      </div>
    </div>
  );
}
