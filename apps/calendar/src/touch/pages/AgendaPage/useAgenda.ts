import type { DateRange } from '@quillon/calendar-api';
import { BridgeEventType } from '@quillon-core/bridge';
import { isToday, startOfDay, startOfToday } from 'date-fns';
import { useMemo, useState } from 'react';
import { areHiddenCalendarsLoaded } from '../../../hooks/calendars/CalendarsHiddenService';
import { useHiddenCalendars } from '../../../hooks/calendars/useHiddenCalendars';
import { getAgendaDays } from '../../../hooks/events/agenda/getAgendaDays';
import { useEvents } from '../../../hooks/events/useEvents';
import { useBridgeSubscription } from '../../../hooks/useBridgeSubscription';
import { useVantrel } from '../../../hooks/useVantrel';
import { useCommonServices } from '../../../services/container';
import { useUser } from '../../../user/useUser';
import { useCurrentTime } from '../../../utils/useCurrentTime';
import { useEffectEveryOnce } from '../../../utils/useEffectEveryOnce';

interface UseAgendaOptions extends DateRange {
  /** Called with today's date if the host requests a reload and the day has changed. Must be a stable function. */
  onNewDay: (today: Date) => void;
  /** Called once, as soon as there are events or loading has finished. */
  onFirstEventsReceived?: () => void;
}

/** Returns the agenda for the days between two local midnights, without the events of hidden calendars. */
export function useAgenda({ from, to, onNewDay, onFirstEventsReceived }: UseAgendaOptions) {
  const logger = useVantrel();
  const { commonServices } = useCommonServices();
  const attendeeAvatarUrl = commonServices?.attendeeAvatarUrl;
  const { email } = useUser().user;
  const { hiddenCalendars, loading: hiddenLoading, loaded: hiddenLoaded } = useHiddenCalendars();
  const [hasFailed, setFailed] = useState(false);
  const makeLoadHandler = (outcome: 'success' | 'failed') => () => {
    setFailed(outcome === 'failed');
    logger.send(['events', 'fetch', outcome]);
  };
  const {
    events: rangeEvents,
    loading: eventsLoading,
    firstLoaded,
    refetch,
  } = useEvents({
    from,
    to,
    cacheUpdateDaysGap: 0,
    onCompleted: makeLoadHandler('success'),
    onError: makeLoadHandler('failed'),
  });

  const events = useMemo(
    () => rangeEvents.filter(({ calendar }) => !hiddenCalendars.includes(calendar.uid)),
    [rangeEvents, hiddenCalendars],
  );
  const currentTime = useCurrentTime();
  /** `days` depends on which events are over and which day is today. Updated when these change, not every minute. */
  const endedCount = events.filter((event) => event.to < currentTime).length;
  const currentDay = startOfDay(currentTime).getTime();
  const days = useMemo(
    () => getAgendaDays(events, { from, to }, { email }, attendeeAvatarUrl),
    [events, from, to, email, attendeeAvatarUrl, endedCount, currentDay],
  );
  const loading = eventsLoading || hiddenLoading;

  /** Whether the list was opened for today. Stays true if the phone's clock was wrong and is set back. */
  const wasOpenedForToday = useMemo(() => isToday(from), [from]);
  useBridgeSubscription(BridgeEventType.Poll, () => {
    const today = startOfToday();
    if (from < today || (wasOpenedForToday && from > today)) {
      logger.send('from_before_today');
      logger.log.add('from_before_today', { from, today });
      onNewDay(today);
    } else {
      logger.send('refetch_events');
      logger.log.add('refetch_events', { from, to });
      refetch();
    }
  }, [from, wasOpenedForToday, refetch, onNewDay]);

  useEffectEveryOnce(() => onFirstEventsReceived?.(), [!loading || rangeEvents.length > 0]);

  return {
    days,
    /** Also true while the range is polled. */
    loading,
    /** Whether there is something to render, even if only an empty day. Never changes back to false. */
    loaded: firstLoaded && (hiddenLoaded || areHiddenCalendarsLoaded()),
    /** Whether the last load has failed. If so, missing events may just not have been loaded. */
    hasFailed,
    isEmpty: days.length === 1 && Boolean(days[0]?.isEmpty),
    refetch,
    events,
  };
}
