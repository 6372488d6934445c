/*
 * Renders a labelled checkbox from a hidden native input and a drawn box. The input handles mouse,
 * keyboard and form data, and its changes go to `onChange`. The box takes its classes from the
 * props, so a click becomes visible only when the parent passes a new `checked`.
 */
import done from '@tessaly/icons/src/quillon/status/done';
import clsx from 'clsx';
import type { ReactNode } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { handleEvent } from '../assets/handleEvent';
import Icon from '../Icon/Icon';
import Text from '../Text/Text';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Checkbox.styles';

export interface CheckboxProps extends BaseProps {
  label?: ReactNode;
  /** The box shows only this value. If it is absent, the box stays empty even when clicked. */
  checked?: boolean;
  name?: string;
  value?: string;
  /**
   * Both this and `readonly` disable the native input, so in either case it cannot take focus and
   * is left out of form data.
   */
  disabled?: boolean;
  /** Shows the box ticked regardless of `checked`, and prevents changes. */
  readonly?: boolean;
  /**
   * Receives the requested state, not the displayed one: while `checked` stays false, every click
   * reports true.
   */
  onChange?: (checked: boolean) => void;
  dangerouslyApplyHoverStyle?: boolean;
  classes?: ClassOverrides;
}

export default function Checkbox(props: CheckboxProps) {
  const { checked, disabled, readonly, onChange } = props;
  const classes = useStyles(props);
  return (
    <label
      {...baseProps(props)}
      className={clsx(classes.label, disabled && classes.disabledLabel, readonly && classes.readonlyLabel)}
    >
      <input
        type="checkbox"
        className={classes.input}
        name={props.name}
        value={props.value}
        checked={checked}
        disabled={disabled || readonly}
        onChange={(event) => handleEvent(onChange, event.target.checked)}
      />
      <div
        className={clsx(
          classes.box,
          disabled && classes.disabledBox,
          (checked || readonly) && classes.activeBox,
          disabled && checked && classes.activeDisabledBox,
          readonly && classes.readonlyBox,
          props.dangerouslyApplyHoverStyle && classes.hover,
        )}
      >
        <Icon icon={done} />
      </div>
      <Text mode="control">{props.label}</Text>
    </label>
  );
}
