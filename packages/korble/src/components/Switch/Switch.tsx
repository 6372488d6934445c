import clsx from 'clsx';
import type { MouseEvent } from 'react';
import { type BaseProps, baseProps, noop } from '../assets/baseProps';
import { useDefaultValue } from '../hooks/useDefaultValue';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Switch.styles';

export interface SwitchProps extends Omit<BaseProps, 'onClick'> {
  /** If set, the switch is controlled: a click only calls `onChange`. */
  checked?: boolean;
  defaultChecked?: boolean;
  onChange?: (checked: boolean) => void;
  disabled?: boolean;
  compact?: boolean;
  name?: string;
  value?: string;
  classes?: ClassOverrides;
}

/** A toggle switch. */
export default function Switch(props: SwitchProps) {
  const { disabled, compact } = props;
  const classes = useStyles(props);
  const [isOn = false, change] = useDefaultValue({
    onChange: props.onChange,
    defaultValue: props.defaultChecked,
    valueFromProps: props.checked,
  });

  const toggle = (event: MouseEvent) => {
    // Otherwise a label around the switch clicks the checkbox, and that click bubbles up here as a second one.
    if (!(event.target instanceof HTMLInputElement)) event.preventDefault();
    if (!disabled) change(!isOn);
  };

  return (
    <div
      {...baseProps(props)}
      className={clsx(
        classes.base,
        compact && classes.compact,
        disabled && classes.disabled,
        isOn && classes.checked,
      )}
      onClick={toggle}
    >
      <input
        type="checkbox"
        aria-label={props.title}
        className={classes.input}
        name={props.name}
        value={props.value}
        checked={isOn}
        disabled={disabled}
        onChange={noop}
      />
      <div className={classes.track}>
        <div className={classes.knob} />
      </div>
    </div>
  );
}
