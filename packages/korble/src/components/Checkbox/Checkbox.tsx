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
  /** The box is drawn from this alone; absent, it stays empty whatever is clicked. */
  checked?: boolean;
  name?: string;
  value?: string;
  disabled?: boolean;
  /** Draws the box ticked, whatever `checked` says, and lets nobody change it. */
  readonly?: boolean;
  onChange?: (checked: boolean) => void;
  dangerouslyApplyHoverStyle?: boolean;
  classes?: ClassOverrides;
}

/** A box to tick, with its label. */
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
