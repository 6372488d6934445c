import { type ClipboardEventHandler, type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react';
import { handleEvent } from '../assets/handleEvent';
import { useCyclicIndex } from '../hooks/useCyclicIndex';
import { findEmails } from './findEmails';

export { isEmailValid } from './isEmailValid';

const BACKSPACE = 8;
const TAB = 9;
const ENTER = 13;

/** "selected…": the field has selected items. "…Hovered": the pointer is over it. "…Focused": it is open for typing. */
export type AutoCompleteState =
  'initial' | 'initialHovered' | 'initialFocused' | 'selected' | 'selectedHovered' | 'selectedFocused';

interface StateFlags {
  canDropdownBeShown: boolean;
  canChipsBeShown: boolean;
  isInputShown: boolean;
}

const FLAGS: Readonly<Record<AutoCompleteState, StateFlags>> = {
  initial: { canDropdownBeShown: false, canChipsBeShown: false, isInputShown: true },
  initialHovered: { canDropdownBeShown: false, canChipsBeShown: false, isInputShown: true },
  initialFocused: { canDropdownBeShown: true, canChipsBeShown: false, isInputShown: true },
  selected: { canDropdownBeShown: false, canChipsBeShown: true, isInputShown: false },
  selectedHovered: { canDropdownBeShown: false, canChipsBeShown: true, isInputShown: false },
  selectedFocused: { canDropdownBeShown: true, canChipsBeShown: true, isInputShown: true },
};

/** Maps each state to the next one. States that are missing don't change. */
type Transitions = Readonly<Partial<Record<AutoCompleteState, AutoCompleteState>>>;

const OPENED: Transitions = {
  initial: 'initialFocused',
  initialHovered: 'initialFocused',
  selected: 'selectedFocused',
  selectedHovered: 'selectedFocused',
};
const CLOSED: Transitions = { initialFocused: 'initial', selectedFocused: 'selected' };
const POINTER_IN: Transitions = { initial: 'initialHovered', selected: 'selectedHovered' };
const POINTER_OUT: Transitions = { initialHovered: 'initial', selectedHovered: 'selected' };
const FILLED: Transitions = { initial: 'selected', initialFocused: 'selectedFocused' };
const EMPTIED: Transitions = {
  selected: 'initial',
  selectedHovered: 'initial',
  selectedFocused: 'initialFocused',
};

export interface AutoCompleteOptions<Item> {
  /** The current suggestions. */
  options: readonly Item[];
  selected: readonly Item[];
  /** The text in the input. */
  value: string;
  onSelect: (item: Item) => void;
  onDelete: (item: Item) => void;
  onChange: (value: string) => void;
  /** Called when a click opens the field. */
  onOpen?: () => void;
  /** Called when a press outside or the Tab key closes the field. */
  onClose?: () => void;
  /** Called on Enter and before `onClose` for each address in the typed text. `onChange` gets the remaining text. */
  onEmailSelect?: (email: string) => void;
  /** Called for every mouse press on the page, even inside the field. */
  onOutsideClick?: (event: MouseEvent) => void;
  onPaste?: ClipboardEventHandler<HTMLInputElement>;
  initPlaceholder?: string;
  /** Closes the field after a choice. */
  hideDropdownOnSelect?: boolean;
  /** Lets the user choose a suggestion with the arrow keys and Enter. The first one is highlighted initially. */
  handleKeyboardKeys?: boolean;
  /**
   * Index of the suggestion that is highlighted after a choice has closed the field and, without `handleKeyboardKeys`,
   * also initially. Defaults to -1 for none.
   */
  initialDropdownIndex?: number;
  /** Renders the dropdown inside the input's parent. The caller can set its coordinates with `customXY`. */
  bindSuggestsUnderInput?: boolean;
  dropdownOverlayContainer?: Element | null;
  /** Passes only valid addresses to `onEmailSelect`, not the whole text. Defaults to true. */
  checkEmailValidityOnEnter?: boolean;
  /** Defaults to true. */
  focusOnInputAfterDelete?: boolean;
  /** Sets the state, which then no longer follows `selected`. */
  dangerouslyApplyState?: AutoCompleteState;
}

/**
 * The state and behaviour of a field for selecting several items from suggestions. It renders nothing: the caller
 * spreads the returned groups of props onto the parts of the field.
 */
export function useAutoCompleteState<Item>(props: AutoCompleteOptions<Item>) {
  const { options, selected, value, initPlaceholder, dangerouslyApplyState } = props;
  const { hideDropdownOnSelect, handleKeyboardKeys, initialDropdownIndex = -1 } = props;
  const [state, changeState] = useState<AutoCompleteState>(dangerouslyApplyState ?? 'initial');
  const [placeholder, changePlaceholder] = useState(initPlaceholder);
  const [cyclicIndexEnabled, setCyclicIndexEnabled] = useState(false);
  const [cyclicIndex, setCyclicIndex, onCyclicKeyDown] = useCyclicIndex({
    limit: options.length,
    initialValue: handleKeyboardKeys ? 0 : initialDropdownIndex,
    onSelect: (index) => props.onSelect(options[index]!),
  });
  const input = useRef<HTMLInputElement>(null);
  const container = useRef<HTMLDivElement>(null);
  const overlay = useRef<HTMLDivElement>(null);

  const { canDropdownBeShown, canChipsBeShown, isInputShown } = FLAGS[state];
  const isDropdownShown = canDropdownBeShown && options.length > 0;

  /** Uses an updater function, because events like `mouseout` and `mouseover` can occur before the next render. */
  const transit = (transitions: Transitions) => changeState((current) => transitions[current] ?? current);

  const resetPlaceholder = () => changePlaceholder(initPlaceholder);

  const closeAfterChoice = () => {
    changeState('initial');
    setCyclicIndexEnabled(false);
    setCyclicIndex(initialDropdownIndex);
  };

  const selectEmails = () => {
    const { onEmailSelect } = props;
    if (!onEmailSelect) return;
    if (props.checkEmailValidityOnEnter === false) {
      onEmailSelect(value.trim().replace(/\.$/, ''));
      return;
    }
    const { emails, rest } = findEmails(value);
    for (const email of emails) onEmailSelect(email);
    // `onEmailSelect` handlers clear the input, so the remaining text is put back.
    if (emails.length > 0 && rest) props.onChange(rest);
  };

  const handleDelete = (item: Item) => {
    props.onDelete(item);
    if (props.focusOnInputAfterDelete !== false) input.current?.focus();
  };

  const handleOptionClick = (item: Item) => {
    input.current?.focus();
    if (hideDropdownOnSelect) closeAfterChoice();
    props.onSelect(item);
  };

  const handleContainerClick = () => {
    const opened = OPENED[state];
    if (opened) {
      changeState(opened);
      handleEvent(props.onOpen);
    }
    input.current?.focus();
    setCyclicIndexEnabled(true);
  };

  const handleChange = (text: string) => {
    changeState(selected.length > 0 ? 'selectedFocused' : 'initialFocused');
    setCyclicIndexEnabled(true);
    props.onChange(text);
  };

  /** Closes the field when the user presses elsewhere or leaves it with the Tab key. */
  const handleLeave = () => {
    resetPlaceholder();
    const closed = CLOSED[state];
    if (!closed) return;
    changeState(closed);
    selectEmails();
    handleEvent(props.onClose);
  };

  /** A single Enter may report the typed address and then also choose the highlighted suggestion. */
  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.keyCode === BACKSPACE && selected.length > 0 && !value) {
      handleDelete(selected[selected.length - 1]!);
    }
    if (event.keyCode === ENTER) {
      selectEmails();
      if (hideDropdownOnSelect && cyclicIndex >= 0) {
        resetPlaceholder();
        closeAfterChoice();
      }
    }
    if (event.keyCode === TAB) handleLeave();
    if (handleKeyboardKeys && cyclicIndexEnabled) onCyclicKeyDown(event);
  };

  const handlePress = (event: MouseEvent) => {
    handleEvent(props.onOutsideClick, event);
    const isOutside = ({ current }: { current: Element | null }) =>
      current !== null && !current.contains(event.target as Node);
    if (isOutside(container) && (!isDropdownShown || isOutside(overlay))) handleLeave();
  };

  const latestHandlePress = useRef(handlePress);
  useLayoutEffect(() => {
    latestHandlePress.current = handlePress;
  });

  useLayoutEffect(() => {
    const onMouseDown = (event: MouseEvent) => latestHandlePress.current(event);
    // Older web views fire no mouse events on disabled buttons, so pointer events are used there. A touch counts when
    // it ends, because it may become a scroll. A mouse press counts when it starts, because a text selection in the
    // field may end on the button.
    const onPointer = (event: PointerEvent) => {
      const isPress = event.type === (event.pointerType === 'mouse' ? 'pointerdown' : 'pointerup');
      if (isPress && (event.target as Element).closest(':disabled')) onMouseDown(event);
    };
    // Capturing listeners run first, so the pressed element can't stop the event.
    document.addEventListener('mousedown', onMouseDown, true);
    document.addEventListener('pointerdown', onPointer, true);
    document.addEventListener('pointerup', onPointer, true);
    return () => {
      document.removeEventListener('mousedown', onMouseDown, true);
      document.removeEventListener('pointerdown', onPointer, true);
      document.removeEventListener('pointerup', onPointer, true);
    };
  }, []);

  useLayoutEffect(() => {
    if (dangerouslyApplyState) changeState(dangerouslyApplyState);
  }, [dangerouslyApplyState]);

  useLayoutEffect(() => {
    if (!dangerouslyApplyState) transit(selected.length > 0 ? FILLED : EMPTIED);
  }, [state, selected]);

  useLayoutEffect(resetPlaceholder, [initPlaceholder]);

  useLayoutEffect(() => {
    if (options.length === 0) resetPlaceholder();
  }, [options]);

  const { bindSuggestsUnderInput, dropdownOverlayContainer } = props;
  return {
    state,
    changeState,
    isInputShown,
    isDropdownShown,
    isChipsShown: canChipsBeShown && selected.length > 0,
    cyclicIndex,
    setCyclicIndex,
    changePlaceholder,
    /** Calls `onEmailSelect` for the typed addresses. For callers with additional ways of leaving the field. */
    selectEmails,
    transitToInitial: () => changeState('initial'),
    transitToInitialHovered: () => changeState('initialHovered'),
    transitToInitialFocused: () => changeState('initialFocused'),
    transitToSelected: () => changeState('selected'),
    transitToSelectedHovered: () => changeState('selectedHovered'),
    transitToSelectedFocused: () => changeState('selectedFocused'),
    dropdownProps: {
      open: isDropdownShown,
      placement: bindSuggestsUnderInput ? 'customXY' : 'bottomLeft',
      alwaysAdjustOverlay: true,
      autoOverflow: true,
      pureOverlay: true,
      overlayContainer: (bindSuggestsUnderInput && input.current?.parentElement) || dropdownOverlayContainer,
    },
    overlayProps: { forwardRef: overlay },
    containerProps: {
      onMouseOut: () => transit(POINTER_OUT),
      onMouseOver: () => transit(POINTER_IN),
      onClick: handleContainerClick,
      forwardRef: container,
    },
    chipProps: (item: Item) => ({ onDelete: () => handleDelete(item) }),
    optionProps: (item: Item) => ({ onClick: () => handleOptionClick(item) }),
    inputProps: {
      onKeyDown: handleKeyDown,
      onChange: handleChange,
      value,
      forwardRef: input,
      autoFocus: state === 'initialFocused' || state === 'selectedFocused',
      onPaste: props.onPaste,
      placeholder,
    },
  } as const;
}
