/*
 * Pins a badge to the corner of a wrapper that is as large as its content. The medium size is the
 * default, and the other sizes override it.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleBlock, StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * One key for all blocks, so a size changes the icon's width and height but keeps its centring.
 */
const ICON = '& > svg';

const getBadge = (side: string, offset: number, ring: number, icon: number): StyleBlock => ({
  right: offset,
  bottom: offset,
  width: side,
  height: side,
  borderWidth: ring,
  [ICON]: { width: icon, height: icon },
});

/**
 * `badgeIconNormal` is separate from `badge` because `Badged` leaves it out when `sizeX` sets the
 * size of the icon.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    wrapper: { position: 'relative', display: 'inline-flex' },
    badge: {
      position: 'absolute',
      right: -6,
      bottom: -6,
      border: '2px solid #FFFFFF',
      borderRadius: '100%',
      width: theme.sizeBadgeM.auto.value,
      height: theme.sizeBadgeM.auto.value,
      [ICON]: { position: 'absolute', top: '50%', left: '50%', transform: 'translate(-50%, -50%)' },
    },
    badgeIconNormal: { [ICON]: { width: 12, height: 12 } },
    badgeTiny: getBadge(theme.sizeBadgeXS.auto.value, -2, 1, 6),
    badgeSmall: getBadge(theme.sizeBadgeS.auto.value, -2, 1, 8),
    badgeLarge: getBadge(theme.sizeBadgeL.auto.value, -4, 2, 22),
    badgeHuge: getBadge(theme.sizeBadgeXL.auto.value, -8, 4, 28),
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Badged');
