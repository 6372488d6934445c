import {
  type AutoCompleteState,
  useAutoCompleteState,
} from '@quillon/korble/components/AutoComplete/AutoCompleteState';
import { useLayoutEffect, useRef, useState } from 'react';
import type { AttendeesSelectProps } from './AttendeesSelectProps';

/**
 * "inviteInitial": closed, shows the input. "inviteFocused": open for typing. "selected": closed, shows chips.
 * "selectedFocused": open, lists all chips.
 */
type LocalState = 'inviteInitial' | 'inviteFocused' | 'selected' | 'selectedFocused';

export type LocalStateOptions = AttendeesSelectProps &
  Required<Pick<AttendeesSelectProps, 'attendeesCount' | 'chipsShowLimit'>>;

/**
 * Tracks whether the picker is closed, lists its chips or accepts text. Drives the kit's state machine, which doesn't
 * distinguish the last two. State changes within one event are batched, and the last one wins.
 */
export function useLocalAutoCompleteState(props: LocalStateOptions) {
  const { attendeesCount, chipsShowLimit, selected, value = '', onClose } = props;
  const [localState, setLocalState] = useState<LocalState>('inviteInitial');
  const parentRef = useRef<HTMLDivElement>(null);
  const hasAttendees = selected.some(({ isOrganizer }) => !isOrganizer);
  /** Whether there is nobody except the organizer, if any. Without one, a single person is an attendee. */
  const hasAtMostOrganizer = attendeesCount <= 1 && !hasAttendees;
  const isInitialState = localState === 'selected' || localState === 'inviteInitial';

  const autoCompleteValue = useAutoCompleteState({
    ...props,
    value,
    onChange: (text) => props.onChange?.(text),
    onSelect: (attendee) => props.onSelect?.(attendee),
    onDelete: (attendee) => props.onDelete?.(attendee),
    onOutsideClick: ({ target }) => {
      const isInside = [parentRef, autoCompleteValue.overlayProps.forwardRef].some(({ current }) =>
        current?.contains(target as Node),
      );
      if (isInside) return;
      if (hasAtMostOrganizer) {
        transitLocalToInviteInitial();
      } else if (!isInitialState) {
        transitLocalToInitial();
        onClose?.();
      }
    },
  });

  const transit = (local: LocalState, kit?: AutoCompleteState) => () => {
    setLocalState(local);
    if (kit) autoCompleteValue.changeState(kit);
  };
  const transitLocalToInitial = transit('selected', 'initial');
  const transitLocalToSelected = transit('selected', 'selected');
  const transitLocalToSelectedFocused = transit('selectedFocused', 'selectedFocused');
  const transitLocalToInviteFocused = transit('inviteFocused');
  const transitLocalToInviteInitial = transit('inviteInitial', 'initial');

  const updateComponentState = () => {
    if (hasAtMostOrganizer) transitLocalToInviteInitial();
    else if (attendeesCount > chipsShowLimit) transitLocalToSelected();
    else transitLocalToSelectedFocused();
  };

  useLayoutEffect(() => {
    if (localState === 'inviteFocused') return;
    if (hasAtMostOrganizer) transitLocalToInviteInitial();
    else if (attendeesCount > chipsShowLimit) transitLocalToSelected();
    else if (!isInitialState) transitLocalToSelectedFocused();
  }, [attendeesCount]);

  return {
    autoCompleteValue,
    parentRef,
    hasAttendees,
    hasAtMostOrganizer,
    isInputFocused: localState === 'inviteFocused',
    isChipsFocused: localState === 'selectedFocused',
    isInitialState,
    updateComponentState,
    transitLocalToInitial,
    transitLocalToSelected,
    transitLocalToSelectedFocused,
    transitLocalToInviteFocused,
    transitLocalToInviteInitial,
  };
}
