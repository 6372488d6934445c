import { type FocusEvent, type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';
import { useStableHandlers } from '../../utils/useStableHandlers';
import { type LocalStateOptions, useLocalAutoCompleteState } from './useLocalAutoCompleteState';
import { useVerticalKeyCounter } from './useVerticalKeyCounter';

/** A tap that follows another one within this time is the second half of a double tap. In ms. */
const DOUBLE_TAP_TIME = 350;

/** The time of the press that is being handled, which can be much earlier than now on a slow phone. */
const getPressTime = () => window.event?.timeStamp ?? performance.now();

/** Removes case and diacritics, so that "ё" matches "е", and "й" matches whether it is one character or two. */
const fold = (text: string) => text.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '');

/** Whether each typed word occurs in the attendee's name or e-mail. */
function matchesAttendee(text: string, { name, email }: FormAttendee): boolean {
  const attendeeText = fold(`${name} ${email}`);
  const words = fold(text).match(/[^\s,;]+/g) ?? [];
  return words.length > 0 && words.every((word) => attendeeText.includes(word));
}

/**
 * Tracks the focus in the picker, and handles its keys, presses and blur events. Returns a group of props for each part
 * of the picker.
 */
export function useAttendeesSelectFocus(props: LocalStateOptions) {
  const { options, selected, attendeesCount, chipsShowLimit, allowAdd = false, allowDelete = false } = props;
  const { autoFocus, onClose } = props;

  /**
   * Whether to accept the option that the kit selects. On Enter, the kit adds a typed address and then also selects an
   * option, which may have been suggested for an earlier text. The option is ignored if an address was added or if the
   * option doesn't match the text. Updated on each key and press.
   */
  const shouldAcceptOption = useRef(false);

  /** The time of the last press that moved the lists, so that a second tap would hit another attendee. */
  const lastListShiftTime = useRef(-Infinity);

  const local = useLocalAutoCompleteState({
    ...props,
    onSelect: (attendee) => {
      if (shouldAcceptOption.current) props.onSelect?.(attendee);
    },
    onEmailSelect: (email) => {
      shouldAcceptOption.current = false;
      props.onEmailSelect?.(email);
    },
  });
  const { autoCompleteValue: kit, isInputFocused, isChipsFocused, isInitialState } = local;
  const { forwardRef: inputRef, ...inputProps } = kit.inputProps;
  const { forwardRef: boxRef, ...boxProps } = kit.containerProps;

  const [isOptionNavigationEnabled, setIsOptionNavigationEnabled] = useState(false);
  const navigationCounter = useVerticalKeyCounter({
    isEnabled: isOptionNavigationEnabled,
    limit: options.length,
    onSelect: (index) => {
      const option = options[index];
      if (option) props.onSelect?.(option);
      returnToInput();
    },
    onExit: () => {
      // Focuses the input first, so that the Tab key moves on from there and not from the list of options.
      returnToInput();
      onBlur();
    },
    onFirstOut: returnToInput,
  });

  function returnToInput() {
    setIsOptionNavigationEnabled(false);
    inputRef.current?.focus();
  }

  function onBlur() {
    if (isInitialState) local.transitLocalToInitial();
    else if (isChipsFocused) local.transitLocalToSelected();
    onClose?.();
  }

  const handleContainerClick = () => {
    if (isInputFocused || isChipsFocused) return;
    if (attendeesCount > chipsShowLimit) local.transitLocalToSelectedFocused();
    else local.transitLocalToInviteFocused();
  };

  const onFocus = () => {
    boxProps.onClick();
    setIsOptionNavigationEnabled(false);
  };

  const handleHintClick = () => {
    lastListShiftTime.current = getPressTime();
    if (isInitialState) local.transitLocalToSelectedFocused();
    else local.transitLocalToInviteFocused();
  };

  const rest = () => {
    if (local.hasAtMostOrganizer) local.transitLocalToInviteInitial();
    else local.transitLocalToInitial();
    onClose?.();
  };

  /** Handles keys while the focus is in the box, but not in the input. */
  const handleContainerKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Tab' || event.target === inputRef.current) return;
    if (isInitialState && allowAdd && !event.shiftKey) {
      // This key shows and focuses the input. The key's default action would skip the input.
      event.preventDefault();
      local.transitLocalToInviteFocused();
    } else {
      rest();
    }
  };

  const isTabPressed = useRef(false);

  const onInputKeyDown = (event: KeyboardEvent) => {
    isTabPressed.current = event.key === 'Tab';
    const option = options[kit.cyclicIndex];
    shouldAcceptOption.current = option !== undefined && matchesAttendee(inputProps.value, option);
    switch (event.key) {
      case 'Enter':
        if (allowAdd) inputProps.onKeyDown(event);
        break;
      case 'Backspace':
        if (allowDelete && selected.at(-1)?.isVirtual) inputProps.onKeyDown(event);
        break;
      case 'Escape':
      case 'Esc':
        event.preventDefault();
        onBlur();
        break;
      case 'ArrowDown':
      case 'Down':
        event.preventDefault();
        setIsOptionNavigationEnabled(true);
        break;
    }
  };

  const onInputBlur = ({ currentTarget, relatedTarget }: FocusEvent<HTMLInputElement>) => {
    const isInside = [boxRef, kit.overlayProps.forwardRef].some(({ current }) =>
      current?.contains(relatedTarget),
    );
    // If the whole page has lost the focus, the input gets it back when the page does.
    if (isInside || document.activeElement === currentTarget) return;
    // Adds the typed addresses here, too, because a press on the form's disabled button may fire no mouse events.
    kit.selectEmails();
    if (isTabPressed.current) {
      rest();
    } else {
      local.updateComponentState();
      onBlur();
    }
  };

  useLayoutEffect(() => {
    if (!autoFocus) return;
    handleContainerClick();
    onFocus();
  }, [autoFocus]);

  /** Stable handlers, so that unchanged chips and options don't re-render. */
  const handlers = useStableHandlers({
    onChipDelete(attendee: FormAttendee) {
      local.transitLocalToInviteFocused();
      kit.chipProps(attendee).onDelete();
      lastListShiftTime.current = getPressTime();
    },
    onOptionClick(attendee: FormAttendee) {
      const now = getPressTime();
      shouldAcceptOption.current = now - lastListShiftTime.current > DOUBLE_TAP_TIME;
      if (shouldAcceptOption.current) lastListShiftTime.current = now;
      kit.optionProps(attendee).onClick();
    },
  });

  return {
    ...handlers,
    kit,
    hasAttendees: local.hasAttendees,
    isInputFocused,
    isInitialState,
    isOptionNavigationEnabled,
    navigationCounter,
    handleHintClick,
    rootProps: {
      ref: local.parentRef,
      onClick: handleContainerClick,
      onBlur: allowAdd ? undefined : onBlur,
    },
    boxProps: { ...boxProps, ref: boxRef, onFocus, onKeyDown: handleContainerKeyDown },
    inputProps: {
      ...inputProps,
      forwardRef: inputRef,
      autoFocus: isInputFocused,
      // Opens the input when it is reached with the keyboard, without a click.
      onFocus: isInputFocused ? undefined : local.transitLocalToInviteFocused,
      onKeyDown: onInputKeyDown,
      onChange(text: string) {
        setIsOptionNavigationEnabled(false);
        inputProps.onChange(text);
      },
      onBlur: onInputBlur,
    },
  };
}
