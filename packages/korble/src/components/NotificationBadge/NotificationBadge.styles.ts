/*
 * Styles of a round dot pinned to a corner of a wrapper, which shrinks to its content and is the
 * origin for the dot's position.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) => {
  // As far out as the ring is wide, so the coloured part ends flush with the wrapper's edges.
  const offset = `calc(${theme.x05.value} * -1)`;
  return {
    wrapper: { position: 'relative', display: 'inline-flex' },
    badge: {
      position: 'absolute',
      border: `${theme.x05.value} solid ${theme.colorBackground.normal.value}`,
      borderRadius: '50%',
      zIndex: 1,
    },
    topRight: { right: offset, top: offset },
    bottomRight: { right: offset, bottom: offset },
    positive: { background: theme.colorBackgroundPositive.normal.value },
    negative: { background: theme.colorBackgroundNegative.normal.value },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'NotificationBadge');
