import { Children, Fragment, isValidElement, type ReactNode, useCallback, useState } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { mapIsInvalidToProps, withIsInvalid } from '../channels/isInvalid';
import type { ClassOverrides } from '../theming/styleTypes';
import Divider, { type DividerProps } from './Divider';
import { useStyles } from './InputGroup.styles';
import InputGroupCell from './InputGroupCell';
import type { InputViewProps } from './InputView';

export interface InputGroupProps extends BaseProps {
  invalid?: boolean;
  classes?: ClassOverrides;
  /** The controls, in the row's order. The lines between them follow the props written on them here. */
  children?: ReactNode;
}

/** The cell that last reported a state, until that cell takes the report back. */
function useReportedCell() {
  const [reported, setReported] = useState<number>();
  const report = useCallback(
    (index: number, isOn: boolean) =>
      setReported((current) => {
        if (isOn) return index;
        return current === index ? undefined : current;
      }),
    [],
  );
  return [reported, report] as const;
}

const eitherOf = (left: DividerProps, right: DividerProps): DividerProps => ({
  hover: left.hover || right.hover,
  focus: left.focus || right.focus,
  invalid: left.invalid || right.invalid,
  secondary: left.secondary || right.secondary,
});

/** Joins framed controls into one row that reads as a single field. */
function InputGroup(props: InputGroupProps) {
  const classes = useStyles(props);
  const [focused, setFocus] = useReportedCell();
  const [hovered, setHover] = useReportedCell();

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
          {index > 0 && <Divider {...eitherOf(states[index - 1]!, states[index]!)} />}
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

export default withIsInvalid(mapIsInvalidToProps)(InputGroup);
