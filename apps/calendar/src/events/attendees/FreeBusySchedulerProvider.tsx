/*
 * Keeps the week, the attendees and the excluded event for which busy times are requested, and
 * shares the resulting intervals through a context. A change of week reloads everybody, while
 * changes to the attendees send their own requests. Loaded data is then filtered by the visible
 * attendees and turned into intervals.
 */
import type { DateRange, UID } from '@quillon/calendar-api';
import { endOfWeek, startOfWeek } from 'date-fns';
import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { getBusyIntervals } from '../../helpers/freeBusy/getSuggests';
import { useLatest } from '../../utils/useLatest';
import { useToggleState } from '../../utils/useToggleState';
import { useFreeBusy } from './useFreeBusy';
import { FreeBusySchedulerContext } from './useFreeBusyScheduler';

const getThisWeek = (): DateRange => ({ from: startOfWeek(new Date()), to: endOfWeek(new Date()) });

/** Loads the attendees' busy times for the week that is shown on top of the page. */
export function FreeBusySchedulerProvider({ children }: { children: ReactNode }) {
  const { isOn: isVisible, toggle: toggleVisible, on: show, off: hide } = useToggleState();
  const { data, loading, loadAll, loadOne, clearAll } = useFreeBusy();
  const [interval, setInterval] = useState(getThisWeek);
  const [emails, setEmails] = useState<readonly string[]>([]);
  const [visibleEmails, setVisibleFreeBusyEmails] = useState<readonly string[]>([]);
  const [excludeId, setExcludeId] = useState<UID>('');
  const [intervals, setIntervals] = useState<readonly DateRange[]>([]);
  const latest = useLatest({ interval, excludeId });

  // Depends on the interval alone: the operations below load added attendees themselves, so
  // reacting to the e-mails as well would request them twice.
  useEffect(() => {
    if (emails.length > 0) loadAll({ ...interval, emails, excludeId });
    else clearAll();
  }, [interval]);

  // During loading, the previous intervals stay in place. Hiding an attendee only filters data
  // that is already loaded.
  useEffect(() => {
    if (!loading) setIntervals(getBusyIntervals(data.filter(({ email }) => visibleEmails.includes(email))));
  }, [loading, data, visibleEmails]);

  // The operations read the week and the excluded event at the time of the call, so they needn't
  // be recreated when either changes.
  const operations = useMemo(
    () => ({
      setAttendeesEmails(all: readonly string[]) {
        const { interval, excludeId } = latest.current;
        if (all.length > 0) loadAll({ ...interval, emails: all, excludeId });
        setEmails(all);
      },
      addAttendeeEmail(email: string) {
        const { interval, excludeId } = latest.current;
        loadOne({ ...interval, email, excludeId });
        setEmails((current) => [...current, email]);
      },
      removeAttendeeEmail: (email: string) =>
        setEmails((current) => current.filter((other) => other !== email)),
      clear() {
        setIntervals([]);
        setEmails([]);
        setExcludeId('');
      },
    }),
    [loadAll, loadOne],
  );

  // While the scheduler is hidden, consumers get no intervals, but the loaded ones are kept for
  // when it is shown again.
  const value = useMemo(
    () => ({
      isVisible,
      toggleVisible,
      show,
      hide,
      freeBusyIntervals: isVisible ? intervals : [],
      setInterval,
      setVisibleFreeBusyEmails,
      setExcludeId,
      ...operations,
    }),
    [isVisible, intervals, operations],
  );
  return <FreeBusySchedulerContext value={value}>{children}</FreeBusySchedulerContext>;
}
