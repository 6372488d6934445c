/*
 * Puts controls in a row with a divider between neighbours. Each cell hands its control callbacks
 * through context; a reported focus or hover sets an index in the group's state, and the next
 * render colours the dividers on both sides of that control. States set as props on a control are
 * merged with the reported ones.
 */
import { Children, Fragment, isValidElement, type ReactNode, useCallback, useState } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { mapIsInvalidToProps, withIsInvalid } from '../channels/isInvalid';
import type { ClassOverrides } from '../theming/styleTypes';
import Divider, { type DividerProps } from './Divider';
import { useStyles } from './InputGroup.styles';
import InputGroupCell from './InputGroupCell';
import type { InputViewProps } from './InputView';

export interface InputGroupProps extends BaseProps {
  /**
   * Colours all dividers, even beside a control with `invalid={false}`.
   */
  invalid?: boolean;
  classes?: ClassOverrides;
  /** The controls, left to right. State props such as `invalid` colour the dividers only if set directly on them. */
  children?: ReactNode;
}

/** Tracks which cell last reported a state, such as focus. Only that cell can clear it. */
function useReportedCell() {
  const [reported, setReported] = useState<number>();
  // Without dependencies the callback stays the same between renders, which the memoised context
  // of the cells relies on.
  const report = useCallback(
    (index: number, isOn: boolean) =>
      setReported((current) => {
        if (isOn) return index;
        // If focus moves from cell 0 to cell 2 and the "on" of 2 comes first, the late "off" of 0
        // finds 2 stored and leaves it alone.
        return current === index ? undefined : current;
      }),
    [],
  );
  return [reported, report] as const;
}

/**
 * A divider has a control on each side and shows a state if either of them has it.
 */
const mergeStates = (left: DividerProps, right: DividerProps): DividerProps => ({
  hover: left.hover || right.hover,
  focus: left.focus || right.focus,
  invalid: left.invalid || right.invalid,
  secondary: left.secondary || right.secondary,
});

/** Joins framed controls into one row that looks like a single field. */
function InputGroup(props: InputGroupProps) {
  const classes = useStyles(props);
  const [focused, setFocus] = useReportedCell();
  const [hovered, setHover] = useReportedCell();

  // `toArray` drops null and booleans and gives each element a key; the filter then removes text
  // and numbers. This must happen before indexing, or `first`, `last` and the dividers would count
  // children that aren't shown. A fragment counts as one control.
  const controls = Children.toArray(props.children).filter((child) => isValidElement<InputViewProps>(child));
  const states = controls.map((control, index) => ({
    focus: index === focused || Boolean(control.props.dangerouslyApplyFocusStyle),
    hover: index === hovered || Boolean(control.props.dangerouslyApplyHoverStyle),
    invalid: Boolean(control.props.invalid || props.invalid),
    secondary: Boolean(control.props.secondary),
  }));

  return (
    <div {...baseProps(props)} className={classes.base}>
      {controls.map((control, index) => (
        <Fragment key={control.key}>
          {index > 0 && <Divider {...mergeStates(states[index - 1]!, states[index]!)} />}
          <InputGroupCell
            index={index}
            first={index === 0}
            last={index === controls.length - 1}
            setFocus={setFocus}
            setHover={setHover}
          >
            {control}
          </InputGroupCell>
        </Fragment>
      ))}
    </div>
  );
}

/**
 * The wrapper supplies `invalid` from a surrounding field, so the dividers follow it.
 */
export default withIsInvalid(mapIsInvalidToProps)(InputGroup);
