import cross from '@tessaly/icons/src/quillon/actions/close';
import question from '@tessaly/icons/src/quillon/navigation/tip';
import clsx from 'clsx';
import type { ReactNode } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { modsClassName } from '../assets/modsClassName';
import { sizeAttrs } from '../assets/sizeAttrs';
import Badged from '../Badged/Badged';
import { sizes } from '../common/size';
import { useSizeX } from '../hooks/useSizeX';
import { ContrastIcon } from '../Icon/ContrastIcon';
import Icon from '../Icon/Icon';
import type { IconTree } from '../Icon/iconTree';
import type { ClassMap, ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Avatar.styles';
import { AvatarImage } from './AvatarImage';

const FLAGS = ['square', 'success', 'warning', 'fluid', 'bordered', ...sizes] as const;

export interface AvatarProps extends BaseProps, Partial<Record<(typeof FLAGS)[number], boolean>> {
  image?: string | null;
  /** Shown when `image` cannot be loaded. */
  imageFallback?: string;
  /** Content of a translucent layer over the image. "question" and "cross" show white icons. */
  overlay?: ReactNode;
  /** Shown when there is no image. */
  icon?: IconTree | null;
  /** Shown when there is neither image nor icon. Text must set its own font size. */
  children?: ReactNode;
  /** Width and height in x-units; wins over the size flags. */
  sizeX?: number;
  badgeIcon?: IconTree | null;
  badgeSizeX?: number;
  classes?: ClassOverrides;
}

const OVERLAY_ICONS = new Map<ReactNode, IconTree>([
  ['question', question],
  ['cross', cross],
]);

interface AvatarTypeProps extends Omit<AvatarProps, 'classes'> {
  classes: ClassMap<'fluid' | 'overlay' | 'inner'>;
}

function AvatarType({ image, imageFallback, overlay, icon, children, classes }: AvatarTypeProps) {
  if (image) {
    const overlayIcon = OVERLAY_ICONS.get(overlay);
    return (
      <>
        <AvatarImage image={image} imageFallback={imageFallback} className={classes.fluid} />
        {overlay && (
          <div className={classes.overlay}>{overlayIcon ? <ContrastIcon icon={overlayIcon} /> : overlay}</div>
        )}
      </>
    );
  }
  return icon ? <Icon icon={icon} /> : <span className={classes.inner}>{children}</span>;
}

/** A round picture box for an image, an icon or other content. */
export default function Avatar(props: AvatarProps) {
  const { badgeIcon, badgeSizeX, tiny, small, large, huge } = props;
  const classes = useStyles(props);
  const size = useSizeX(props.sizeX);
  const attrs = sizeAttrs(size);

  const avatar = (
    <div
      {...baseProps(props)}
      {...attrs}
      className={clsx(classes.avatar, modsClassName(classes, props, ...FLAGS))}
    >
      <AvatarType {...props} classes={classes} />
    </div>
  );
  if (!badgeIcon) return avatar;
  return (
    <Badged icon={badgeIcon} sizeX={badgeSizeX} tiny={tiny} small={small} large={large} huge={huge}>
      {avatar}
    </Badged>
  );
}
