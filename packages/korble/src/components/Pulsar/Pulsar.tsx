/*
 * Places two equally styled dots in a sized box and leaves the movement to the stylesheet, where
 * each dot has its own animation.
 */
import clsx from 'clsx';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { modsClassName } from '../assets/modsClassName';
import { sizeAttrs } from '../assets/sizeAttrs';
import { useSizeX } from '../hooks/useSizeX';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Pulsar.styles';

export interface PulsarProps extends BaseProps {
  /** Width and height in x-units, the whole ripple included. */
  sizeX?: number;
  secondary?: boolean;
  /** Keeps the dot still. */
  fixed?: boolean;
  /**
   * A number or a CSS value; one pulse lasts a second, so 3 stops after three seconds.
   */
  iterationsCount?: number | string;
  classes?: ClassOverrides;
}

/** A pulsing dot that draws attention to a place. */
export default function Pulsar(props: PulsarProps) {
  const { sizeX = 8, iterationsCount = 'infinite' } = props;
  const classes = useStyles(props);
  // Converts x-units for the box alone, as the dots are sized in percent of it.
  const size = useSizeX(sizeX);
  const dotClassName = clsx(classes.animationUnit, modsClassName(classes, props, 'secondary', 'fixed'));
  // Being inline, the count overrides the `infinite` in the classes. It has no effect with
  // `fixed`, which leaves no animation to repeat.
  const style = { animationIterationCount: iterationsCount };
  return (
    <span {...baseProps(props)} {...sizeAttrs(size)} className={classes.base}>
      <div className={`${dotClassName} ${classes.before}`} style={style} />
      <div className={`${dotClassName} ${classes.after}`} style={style} />
    </span>
  );
}
