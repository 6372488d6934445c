/*
 * Renders floating content in a div whose classes combine the shared surface, one mode and a class
 * for each corner to be left square.
 */
import clsx from 'clsx';
import type { ReactNode } from 'react';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Paper.styles';

/**
 * Each name plus "Angle" must be a key of the styles, because the class is looked up by that
 * string.
 */
export type PaperCorner = 'topLeft' | 'topRight' | 'bottomLeft' | 'bottomRight';

export interface PaperProps {
  mode?: 'tooltip' | 'promoTooltip' | 'dropdown';
  /** The corners that are not rounded. */
  rightAngle?: readonly PaperCorner[];
  testId?: string;
  children?: ReactNode;
  classes?: ClassOverrides;
}

/** The surface of floating content. */
export default function Paper(props: PaperProps) {
  const { mode = 'tooltip', rightAngle = [], testId, children } = props;
  const classes = useStyles(props);
  // `clsx` flattens the nested array, so an empty `rightAngle` adds no class.
  return (
    <div
      className={clsx(
        classes.base,
        classes[mode],
        rightAngle.map((corner) => classes[`${corner}Angle`]),
      )}
      data-test-id={testId}
    >
      {children}
    </div>
  );
}
