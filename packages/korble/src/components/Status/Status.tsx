/*
 * Draws a text label in one of several colour schemes. The mode picks the class that is added to
 * `base`, while the props also supply the text and the root's attributes.
 */
import clsx from 'clsx';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { getTextChildren, type TextChildren } from '../assets/getTextChildren';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Status.styles';

export interface StatusProps extends BaseProps, TextChildren {
  /**
   * Each value is also a key of the style map, so a new mode needs a style of the same name.
   */
  mode?: 'default' | 'warning' | 'process' | 'done' | 'empty';
  classes?: ClassOverrides;
}

/** A small label in capitals. Its colours depend on `mode`. */
export default function Status(props: StatusProps) {
  const classes = useStyles(props);
  return (
    <div {...baseProps(props)} className={clsx(classes.base, classes[props.mode ?? 'default'])}>
      <p>{getTextChildren(props)}</p>
    </div>
  );
}
