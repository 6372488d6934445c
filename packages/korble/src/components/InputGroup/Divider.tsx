import clsx from 'clsx';
import { memo } from 'react';
import { modsClassName } from '../assets/modsClassName';
import { useStyles } from './Divider.styles';

/** The states of a control that are visible in the dividers beside it. */
export interface DividerProps {
  hover: boolean;
  focus: boolean;
  invalid: boolean;
  secondary: boolean;
}

/** The line between two controls of a group. */
function Divider(props: DividerProps) {
  const classes = useStyles();
  const className = clsx(
    classes.base,
    modsClassName(classes, props, 'hover', 'focus', 'invalid', 'secondary'),
  );
  return <div className={className}>&nbsp;</div>;
}

export default memo(Divider);
