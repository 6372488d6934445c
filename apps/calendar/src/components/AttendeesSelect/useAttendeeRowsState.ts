import type { AutoCompleteState } from '@quillon/korble/components/AutoComplete/AutoCompleteState';
import { useLayoutEffect, useRef } from 'react';
import { AttendeesLoadingStatus } from '../../helpers/attendees/AttendeesLoadingStatus';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';

interface AttendeeRowsOptions {
  state: AutoCompleteState;
  selected: readonly FormAttendee[];
  /** How many chips a resting picker shows. */
  showLimit?: number;
  ignoreScrollToBottom?: boolean;
  enableFetchMoreAttendees?: boolean;
  attendeesLoadingStatus?: AttendeesLoadingStatus;
}

const CROPPED: readonly AutoCompleteState[] = ['initial', 'selected', 'selectedHovered'];
/** In these, one more row tells of the attendees to come. */
const UNFINISHED: readonly unknown[] = [AttendeesLoadingStatus.PROCESS, AttendeesLoadingStatus.ERROR];

/** Which chips the picker lists: the first few while it rests, all of them, scrolled to the newest, while it is open. */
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
