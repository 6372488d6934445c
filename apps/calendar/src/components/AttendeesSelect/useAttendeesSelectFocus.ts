import { type FocusEvent, type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';
import { useStableHandlers } from '../../utils/useStableHandlers';
import { type LocalStateOptions, useLocalAutoCompleteState } from './useLocalAutoCompleteState';
import { useVerticalKeyCounter } from './useVerticalKeyCounter';

/** Sooner after a tap, another one is the second half of a double tap, in ms. */
const DOUBLE_TAP_TIME = 350;

/** When the press happened that is being handled. A slow phone may handle it much later. */
const getPressTime = () => window.event?.timeStamp ?? performance.now();

/** Letters alone: "ё" is "е", and "й" is one character or two. */
const fold = (text: string) => text.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '');

/** Whether somebody's name or address holds all that was typed. */
function isMeantBy(text: string, { name, email }: FormAttendee): boolean {
  const known = fold(`${name} ${email}`);
  const words = fold(text).match(/[^\s,;]+/g) ?? [];
  return words.length > 0 && words.every((word) => known.includes(word));
}

/**
 * Where the focus is in the picker, and what keys, presses and a lost focus do there. The groups of props belong to the
 * picker's parts.
 */
export function useAttendeesSelectFocus(props: LocalStateOptions) {
  const { options, selected, attendeesCount, chipsShowLimit, allowAdd = false, allowDelete = false } = props;
  const { autoFocus, onClose } = props;

  /**
   * One Enter offers the typed text and then an option. It may be one of an earlier text, and whoever typed an address has
   * chosen already; the next key or press chooses anew.
   */
  const isOptionMeant = useRef(false);

  /** When a press has last brought somebody else under the finger. */
  const movedAt = useRef(-Infinity);

  const local = useLocalAutoCompleteState({
    ...props,
    onSelect: (attendee) => {
      if (isOptionMeant.current) props.onSelect?.(attendee);
    },
    onEmailSelect: (email) => {
      isOptionMeant.current = false;
      props.onEmailSelect?.(email);
    },
  });
  const { autoCompleteValue: kit, isAlone, isInputFocused, isChipsFocused, isInitialState } = local;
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
      // From there the key leads out of the picker, and not to the next option.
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
    movedAt.current = getPressTime();
    if (isInitialState) local.transitLocalToSelectedFocused();
    else local.transitLocalToInviteFocused();
  };

  const rest = () => {
    if (isAlone) local.transitLocalToInviteInitial();
    else local.transitLocalToInitial();
    onClose?.();
  };

  /** The keys of the box itself. */
  const handleContainerKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Tab' || event.target === inputRef.current) return;
    if (isInitialState && allowAdd && !event.shiftKey) {
      // The input appears with this key and takes the focus. The key's own move would lead past it.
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
    isOptionMeant.current = option !== undefined && isMeantBy(inputProps.value, option);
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
    // When it is the page that loses the focus, the input gets it back together with the page.
    if (isInside || document.activeElement === currentTarget) return;
    // The press that led away may have landed on the form's button: while it is disabled, nobody hears of presses on it.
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

  /** Unchanged chips and options are not drawn anew. */
  const handlers = useStableHandlers({
    onChipDelete(attendee: FormAttendee) {
      local.transitLocalToInviteFocused();
      kit.chipProps(attendee).onDelete();
      movedAt.current = getPressTime();
    },
    onOptionClick(attendee: FormAttendee) {
      const now = getPressTime();
      isOptionMeant.current = now - movedAt.current > DOUBLE_TAP_TIME;
      if (isOptionMeant.current) movedAt.current = now;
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
      // The keyboard gets here without a click.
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
