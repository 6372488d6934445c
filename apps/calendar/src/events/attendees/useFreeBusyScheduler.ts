import type { DateRange } from '@quillon/calendar-api';
import { createContext, useContext } from 'react';

interface FreeBusyScheduler {
  /** Whether the week with the attendees' busy time lies over the page. */
  isVisible: boolean;
  toggleVisible: () => void;
  show: () => void;
  hide: () => void;
  /** Empty while the week is hidden. */
  freeBusyIntervals: readonly DateRange[];
  setAttendeesEmails: (emails: readonly string[]) => void;
  addAttendeeEmail: (email: string) => void;
  removeAttendeeEmail: (email: string) => void;
  /** Which days the week shows. */
  setInterval: (interval: DateRange) => void;
  /** Whose busy time is drawn. */
  setVisibleFreeBusyEmails: (emails: readonly string[]) => void;
  /** The event that makes nobody busy: the open one. */
  setExcludeId: (uid: string) => void;
  clear: () => void;
}

const doNothing = () => {};

/** A page without the week mounts no provider. */
export const FreeBusySchedulerContext = createContext<FreeBusyScheduler>({
  isVisible: false,
  toggleVisible: doNothing,
  show: doNothing,
  hide: doNothing,
  freeBusyIntervals: [],
  setAttendeesEmails: doNothing,
  addAttendeeEmail: doNothing,
  removeAttendeeEmail: doNothing,
  setInterval: doNothing,
  setVisibleFreeBusyEmails: doNothing,
  setExcludeId: doNothing,
  clear: doNothing,
});

/** The attendees' busy time, shown over a week. */
export const useFreeBusyScheduler = () => useContext(FreeBusySchedulerContext);
