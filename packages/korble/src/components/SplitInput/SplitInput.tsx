import clsx from 'clsx';
import { type FormEvent, type KeyboardEvent, type ReactNode, useMemo, useRef, useState } from 'react';
import { type BaseProps, baseProps, noop } from '../assets/baseProps';
import { handleEvent } from '../assets/handleEvent';
import { createViewportClasses } from '../assets/viewportStylesHelper';
import Input from '../Input/Input';
import { useResponsive } from '../theming/contexts';
import type { ResponsiveMode } from '../theming/responsiveMode';
import type { ClassOverrides } from '../theming/styleTypes';
import { isRedo, isUndo } from '../utils/isUndoRedo';
import { BLANK, enterText } from './enterText';
import { useStyles } from './SplitInput.styles';

const BACKSPACE = 8;
const ARROW_UP = 38;
const ARROW_DOWN = 40;

export interface SplitInputProps extends BaseProps {
  /**
   * The format of the row: "I" is an editable cell, "P" the next character of `prefix`, "X", "*" and digits are fixed
   * boxes, and all other characters are shown as they are.
   */
  mask: string;
  prefix?: string;
  /** One character per cell, a space for an empty cell. If it is an empty string, the control keeps its own value. */
  value?: string;
  onChange?: (value: string) => void;
  autoFocus?: boolean;
  placeholder?: string;
  invalid?: boolean;
  /** The side on which a row that is too long is cut off. */
  overflowHidden?: 'left' | 'right';
  /** Fades the row out towards the side that is cut off. */
  fade?: boolean;
  /** Like `fade`, but only on touch screens. */
  mobileFade?: boolean;
  /** Shown at the left edge, on top of the row. */
  icon?: ReactNode;
  responsive?: ResponsiveMode;
  classes?: ClassOverrides;
}

function formatMask(mask: string, prefix: string | undefined): string {
  if (!prefix) return mask;
  let used = 0;
  return mask.replace(/P/g, () => prefix.charAt(used++));
}

/** Removes the sign, point and exponent that a number field accepts, too. */
const getDigits = (text: string): string => text.replace(/\D/g, '');

/** Keeps the mouse wheel from changing a focused number field. React's own wheel listeners are passive. */
function preventWheelSteps(row: HTMLElement | null) {
  const onWheel = (event: WheelEvent) => {
    if (event.target === document.activeElement) event.preventDefault();
  };
  row?.addEventListener('wheel', onWheel, { passive: false });
  return () => row?.removeEventListener('wheel', onWheel);
}

/** A field for the digits of a phone number or a code, with one cell per digit. */
export default function SplitInput(props: SplitInputProps) {
  const { mask, prefix, testId, overflowHidden, fade, mobileFade } = props;
  const contextMode = useResponsive();
  const classes = useStyles(props);
  const characters = useMemo(() => [...formatMask(mask, prefix)], [mask, prefix]);
  const cellsCount = characters.filter((character) => character === 'I').length;
  const [ownValue, setOwnValue] = useState('');
  const value = (props.value || ownValue).padEnd(cellsCount, BLANK).slice(0, cellsCount);
  const cells = useRef<(HTMLInputElement | null)[]>([]);

  const handleKeyDown = (index: number) => (event: KeyboardEvent) => {
    const isStep = event.keyCode === ARROW_UP || event.keyCode === ARROW_DOWN;
    if (isStep || isUndo(event) || isRedo(event)) event.preventDefault();
    const previous = cells.current[index - 1];
    if (event.keyCode === BACKSPACE && value[index] === BLANK && previous) {
      event.preventDefault();
      previous.focus();
    }
  };

  const handleInput = (index: number) => (event: FormEvent<HTMLInputElement>) => {
    const cell = event.currentTarget;
    // `data` is null if text was deleted.
    const { data } = event.nativeEvent as InputEvent;
    const text = getDigits(cell.value);
    const inserted = getDigits(data ?? text);
    // Shows the value again. Clearing the cell first removes invalid input, which `cell.value` doesn't contain.
    cell.value = '';
    cell.value = getDigits(value.charAt(index));
    if (!inserted && (data || value[index] === BLANK)) return;

    const entered = enterText(value, index, text, inserted);
    setOwnValue(entered.value);
    cells.current[entered.next]?.focus();
    handleEvent(props.onChange, entered.value);
  };

  let cellsBefore = 0;
  const renderCharacter = (character: string, position: number) => {
    if (character !== 'I') {
      const isDigit = /[X*\d]/.test(character);
      return (
        <span key={position} className={isDigit ? classes.digit : undefined}>
          {character === '*' ? '●' : character}
        </span>
      );
    }
    const index = cellsBefore++;
    return (
      <div key={position} className={classes.cell}>
        <Input
          type="number"
          pattern="\d*"
          testId={testId && `${testId}__input_${position}`}
          aria-label={`Цифра ${index + 1} из ${cellsCount}`}
          placeholder={props.placeholder}
          invalid={props.invalid}
          autoFocus={props.autoFocus && index === 0}
          value={getDigits(value.charAt(index))}
          onChange={noop}
          onInput={handleInput(index)}
          onKeyDown={handleKeyDown(index)}
          inputRef={(cell) => {
            cells.current[index] = cell;
          }}
        />
      </div>
    );
  };

  const fadeClass = clsx(
    classes.fade,
    overflowHidden === 'right' && classes.fadeRight,
    !fade && classes.mobileFade,
  );
  return (
    <div
      {...baseProps(props)}
      className={clsx(
        classes.container,
        overflowHidden === 'right' && classes.cutRight,
        createViewportClasses({ classes, responsive: props.responsive ?? contextMode }),
      )}
    >
      {(fade || mobileFade) && <div className={fadeClass} />}
      {props.icon && <div className={classes.icon}>{props.icon}</div>}
      <div
        ref={preventWheelSteps}
        className={clsx(classes.row, overflowHidden === 'left' && classes.cutLeft)}
      >
        {characters.map(renderCharacter)}
      </div>
    </div>
  );
}
