import clsx from 'clsx';
import type { ReactNode } from 'react';
import { sizeAttrs } from '../assets/sizeAttrs';
import type { sizes } from '../common/size';
import { useSizeX } from '../hooks/useSizeX';
import Icon from '../Icon/Icon';
import type { IconTree } from '../Icon/iconTree';
import type { ClassOverrides } from '../theming/styleTypes';
import { getSvgColor } from '../utils/getSvgColor';
import { useStyles } from './Badged.styles';

export interface BadgedProps extends Partial<Record<(typeof sizes)[number], boolean>> {
  icon: IconTree;
  /** Width and height of the badge in x-units; its icon is half as large. Overrides the size flags. */
  sizeX?: number;
  children?: ReactNode;
  classes?: ClassOverrides;
}

/** Pins a round badge to the bottom right corner of its content. */
export default function Badged(props: BadgedProps) {
  const { icon, sizeX, tiny, small, large, huge, children } = props;
  const classes = useStyles(props);
  const attrs = sizeAttrs(useSizeX(sizeX));
  const className = clsx(
    classes.badge,
    !attrs && [
      classes.badgeIconNormal,
      tiny && classes.badgeTiny,
      small && classes.badgeSmall,
      large && classes.badgeLarge,
      huge && classes.badgeHuge,
    ],
  );
  return (
    <div className={classes.wrapper}>
      {children}
      <div
        data-test-id="badge"
        {...attrs}
        className={className}
        style={{ ...attrs?.style, backgroundColor: getSvgColor(icon) }}
      >
        <Icon icon={icon} sizeX={sizeX ? sizeX / 2 : undefined} />
      </div>
    </div>
  );
}
