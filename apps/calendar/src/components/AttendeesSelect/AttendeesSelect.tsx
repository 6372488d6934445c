/*
 * Puts the picker together from two hooks and a few presentational parts. The focus hook supplies
 * the state of the picker and the handlers for its root, box, input and options; the rows hook
 * takes that state and works out which chips to render. From both, the component derives whether
 * the input, the suggestions, the hint and the warning are shown. User actions go back to the
 * parent through callbacks, and the new lists and text come down again as props.
 */
import { Dropdown } from '@quillon/korble';
import clsx from 'clsx';
import { memo, useLayoutEffect, useMemo } from 'react';
import { AttendeesLoadingStatus } from '../../helpers/attendees/AttendeesLoadingStatus';
import { testIdProp } from '../../utils/testIds';
import { AttendeesHint } from './AttendeesHint';
import { AttendeesInput } from './AttendeesInput';
import { AttendeesOverlay } from './AttendeesOverlay';
import styles from './AttendeesSelect.module.css';
import type { AttendeesSelectProps } from './AttendeesSelectProps';
import { SendToAll } from './SendToAll';
import { useAttendeeRowsState } from './useAttendeeRowsState';
import { useAttendeesSelectFocus } from './useAttendeesSelectFocus';
import { VirtualAttendeesChips } from './VirtualAttendeesChips';

/**
 * Shows the attendees, and lets the user remove them or add others by name or e-mail. A controlled component: the
 * parent keeps all lists and counts. Memoized, so it doesn't re-render while its props stay the same.
 */
export const AttendeesSelect = memo(function AttendeesSelect(props: AttendeesSelectProps) {
  const { organizer, selected, options, allowAdd = false, allowDelete = false, chipsShowLimit = 3 } = props;
  // The fallback counts the organizer too. A parent that loads attendees in parts has to pass the
  // full number, as the hint is calculated from it.
  const { attendeesCount = selected.length + (organizer ? 1 : 0), attendeesLoadingStatus } = props;
  const { customScroll, sendAllUrl, fetchMoreAttendees, enableFetchMoreAttendees } = props;

  // The resolved values come after the spread, so that the hook gets the defaults where the parent
  // passed nothing.
  const focus = useAttendeesSelectFocus({ ...props, attendeesCount, chipsShowLimit });
  const { kit, hasAttendees, isInputFocused, isInitialState } = focus;

  // Keeps the same array until the organizer or the selection changes, so that other renders don't
  // hand the rows hook a new list. The organizer comes first and counts towards the limit.
  const chips = useMemo(() => (organizer ? [organizer, ...selected] : selected), [organizer, selected]);
  // For the chips, a picker that was focused while still in its initial state is as open as any
  // other focused one. The class name of the box still uses the unmapped state.
  const chipsState = kit.state === 'initialFocused' ? 'selectedFocused' : kit.state;
  const { isChipsCropped, shownOptions, attendeeRowsCount, containerRef } = useAttendeeRowsState({
    state: chipsState,
    selected: chips,
    showLimit: chipsShowLimit,
    ignoreScrollToBottom: !isInputFocused,
    enableFetchMoreAttendees,
    attendeesLoadingStatus,
  });

  // With nothing to add and nothing hidden, opening the box would have no effect. With the default
  // limit, 3 chips disable it, while a fourth can still be revealed.
  const isDisabled = !allowAdd && chips.length <= chipsShowLimit;
  const isOverlayShown = allowAdd && isInputFocused;
  // Text that is still there after the focus has left, such as "b@example". It keeps the input
  // visible, shows the warning and makes the entry invalid for the form. Spaces alone don't count.
  const hasIncompleteEntry = allowAdd && !isInputFocused && Boolean(props.value?.trim());
  // Without attendees the input takes the place of the hint, so there is always something to press
  // where adding is allowed.
  const isInputShown = allowAdd && (isInputFocused || !hasAttendees || hasIncompleteEntry);

  // A layout effect, so that the form knows before it handles the click that may save it.
  useLayoutEffect(() => props.onValidStateChange?.(!hasIncompleteEntry), [hasIncompleteEntry]);

  // Asks for more attendees only while the list is expanded. The effect depends on the status, so
  // other re-renders don't repeat the request; the next part is requested when the status returns
  // to NEED_LOAD.
  useLayoutEffect(() => {
    const isMoreNeeded = !isChipsCropped && attendeesLoadingStatus === AttendeesLoadingStatus.NEED_LOAD;
    if (enableFetchMoreAttendees && isMoreNeeded) fetchMoreAttendees?.();
  }, [isChipsCropped, attendeesLoadingStatus]);

  // The hint subtracts the limit from `attendeesCount` and not from the number of loaded chips:
  // with 10 attendees, 4 of them loaded, it says that 7 more are hidden. Once the list is expanded
  // the count is 0, and the hint becomes the prompt to add someone.
  return (
    <div {...focus.rootProps} className={styles.picker} {...testIdProp(props.testId)}>
      <Dropdown
        {...kit.dropdownProps}
        open={kit.isDropdownShown && isOverlayShown}
        mode="text"
        customScroll={customScroll}
        testId={props.dropdownTestId}
        overlay={
          isOverlayShown && (
            <AttendeesOverlay
              overlayProps={kit.overlayProps}
              options={options}
              onOptionClick={focus.onOptionClick}
              isOptionNavigationEnabled={focus.isOptionNavigationEnabled}
              navigationCounter={focus.navigationCounter}
              customScroll={customScroll}
              testId={props.dropdownOverlayTestId}
              optionTestId={props.dropdownOptionTestId}
            />
          )
        }
      >
        <div
          {...focus.boxProps}
          // While the input is shown, only the input is a tab stop. A focusable box would trap the focus.
          tabIndex={isInputShown || isDisabled ? -1 : 0}
          className={clsx(styles.box, styles[kit.state], isDisabled && styles.disabled)}
        >
          {(kit.isChipsShown || isInputFocused || !allowAdd) && (
            <VirtualAttendeesChips
              shownOptions={shownOptions}
              attendeeRowsCount={attendeeRowsCount}
              containerRef={containerRef}
              isOpen={chipsState === 'selectedFocused'}
              isActive={chipsState === 'selectedFocused' || chipsState === 'selectedHovered'}
              showDelete={allowDelete}
              onDelete={focus.onChipDelete}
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
          {hasAttendees && (isChipsCropped || !isInputFocused) && (
            <AttendeesHint
              hiddenCount={isInitialState && isChipsCropped ? attendeesCount - chipsShowLimit : 0}
              allowAdd={allowAdd && !isInputShown}
              onClick={focus.handleHintClick}
              countTestId={props.hintTextTestId}
              inviteTestId={props.inviteTextTestId}
            />
          )}
          {isInputShown && (
            <AttendeesInput
              {...focus.inputProps}
              placeholder={props.initPlaceholder}
              testId={props.inputTestId}
            />
          )}
        </div>
      </Dropdown>
      {hasIncompleteEntry && (
        <div role="alert" className={clsx(styles.error, 'orvelui--font_caption1')}>
          Укажите почту полностью или выберите участника из списка
        </div>
      )}
      {sendAllUrl && hasAttendees && !isInputFocused && (
        <SendToAll url={sendAllUrl} onClick={props.onSendToAllClick} />
      )}
    </div>
  );
});
