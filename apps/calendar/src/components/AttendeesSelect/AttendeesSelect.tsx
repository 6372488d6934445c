import { Dropdown } from '@quillon/korble';
import clsx from 'clsx';
import { type FocusEvent, type KeyboardEvent, memo, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { AttendeesLoadingStatus } from '../../helpers/attendees/AttendeesLoadingStatus';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';
import { pluralize } from '../../utils/pluralize';
import { testIdProp } from '../../utils/testIds';
import { useLatest } from '../../utils/useLatest';
import { AttendeesInput } from './AttendeesInput';
import { AttendeesOverlay } from './AttendeesOverlay';
import styles from './AttendeesSelect.module.css';
import type { AttendeesSelectProps } from './AttendeesSelectProps';
import { SendToAll } from './SendToAll';
import { useAttendeeRowsState } from './useAttendeeRowsState';
import { useLocalAutoCompleteState } from './useLocalAutoCompleteState';
import { useVerticalKeyCounter } from './useVerticalKeyCounter';
import { VirtualAttendeesChips } from './VirtualAttendeesChips';

/**
 * Shows who takes part and lets the user add people, by their name or e-mail, and remove them. The owner keeps all lists
 * and numbers. While its props stay the same, it is not drawn anew.
 */
export const AttendeesSelect = memo(function AttendeesSelect(props: AttendeesSelectProps) {
  const { organizer, selected, options, allowAdd = false, allowDelete = false, chipsShowLimit = 3 } = props;
  const { attendeesCount = selected.length + (organizer ? 1 : 0), attendeesLoadingStatus } = props;
  const { onClose, customScroll, autoFocus, sendAllUrl, fetchMoreAttendees, enableFetchMoreAttendees } =
    props;

  /** One Enter offers the typed text and then an option. Whoever typed a whole address has chosen already. */
  const isEmailAccepted = useRef(false);
  const onSelect = (attendee: FormAttendee) => {
    if (!isEmailAccepted.current) props.onSelect?.(attendee);
  };
  const onEmailSelect = (email: string) => {
    isEmailAccepted.current = true;
    props.onEmailSelect?.(email);
  };

  const local = useLocalAutoCompleteState({
    ...props,
    attendeesCount,
    chipsShowLimit,
    onSelect,
    onEmailSelect,
  });
  const { autoCompleteValue: kit, isInputFocused, isChipsFocused, isInitialState } = local;
  const { forwardRef: inputRef, autoFocus: _, ...inputProps } = kit.inputProps;
  const { forwardRef: boxRef, ...boxProps } = kit.containerProps;

  const [isOptionNavigationEnabled, setIsOptionNavigationEnabled] = useState(false);
  const navigationCounter = useVerticalKeyCounter({
    isEnabled: isOptionNavigationEnabled,
    limit: options.length,
    onSelect: (index) => {
      const option = options[index];
      if (option) onSelect(option);
      returnToInput();
    },
    onExit: () => {
      // From there the key leads out of the picker, and not to the next option.
      returnToInput();
      onBlur();
    },
    onFirstOut: returnToInput,
  });

  const chips = useMemo(() => (organizer ? [organizer, ...selected] : selected), [organizer, selected]);
  const chipsState = kit.state === 'initialFocused' ? 'selectedFocused' : kit.state;
  const { isChipsCropped, shownOptions, attendeeRowsCount, containerRef } = useAttendeeRowsState({
    state: chipsState,
    selected: chips,
    showLimit: chipsShowLimit,
    ignoreScrollToBottom: !isInputFocused,
    enableFetchMoreAttendees,
    attendeesLoadingStatus,
  });

  const isDisabled = !allowAdd && chips.length <= chipsShowLimit;
  const hasAttendees = selected.some(({ isOrganizer }) => !isOrganizer);
  const isInputShown = allowAdd && (isInputFocused || !hasAttendees);
  const isOverlayShown = allowAdd && isInputFocused;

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
    if (isInitialState) local.transitLocalToSelectedFocused();
    else local.transitLocalToInviteFocused();
  };

  const rest = () => {
    if (attendeesCount <= 1) local.transitLocalToInviteInitial();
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
    switch (event.key) {
      case 'Enter':
        if (!allowAdd) break;
        isEmailAccepted.current = false;
        inputProps.onKeyDown(event);
        isEmailAccepted.current = false;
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
    kit.selectIfEmail();
    if (isTabPressed.current) {
      rest();
    } else {
      local.updateComponentState();
      onBlur();
    }
  };

  const latest = useLatest({
    onChipDelete(attendee: FormAttendee) {
      local.transitLocalToInviteFocused();
      kit.chipProps(attendee).onDelete();
    },
    onOptionClick: (attendee: FormAttendee) => kit.optionProps(attendee).onClick(),
  });
  /** Stay the same, so that unchanged chips and options are not drawn anew. */
  const [handlers] = useState(() => ({
    onChipDelete: (attendee: FormAttendee) => latest.current.onChipDelete(attendee),
    onOptionClick: (attendee: FormAttendee) => latest.current.onOptionClick(attendee),
  }));

  useLayoutEffect(() => {
    if (!autoFocus) return;
    handleContainerClick();
    onFocus();
  }, [autoFocus]);

  useLayoutEffect(() => {
    const isMoreNeeded = !isChipsCropped && attendeesLoadingStatus === AttendeesLoadingStatus.NEED_LOAD;
    if (enableFetchMoreAttendees && isMoreNeeded) fetchMoreAttendees?.();
  }, [isChipsCropped, attendeesLoadingStatus]);

  const renderHint = () => {
    const hiddenCount = attendeesCount - chipsShowLimit;
    const isCountShown = isInitialState && isChipsCropped && hiddenCount > 0;
    if (!hasAttendees || (isInputFocused && !isChipsCropped) || !(isCountShown || allowAdd)) return null;
    return (
      <button
        type="button"
        tabIndex={-1}
        className={styles.hint}
        onClick={handleHintClick}
        {...testIdProp(isCountShown ? props.hintTextTestId : props.inviteTextTestId)}
      >
        {isCountShown
          ? `И ещё ${hiddenCount} ${pluralize(hiddenCount, 'участник', 'участника', 'участников')}`
          : '+ Добавить участников'}
      </button>
    );
  };

  return (
    <div
      ref={local.parentRef}
      className={styles.picker}
      onClick={handleContainerClick}
      onBlur={allowAdd ? undefined : onBlur}
      {...testIdProp(props.testId)}
    >
      <Dropdown
        {...kit.dropdownProps}
        open={kit.isDropdownShown && isOverlayShown}
        mode="text"
        customScroll={customScroll}
        testId={props.dropdownTestId}
        overlayContainer={props.overlayContainer}
        overlay={
          isOverlayShown && (
            <AttendeesOverlay
              overlayProps={kit.overlayProps}
              options={options}
              onOptionClick={handlers.onOptionClick}
              isOptionNavigationEnabled={isOptionNavigationEnabled}
              navigationCounter={navigationCounter}
              customScroll={customScroll}
              testId={props.dropdownOverlayTestId}
              optionTestId={props.dropdownOptionTestId}
            />
          )
        }
      >
        <div
          {...boxProps}
          ref={boxRef}
          // The input is the next stop of the Tab key. Were the box one, too, it would not let go of the focus.
          tabIndex={isInputShown || isDisabled ? -1 : 0}
          className={clsx(styles.box, styles[kit.state], isDisabled && styles.disabled)}
          onFocus={onFocus}
          onKeyDown={handleContainerKeyDown}
        >
          {(kit.isChipsShown || isInputFocused || !allowAdd) && (
            <VirtualAttendeesChips
              shownOptions={shownOptions}
              attendeeRowsCount={attendeeRowsCount}
              containerRef={containerRef}
              isOpen={chipsState === 'selectedFocused'}
              isActive={chipsState === 'selectedFocused' || chipsState === 'selectedHovered'}
              showDelete={allowDelete}
              onDelete={handlers.onChipDelete}
              userEmail={props.userEmail}
              organizerText={props.organizerText}
              tooltipConfig={props.tooltipConfig}
              onFreeBusyVisibleClick={props.onFreeBusyVisibleClick}
              showVisibilityButtons={props.showVisibilityButtons}
              customScroll={customScroll}
              attendeesLoadingStatus={attendeesLoadingStatus}
              fetchMoreAttendees={fetchMoreAttendees}
              chipTestId={props.chipTestId}
              chipTextTestId={props.chipTextTestId}
              chipDeleteTestId={props.chipDeleteTestId}
              loadErrorTestId={props.loadErrorTestId}
              testId={props.chipsContainerTestId}
            />
          )}
          {renderHint()}
          {isInputShown && (
            <AttendeesInput
              {...inputProps}
              forwardRef={inputRef}
              autoFocus={isInputFocused}
              placeholder={props.initPlaceholder}
              // The keyboard gets here without a click.
              onFocus={isInputFocused ? undefined : local.transitLocalToInviteFocused}
              onKeyDown={onInputKeyDown}
              onChange={(text) => {
                setIsOptionNavigationEnabled(false);
                inputProps.onChange(text);
              }}
              onBlur={onInputBlur}
              testId={props.inputTestId}
            />
          )}
        </div>
      </Dropdown>
      {sendAllUrl && hasAttendees && !isInputFocused && (
        <SendToAll url={sendAllUrl} onClick={props.onSendToAllClick} />
      )}
    </div>
  );
});
