/*
 * Draws the select's control and menu and turns mouse and keyboard input into selection changes.
 * The chosen options are derived from `value` on each render; a change is reported through
 * `onChange` and shows up once a new `value` arrives. A read-only input keeps the focus while the
 * menu is open, so key presses, focus and blur all pass through it. The open state and the focused
 * option live in `useMenu`.
 */
import clsx from 'clsx';
import {
  type FocusEvent,
  type KeyboardEvent,
  type MouseEvent,
  useEffect,
  useLayoutEffect,
  useRef,
} from 'react';
import { baseProps } from '../assets/baseProps';
import { handleEvent } from '../assets/handleEvent';
import { modsClassName } from '../assets/modsClassName';
import { inputable } from '../decorators/inputable';
import { withDefaultValue } from '../decorators/withDefaultValue';
import { useStyles } from './DesktopSelect.styles';
import { DropdownIndicator } from './DropdownIndicator';
import { getFocusAfterKey } from './getFocusAfterKey';
import Menu from './markup/Menu';
import { findOptions, getEnabledIndexes, normalizeOptions } from './options';
import type { SelectOption, SelectProps } from './SelectProps';
import { useMenu } from './useMenu';
import { Value } from './Value';

/** The desktop variant: a control that opens the kit's own menu. */
function DesktopSelect(props: SelectProps) {
  const { value, multi, clearable, disabled, openOnFocus, onChange } = props;
  const classes = useStyles(props);
  const wrapper = useRef<HTMLDivElement>(null);
  // Every programmatic focus goes here, from a click on the control as well as from `autoFocus`.
  const input = useRef<HTMLInputElement>(null);
  const options = normalizeOptions(props.options);
  const menu = useMenu(wrapper, props, options);
  const { isOpen, close, focusedIndex } = menu;

  // A multi select whose value is not an array is looked up like a single one.
  const selected = findOptions(options, multi && Array.isArray(value) ? value : [value]);
  const enabledIndexes = getEnabledIndexes(options);
  // Starts at the first selected option, else at the first enabled one, else at -1. With nothing
  // selected and option 0 disabled, that may be index 1.
  const open = () => menu.open(selected[0] ? options.indexOf(selected[0]) : (enabledIndexes[0] ?? -1));

  // Each change of the selection ends here. A multi select stays open for further choices.
  const changeSelection = (next: readonly SelectOption[]) => {
    const nextValues = next.map((option) => option.value);
    if (!multi) close();
    // An empty selection is reported as [] by a multi select and as null by a single one.
    handleEvent(onChange, multi ? nextValues : (nextValues[0] ?? null));
  };

  // In a single select, choosing the selected option again reports it again and closes the menu.
  // In a multi select it is removed, and a new one is added at the end.
  const toggleOption = (option: SelectOption) => {
    if (!multi) changeSelection([option]);
    else if (selected.includes(option)) changeSelection(selected.filter((other) => other !== option));
    else changeSelection([...selected, option]);
  };

  const removeLast = () => {
    const last = selected.at(-1);
    // A disabled option cannot be removed, and a single select must be `clearable`. In a multi
    // select, the values 1, 2, 3 become 1, 2.
    if (last && !last.isDisabled && (multi || clearable)) changeSelection(selected.slice(0, -1));
  };

  // Handled keys reach `preventDefault` at the end, which keeps Space and the arrows from
  // scrolling the page and Enter from submitting a form.
  const onKeyDown = (event: KeyboardEvent) => {
    const { key } = event;
    const nextIndex = getFocusAfterKey(key, enabledIndexes, focusedIndex);
    // With the menu closed, Escape is not stopped here and can still reach a surrounding popup.
    if (key === 'Escape' && isOpen) {
      // Keeps a popup around the select open.
      event.stopPropagation();
      close();
    } else if (key === 'Backspace') {
      removeLast();
    } else if (key === 'Enter' || key === ' ') {
      // Undefined when no option is focused, as the index is then -1.
      const option = options[focusedIndex];
      if (!isOpen) open();
      else if (option && !option.isDisabled) toggleOption(option);
    } else if (nextIndex !== undefined) {
      // On a closed menu the key just opens it, at the option that `open` picks rather than at
      // `nextIndex`.
      if (isOpen) menu.scrollTo(nextIndex);
      else open();
    } else {
      // Leaves Tab and other unused keys to the browser.
      return;
    }
    event.preventDefault();
  };

  const onFocus = (event: FocusEvent<HTMLElement>) => {
    handleEvent(props.onFocus, event);
    if (openOnFocus) open();
  };

  const onBlur = (event: FocusEvent<HTMLElement>) => {
    close();
    handleEvent(props.onBlur, event);
  };

  // Toggles the menu on press. The browser's default is prevented, because it would take the focus
  // away from the input.
  const onMouseDown = (event: MouseEvent) => {
    if (event.button !== 0 || disabled) return;
    event.preventDefault();
    // Must be read before `focus()`, which runs `onFocus` at once. With `openOnFocus`, a first
    // click opens the menu there, and `isOpen` is still false in this render, so the last
    // condition avoids a second opening. If the input already had the focus, no focus event comes
    // and the menu is opened below.
    const hadFocus = document.activeElement === input.current;
    input.current!.focus();
    if (isOpen) close();
    else if (hadFocus || !openOnFocus) open();
  };

  // Runs once, before the effect for `autoFocus`, so the owner hears of the mount before any focus
  // that it causes.
  useLayoutEffect(() => handleEvent(props.onDidMount), []);

  // `autoFocus` would be too early: a menu that opens on focus needs the surrounding elements to be mounted.
  useEffect(() => {
    if (props.autoFocus) input.current!.focus();
  }, []);

  // The visible input has no name; forms get one hidden input per selected option instead, so a
  // multi select repeats the name and an empty one sends nothing.
  return (
    // `tabIndex` belongs to the input. Here it would add a useless tab stop.
    <div {...baseProps(props)} tabIndex={undefined} ref={wrapper} className={classes.wrapper}>
      <div
        className={clsx(
          classes.control,
          modsClassName(classes, props, 'small', 'inline', 'link', 'secondary', 'overflowEllipsis'),
          (props.link || props.borders === 'withoutBorders') && classes.frameless,
        )}
        onMouseDown={onMouseDown}
      >
        <input
          ref={input}
          className={classes.input}
          role="combobox"
          aria-expanded={isOpen}
          aria-haspopup="listbox"
          aria-controls={isOpen ? menu.listboxId : undefined}
          aria-activedescendant={isOpen ? menu.getOptionId(focusedIndex) : undefined}
          aria-label={props['aria-label'] ?? props.title}
          placeholder={props.placeholder}
          value={selected.map((option) => option.label).join(', ')}
          readOnly
          disabled={disabled}
          tabIndex={props.tabIndex}
          onKeyDown={onKeyDown}
          onFocus={onFocus}
          onBlur={onBlur}
        />
        <div className={classes.value}>
          <Value settings={props} options={options} selected={selected} />
        </div>
        {!props.link && (
          <div className={classes.arrow}>
            <DropdownIndicator upsidedown={isOpen} />
          </div>
        )}
      </div>
      {props.name &&
        selected.map((option) => (
          <input
            key={String(option.value)}
            type="hidden"
            name={props.name}
            value={String(option.value)}
            disabled={disabled}
          />
        ))}
      {isOpen && (
        <Menu
          settings={props}
          options={options}
          selected={selected}
          menu={menu}
          onOptionClick={toggleOption}
          onSelectionChange={changeSelection}
        />
      )}
    </div>
  );
}

/**
 * `withDefaultValue` is outermost, so `inputable` works with the props it passes on.
 */
export default withDefaultValue(inputable(DesktopSelect));
