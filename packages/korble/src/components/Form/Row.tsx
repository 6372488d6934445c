/*
 * Renders a flex container for form fields and exports it wrapped in `withFormContext`, so the
 * inner component works from props alone.
 */
import clsx from 'clsx';
import type { ReactNode } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { mapFormContextToProps, withFormContext } from '../channels/formContext';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Row.styles';

export interface FormRowProps extends BaseProps {
  compact?: boolean;
  classes?: ClassOverrides;
  children?: ReactNode;
}

/** Lays several fields of a form side by side. */
function FormRow(props: FormRowProps) {
  const classes = useStyles(props);
  // `className` follows the spread, so it would replace one returned by `baseProps`.
  return (
    <div {...baseProps(props)} className={clsx(classes.formRow, props.compact && classes.compact)}>
      {props.children}
    </div>
  );
}

export default withFormContext(mapFormContextToProps)(FormRow);
