import clsx from 'clsx';
import type { HTMLAttributes } from 'react';
import { sizeAttrs } from '../assets/sizeAttrs';
import { useSizeX } from '../hooks/useSizeX';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './NotificationBadge.styles';

export interface NotificationBadgeProps
  extends Omit<HTMLAttributes<HTMLDivElement>, 'className' | 'style' | 'color'> {
  color?: 'negative' | 'positive';
  position?: 'topRight' | 'bottomRight';
  /** Width and height of the dot in x-units, without the ring around it. */
  sizeX?: number;
  testId?: string;
  classes?: ClassOverrides;
}

/** Pins a dot to a corner of its content. All other props go to the dot. */
export default function NotificationBadge(props: NotificationBadgeProps) {
  const {
    children,
    color = 'negative',
    position = 'topRight',
    sizeX = 2,
    testId = 'notification-badge',
    classes: _,
    ...rest
  } = props;
  const classes = useStyles(props);
  const size = useSizeX(sizeX);
  return (
    <div className={classes.wrapper}>
      {children}
      <div
        {...rest}
        className={clsx(classes.badge, classes[color], classes[position])}
        data-test-id={testId}
        {...sizeAttrs(size)}
      />
    </div>
  );
}
