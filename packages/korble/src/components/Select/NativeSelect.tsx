import clsx from 'clsx';
import { type ChangeEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { baseProps } from '../assets/baseProps';
import { handleEvent } from '../assets/handleEvent';
import { modsClassName } from '../assets/modsClassName';
import { createViewportClasses } from '../assets/viewportStylesHelper';
import { inputable } from '../decorators/inputable';
import { useResponsive } from '../theming/contexts';
import { DropdownIndicator } from './DropdownIndicator';
import { useStyles } from './NativeSelect.styles';
import { findOptions, isOption, normalizeOptions } from './options';
import type { SelectProps } from './SelectProps';

function toList(value: unknown): readonly unknown[] {
  if (Array.isArray(value)) return value;
  return value === undefined ? [] : [value];
}

/** The touch variant: a transparent native select element on top of the kit's frame and arrow. */
function NativeSelect(props: SelectProps) {
  const { value, defaultValue, multi, placeholder, onChange, onDidMount } = props;
  const contextMode = useResponsive();
  const classes = useStyles(props);
  const element = useRef<HTMLSelectElement>(null);
  const [isTapped, setIsTapped] = useState(false);
  useImperativeHandle(props.nativeSelectOptionRef, () => element.current!, []);

  const allOptions = normalizeOptions(props.options);
  const selectedValues = toList(value === undefined ? defaultValue : value);
  const selectedOptions = findOptions(allOptions, selectedValues);
  const options = allOptions.filter((option) => isOption(option) || selectedOptions.includes(option));
  const isBound = multi && selectedValues.length !== 1;

  // A single choice is only set on the element, which then keeps the user's next pick until `value` changes.
  const [single] = selectedValues;
  const selectedIndex = options.indexOf(selectedOptions[0]!);
  useLayoutEffect(() => {
    if (selectedValues.length > 1) return;
    const none = placeholder || !multi ? 0 : -1;
    element.current!.selectedIndex = selectedIndex < 0 ? none : selectedIndex + (placeholder ? 1 : 0);
  }, [single, selectedIndex < 0, isBound]);

  useLayoutEffect(() => handleEvent(onDidMount), []);

  const reportChange = ({ target }: ChangeEvent<HTMLSelectElement>) => {
    // The placeholder and entries that can't be picked are disabled.
    const texts = [...target.selectedOptions]
      .filter((option) => !option.disabled)
      .map((option) => option.value);
    handleEvent(onChange, multi ? texts : target.value);
  };

  return (
    <div
      {...baseProps(props)}
      className={clsx(
        classes.wrapper,
        createViewportClasses({ classes, responsive: props.responsive ?? contextMode }),
        modsClassName(classes, props, 'small', 'overflowEllipsis'),
      )}
    >
      <select
        ref={element}
        className={clsx(classes.select, isTapped && classes.tapped)}
        style={props.nativeSelectInlineStyles?.()}
        aria-label={props['aria-label'] ?? (props.title || placeholder)}
        // biome-ignore lint/a11y/noAutofocus: the caller asks for it
        autoFocus={props.autoFocus}
        disabled={props.disabled}
        multiple={multi}
        name={props.name}
        value={isBound ? (value as string[]) : undefined}
        defaultValue={isBound && value === undefined ? (defaultValue as string[]) : undefined}
        onChange={reportChange}
        onPointerDown={() => setIsTapped(true)}
        // Also fires for the Tab key that moves the focus here.
        onKeyUp={() => setIsTapped(false)}
      >
        {placeholder && <option disabled>{placeholder}</option>}
        {options.map((option) => (
          <option
            key={String(option.value)}
            value={option.value as string}
            // Separators and headings can't be picked, but a heading with a value can be the current one.
            hidden={!isOption(option)}
            disabled={!isOption(option)}
          >
            {option.label}
          </option>
        ))}
      </select>
      <div className={classes.arrow}>
        <DropdownIndicator />
      </div>
    </div>
  );
}

export default inputable(NativeSelect);
