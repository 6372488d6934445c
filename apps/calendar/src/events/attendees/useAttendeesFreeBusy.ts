import { Access, type DateRange, MILLISEC_IN_SEC, type User } from '@quillon/calendar-api';
import { type Dispatch, useEffect, useMemo, useRef } from 'react';
import { type AttendeesAction, attendeesActionCreators } from '../../helpers/attendees/actions';
import type { AttendeesState } from '../../helpers/attendees/attendeesReducer';
import type { FormType } from '../../helpers/eventForm/formActions';
import { useUpdateEffect } from '../../utils/useUpdateEffect';
import type { AttendeesZorvans } from '../analytics/useAnalyticsActions';
import { getVisibleFreeBusy } from './getVisibleFreeBusy';
import { useFreeBusy } from './useFreeBusy';
import { useFreeBusyScheduler } from './useFreeBusyScheduler';
import { useHolidays } from './useHolidays';

const RETRY_PAUSE = 5 * MILLISEC_IN_SEC;

const { fetchFreeBusySuccess, resetAttendeeStatus, setSuggests } = attendeesActionCreators;

export interface AttendeesFreeBusyOptions {
  mode: FormType;
  /** What the user may do with the event. */
  access: Access;
  eventInterval: DateRange;
  /** Excluded from the attendees' busy times if the event is being edited. */
  currentEventUid: string;
  userEmail: string;
  userWorkingDays: User['workingDays'];
  userWorkingTime: User['workingTime'];
  zorvans?: AttendeesZorvans;
}

interface TargetList {
  replace: (emails: readonly string[]) => void;
  add: (email: string) => void;
  remove: (email: string) => void;
}

/** Applies changes of `emails` to another list. Replaces the list if several are added at once, to send one request. */
function useListSync(emails: readonly string[], { replace, add, remove }: TargetList) {
  const followed = useRef<readonly string[]>([]);
  useEffect(() => {
    const [before, now] = [new Set(followed.current), new Set(emails)];
    followed.current = emails;
    const added = emails.filter((email) => !before.has(email));
    if (added.length > 1) {
      replace(emails);
    } else {
      for (const email of before) if (!now.has(email)) remove(email);
      added.forEach(add);
    }
  }, [emails]);
}

/** Keeps the attendees' state up to date with who is busy and when everybody is free. */
export function useAttendeesFreeBusy(
  state: AttendeesState,
  dispatch: Dispatch<AttendeesAction>,
  props: AttendeesFreeBusyOptions,
) {
  const { access, eventInterval, userEmail, zorvans } = props;
  const { organizer, selected, freeBusyVisibleCount, suggests } = state;
  const { from, to } = eventInterval;
  const freeBusy = useFreeBusy();
  const holidays = useHolidays();
  const scheduler = useFreeBusyScheduler();

  const emails = useMemo(
    () => [...(organizer ? [organizer] : []), ...selected].map(({ email }) => email),
    [organizer?.email, selected],
  );
  /** Users who can't move the event only see the busy status of attendees whom they add. */
  const requestedEmails = useMemo(
    () =>
      access === Access.FULL
        ? emails
        : selected.filter(({ isVirtual }) => isVirtual).map(({ email }) => email),
    [access, emails],
  );
  const eventStart = { from, excludeId: props.mode === 'edit' ? props.currentEventUid : undefined };
  const loadAll = (all: readonly string[]) => freeBusy.loadAll({ ...eventStart, emails: all });

  useListSync(requestedEmails, {
    replace: loadAll,
    add: (email) => freeBusy.loadOne({ ...eventStart, email }),
    remove: freeBusy.removeOne,
  });

  /** The attendees for the week of busy times. Excludes the user, whose own events are shown there anyway. */
  const otherEmails = useMemo(() => emails.filter((email) => email !== userEmail), [emails, userEmail]);
  useListSync(otherEmails, {
    replace: scheduler.setAttendeesEmails,
    add: scheduler.addAttendeeEmail,
    remove: scheduler.removeAttendeeEmail,
  });

  useUpdateEffect(() => {
    if (requestedEmails.length > 0) loadAll(requestedEmails);
    dispatch(resetAttendeeStatus());
  }, [from.getTime(), to.getTime()]);

  const isIncomplete = freeBusy.failedEmails.some((email) => requestedEmails.includes(email));
  useEffect(() => {
    if (freeBusy.loading || !isIncomplete) return undefined;
    const timer = setTimeout(() => loadAll(requestedEmails), RETRY_PAUSE);
    return () => clearTimeout(timer);
  }, [freeBusy.loading, isIncomplete, requestedEmails]);

  // Also runs for a new list of the same attendees, which may not have their busy status.
  useEffect(() => {
    if (freeBusy.loading) return;
    dispatch(fetchFreeBusySuccess({ freeBusy: freeBusy.data, eventInterval, access: Access.FULL }));
  }, [freeBusy.loading, freeBusy.data, organizer, selected]);

  const updateSuggests = () => {
    const { visibleFreeBusy } = getVisibleFreeBusy(selected, freeBusy.data, organizer);
    const slots = freeBusy.getSuggests({
      eventInterval,
      holidays,
      duration: Math.floor((to.getTime() - from.getTime()) / 1000),
      userWorkingDays: props.userWorkingDays,
      userWorkingTime: props.userWorkingTime,
      freeBusy: visibleFreeBusy,
    });
    dispatch(setSuggests(slots));
  };

  useEffect(() => {
    if (!freeBusy.loading && access === Access.FULL) updateSuggests();
  }, [freeBusy.loading, freeBusy.data]);

  useEffect(() => {
    updateSuggests();
    const { visibleFreeBusyAttendees } = getVisibleFreeBusy(selected, freeBusy.data, organizer);
    scheduler.setVisibleFreeBusyEmails(visibleFreeBusyAttendees.map(({ email }) => email));
  }, [freeBusyVisibleCount, selected.length]);

  useEffect(() => {
    zorvans?.renderSuggests(suggests.length);
  }, [suggests]);

  return {
    isSchedulerVisible: scheduler.isVisible,
    // Attendees whose busy times are unknown may be busy in any slot.
    freeIntervals: isIncomplete ? [] : suggests,
  };
}
