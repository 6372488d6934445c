import type { DateRange } from '@quillon/calendar-api';
import { createContext, useContext } from 'react';

interface FreeBusyScheduler {
  /** Whether the week with the attendees' busy times is shown on top of the page. */
  isVisible: boolean;
  toggleVisible: () => void;
  show: () => void;
  hide: () => void;
  /** Empty while the week is hidden. */
  freeBusyIntervals: readonly DateRange[];
  setAttendeesEmails: (emails: readonly string[]) => void;
  addAttendeeEmail: (email: string) => void;
  removeAttendeeEmail: (email: string) => void;
  /** Sets the days that the week shows. */
  setInterval: (interval: DateRange) => void;
  /** Sets the attendees whose busy times are shown. */
  setVisibleFreeBusyEmails: (emails: readonly string[]) => void;
  /** Sets the open event, which is excluded from the busy times. */
  setExcludeId: (uid: string) => void;
  clear: () => void;
}

const doNothing = () => {};

/** The default value is used on pages without the week, which don't mount a provider. */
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

/** Returns the state of the week that shows the attendees' busy times, and the functions to control it. */
export const useFreeBusyScheduler = () => useContext(FreeBusySchedulerContext);
