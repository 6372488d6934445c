import clsx from 'clsx';
import { type ReactNode, useState } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { handleEvent } from '../assets/handleEvent';
import Text from '../Text/Text';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Radio.styles';

export interface RadioProps extends BaseProps {
  label?: ReactNode;
  /** Radios with the same name form a group, of which only one can be chosen. */
  name?: string;
  value?: string;
  checked?: boolean;
  defaultChecked?: boolean;
  disabled?: boolean;
  /** Called with true when the radio is chosen, but not when another one replaces it. */
  onChange?: (checked: boolean) => void;
  dangerouslyApplyFocusStyle?: boolean;
  classes?: ClassOverrides;
}

/** A radio button with its label. */
export default function Radio(props: RadioProps) {
  const { checked, disabled } = props;
  const classes = useStyles(props);
  const [isFocused, setIsFocused] = useState(false);
  return (
    <label {...baseProps(props)} className={clsx(classes.label, disabled && classes.disabled)}>
      <div className={clsx(classes.radio, (isFocused || props.dangerouslyApplyFocusStyle) && classes.focus)}>
        <input
          type="radio"
          className={classes.input}
          name={props.name}
          value={props.value}
          checked={checked}
          defaultChecked={checked === undefined ? props.defaultChecked : undefined}
          disabled={disabled}
          onChange={(event) => handleEvent(props.onChange, event.target.checked)}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
        />
        <div className={classes.background} />
        <div className={classes.border} />
      </div>
      <div className={classes.text}>
        <Text mode="control">{props.label}</Text>
      </div>
    </label>
  );
}
