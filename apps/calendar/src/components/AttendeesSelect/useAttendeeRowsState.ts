import type { AutoCompleteState } from '@quillon/korble/components/AutoComplete/AutoCompleteState';
import { useLayoutEffect, useRef } from 'react';
import { AttendeesLoadingStatus } from '../../helpers/attendees/AttendeesLoadingStatus';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';

interface AttendeeRowsOptions {
  state: AutoCompleteState;
  selected: readonly FormAttendee[];
  /** How many chips a closed picker shows. */
  showLimit?: number;
  ignoreScrollToBottom?: boolean;
  enableFetchMoreAttendees?: boolean;
  attendeesLoadingStatus?: AttendeesLoadingStatus;
}

const CROPPED: readonly AutoCompleteState[] = ['initial', 'selected', 'selectedHovered'];
/** In these states, an extra row shows that more attendees are loading or have failed to load. */
const UNFINISHED: readonly unknown[] = [AttendeesLoadingStatus.PROCESS, AttendeesLoadingStatus.ERROR];

/** Returns the chips to show: the first few in a closed picker, all in an open one. Can scroll the list to its end. */
export function useAttendeeRowsState({
  state,
  selected,
  showLimit = 3,
  ignoreScrollToBottom = false,
  enableFetchMoreAttendees = false,
  attendeesLoadingStatus,
}: AttendeeRowsOptions) {
  const containerRef = useRef<HTMLDivElement>(null);
  const isChipsCropped = CROPPED.includes(state);
  const shownOptions = isChipsCropped ? selected.slice(0, showLimit) : selected;
  const hasLoadingRow =
    enableFetchMoreAttendees && !isChipsCropped && UNFINISHED.includes(attendeesLoadingStatus);
  const attendeeRowsCount = shownOptions.length + (hasLoadingRow ? 1 : 0);

  useLayoutEffect(() => {
    const container = containerRef.current;
    if (state === 'selectedFocused' && container && !ignoreScrollToBottom) {
      container.scrollTop = container.scrollHeight;
    }
  }, [attendeeRowsCount, state, ignoreScrollToBottom]);

  return {
    isChipsCropped,
    shownOptions,
    hiddenOptionsCount: selected.length - shownOptions.length,
    attendeeRowsCount,
    containerRef,
  };
}
