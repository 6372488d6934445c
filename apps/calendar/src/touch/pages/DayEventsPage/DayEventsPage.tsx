/*
 * Shows one day as a time grid and connects it with the host, the router and the saved scroll
 * positions. The route gives the day; the events and the user decide when data counts as shown,
 * which is reported to the host. Swiping, opening an event and creating one each save the scroll
 * position before they lead elsewhere. The day is drawn by panes keyed by their start time, of
 * which only the one matching the current day is visible.
 */
import { DayGridUserQuery } from '@quillon/calendar-api';
import { BridgeEventType, send } from '@quillon-core/bridge';
import { addDays, startOfDay } from 'date-fns';
import { useCallback, useContext, useEffect, useRef } from 'react';
import { useLocation } from 'wouter';
import type { GridDayProps } from '../../../components/Grid/GridDay/GridDay';
import type { GridEvent } from '../../../components/Grid/GridEvent';
import type { Interval } from '../../../components/Grid/geometry/interval';
import { dayEventsBridgeRoute, touchRoutes } from '../../../helpers/routes';
import { useOpenEventFromBridge } from '../../../hooks/events/useOpenEventFromBridge';
import { useBackPressed } from '../../../hooks/useBackPressed';
import { useBridgeSubscription } from '../../../hooks/useBridgeSubscription';
import { useOpenInHostView } from '../../../hooks/useOpenInHostView';
import { useRouteChanged } from '../../../hooks/useRouteChanged';
import { useSwipe } from '../../../hooks/useSwipe';
import { useToggleSidebar } from '../../../hooks/useToggleSidebar';
import { useVantrel } from '../../../hooks/useVantrel';
import { useAppConfiguration } from '../../../services/appConfiguration';
import { ThemeManagerContext } from '../../../theme/ThemeManagerContext';
import { useUser } from '../../../user/useUser';
import { getPlatform } from '../../../utils/source';
import { useCurrentTime } from '../../../utils/useCurrentTime';
import { useLatest } from '../../../utils/useLatest';
import { useStableDate } from '../../../utils/useStableDate';
import styles from './DayEventsPage.module.css';
import type { DayEventsPageScrollPositions } from './DayEventsPageScrollPositions';
import { DayPane } from './DayPane';
import { type DayParams, getDayInterval } from './getDayInterval';
import { useDayEvents } from './useDayEvents';
import { useDayPageEventsAnalytics } from './useDayPageEventsAnalytics';
import { useDayScroll } from './useDayScroll';
import { usePanes } from './usePanes';

/**
 * `scrollPositions` comes from the caller, so saved positions can outlive a single mount of this
 * page.
 */
interface DayEventsPageProps {
  params: DayParams;
  scrollPositions: DayEventsPageScrollPositions;
}

/** One day as a time grid. A swipe leads to the next or the previous day. */
export default function DayEventsPage({ params, scrollPositions }: DayEventsPageProps) {
  const interval = getDayInterval(params);
  // React compares dependencies by identity. A new but equal Date on each render would look like
  // another day to code that depends on `from`, such as the analytics hook below.
  const from = useStableDate(interval.from);

  const logger = useVantrel();
  const { appearance } = useContext(ThemeManagerContext);
  const { source } = useAppConfiguration();
  const [, navigate] = useLocation();
  const openInHostView = useOpenInHostView();
  const currentTime = useCurrentTime();
  const { user, loading: userLoading } = useUser(DayGridUserQuery);
  const { gridEvents, fullDayEvents, loading, refetch } = useDayEvents(interval);

  const wrapper = useRef<HTMLDivElement>(null);
  const saveScroll = useDayScroll({
    wrapper,
    day: from,
    workingTimeFrom: user.workingTime.from,
    scrollPositions,
  });

  useRouteChanged(dayEventsBridgeRoute);
  useBackPressed(true);
  useToggleSidebar({ pageRoute: dayEventsBridgeRoute, onOpen: saveScroll });
  useOpenEventFromBridge();
  useBridgeSubscription(BridgeEventType.Poll, refetch, [refetch]);
  useDayPageEventsAnalytics([...gridEvents, ...fullDayEvents], loading, [from]);

  // Cached events count as data even while a request is running: loading with 2 events gives true,
  // loading with none gives false. An empty day counts once both the events and the user have
  // loaded.
  const isDataShown = (!loading && !userLoading) || gridEvents.length + fullDayEvents.length > 0;
  const reportedDataShown = useRef<boolean>(null);
  // No dependencies: `isDataShown` comes from the cache, and React remembers the dependencies of discarded renders.
  useEffect(() => {
    // The ref starts as null, which differs from both true and false, so the first run always
    // reports. After that, only a change of the value does, although the effect runs after every
    // render.
    if (reportedDataShown.current === isDataShown) return;
    reportedDataShown.current = isDataShown;
    send('HideSpinner');
    logger.send(`dayview-hide_spinner-${getPlatform()}`);
  });

  // The position must be saved before navigating, while `from` and the page's scroll offset still
  // belong to the day being left.
  const swipe = useSwipe((distance) => {
    saveScroll();
    // A negative distance leads forward: from 7 May, -80 gives 8 May and 80 gives 6 May, both at
    // midnight. `addDays` counts calendar days, so a day of 23 or 25 hours doesn't shift the date.
    const nextDay = startOfDay(addDays(from, distance < 0 ? 1 : -1));
    // Passes `launch` on. Adding it later would take a second history call per swipe, and iOS limits their number.
    const { launch } = window.history.state ?? {};
    // If the current history entry has no state, `launch` is simply undefined.
    navigate(touchRoutes.dayEvents.getLocation(nextDay, appearance), { state: { launch } });
    send('onDateChanged', nextDay.getTime());
  });

  // The handlers must stay the same from day to day. Otherwise, all panes would re-render.
  const latestSaveScroll = useLatest(saveScroll);
  // Saving goes through the ref, so `saveScroll` isn't a dependency and a swipe doesn't change
  // this handler. It changes with the theme, which is part of the edit page's location.
  const openEvent = useCallback(
    ({ uid, calendar, recurrenceID }: GridEvent) => {
      latestSaveScroll.current();
      navigate(
        touchRoutes.edit.getLocation({
          uid,
          calendar: calendar.uid,
          recurrenceId: recurrenceID,
          theme: appearance,
        }),
      );
    },
    [latestSaveScroll, navigate, appearance],
  );
  // The grid wraps a timed event in an object with `data`, whereas the full-day handler gets the
  // event directly. Only this one needs an adapter.
  const openTimedEvent = useCallback<NonNullable<GridDayProps['onEventClick']>>(
    ({ data }) => openEvent(data),
    [openEvent],
  );

  // Receives the free interval that was clicked and passes its bounds to the form's location.
  // Unlike an existing event, the form opens through the host view, not the router.
  const createEvent = useCallback(
    (time: Interval) => {
      latestSaveScroll.current();
      openInHostView(touchRoutes.create.getLocation({ ...time, theme: appearance, source }));
    },
    [latestSaveScroll, openInHostView, appearance, source],
  );

  // Each entry is a day's start in milliseconds. As it is also the key, a pane that stays in the
  // list through a swipe keeps its component and only its `isShown` changes.
  const panes = usePanes(from, loading);

  return (
    <div ref={wrapper} className={styles.page} {...swipe}>
      {panes.map((time) => (
        <DayPane
          key={time}
          time={time}
          isShown={time === from.getTime()}
          currentTime={currentTime}
          onEventClick={openTimedEvent}
          onFreeTimeClick={createEvent}
          onFullDayEventClick={openEvent}
        />
      ))}
    </div>
  );
}
