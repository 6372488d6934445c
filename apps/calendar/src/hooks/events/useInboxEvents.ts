/*
 * Loads the invitations from the inbox and arranges them as agenda days. The query result passes
 * through `getInboxDays`, which splits each day into past and upcoming events, and is computed
 * again only if the response, the reference time or the user's data change. Successes, failures
 * and the number of invitations are sent to the logger along the way.
 */
import { useQuery } from '@apollo/client/react';
import { INBOX_EVENT_QUERY, type Person } from '@quillon/calendar-api';
import { isSameDay, isToday } from 'date-fns';
import { useCallback, useEffect, useMemo } from 'react';
import { useOnQueryLoaded } from '../../common/graphql/useOnQueryLoaded';
import type { AttendeeAvatarUrl } from '../../helpers/avatarUrl';
import { useCommonServices } from '../../services/container';
import { useUser } from '../../user/useUser';
import { useVantrel } from '../useVantrel';
import { toAgendaCurrentAndFutureEventList, toAgendaPastEventList } from './agenda/agendaEvents';
import type { AgendaDayItem, AgendaSourceEvent } from './agenda/agendaItems';
import { useEventSaves } from './EventSaves';
import { getUniqDates } from './getUniqDates';

/** Returns the days on which timed invitations start, or one empty day if there is nothing to list. */
function getInboxDays(
  invitations: readonly AgendaSourceEvent[],
  now: number,
  user: Pick<Person, 'email'>,
  attendeeAvatarUrl?: AttendeeAvatarUrl,
): AgendaDayItem[] {
  const days = getUniqDates(invitations)
    .map((date) => {
      const pastEvents = toAgendaPastEventList(invitations, date, user, attendeeAvatarUrl);
      const currentAndFutureEvents = toAgendaCurrentAndFutureEventList(
        invitations,
        date,
        user,
        { showReactButtons: true },
        attendeeAvatarUrl,
      );
      return {
        date,
        isEmpty: !pastEvents.length && !currentAndFutureEvents.length,
        isSelectedDay: isSameDay(date, now),
        pastEvents,
        currentAndFutureEvents,
        fullDayEvents: [],
        isPastEventsVisible: !isToday(now),
      };
    })
    .filter(({ isEmpty, isSelectedDay }) => !isEmpty || isSelectedDay);
  // An empty selected day survives the filter above, but is needed only when it stands alone. With
  // an empty today and invitations tomorrow, just tomorrow is left.
  return days.length > 1 ? days.filter(({ isEmpty }) => !isEmpty) : days;
}

/** The invitations as days of an agenda. `now`: the page's reference time in epoch milliseconds. */
export function useInboxEvents(now: number) {
  const logger = useVantrel();
  const { email } = useUser().user;
  const { commonServices } = useCommonServices();
  const attendeeAvatarUrl = commonServices?.attendeeAvatarUrl;

  // Must come before the query, so that lists older than the user's latest reply to an invitation are fetched again.
  useEventSaves();
  const result = useQuery(INBOX_EVENT_QUERY, {
    variables: { firstAttendees: 2 },
    fetchPolicy: 'cache-and-network',
  });
  useOnQueryLoaded(result, {
    onCompleted: () => logger.send('inbox-fetch-success'),
    onError: () => logger.send('inbox-fetch-failed'),
  });
  // Keeps the last list on screen when a later request fails and leaves no data.
  const inbox = (result.data ?? result.previousData)?.inbox;
  const edges = inbox?.events.connection.edges;

  const count = edges?.length;
  // Depends on `edges` rather than on `count`, so a new list of the same length is reported again.
  // An empty list is not reported.
  useEffect(() => {
    if (!result.loading && count) logger.send('inbox-count', { v: count });
  }, [edges, result.loading]);

  const days = useMemo(() => {
    // Copies each node, because objects from the cache must not be modified.
    const invitations = (edges ?? []).map(({ node }) => ({ ...node, isVirtual: true }));
    return getInboxDays(invitations, now, { email }, attendeeAvatarUrl);
  }, [edges, now, email, attendeeAvatarUrl]);

  // A failure is already reported by `onError`.
  const refetch = useCallback(() => void result.refetch().catch(() => {}), [result.refetch]);

  // `isEmpty` is also true before the first response if there are no days, so `loaded` is needed
  // to tell an empty inbox from an unknown one.
  return {
    days,
    refetch,
    isEmpty: !inbox?.events.hasEvents && days.every(({ isEmpty }) => isEmpty),
    loaded: Boolean(inbox),
  };
}
