/*
 * Styles a title row with an icon and the list below it. The list gets either `show` or `hidden`
 * on top of `list`, whose transition covers the change between them. A hidden list takes no
 * pointer events, though its elements stay in the page.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) => {
  // Used for width and height alike, which keeps the icon's box square.
  const iconSize = theme.sizeBadgeXS.auto.value;
  return {
    titlePart: {
      display: 'flex',
      alignItems: 'center',
      width: 'fit-content',
      cursor: 'pointer',
      userSelect: 'none',
      WebkitTapHighlightColor: 'transparent',
    },
    icon: {
      display: 'flex',
      marginRight: theme.sizeLabelHorizontalMargin.auto.value,
      '& svg': { width: iconSize, height: iconSize, fill: theme.colorIconPrimary.normal.value },
    },
    iconUp: { transform: 'rotate(90deg)' },
    list: { display: 'flex', flexDirection: 'column', transition: 'all 0.2s linear' },
    show: { height: '100%', marginTop: theme.x5.value, opacity: 1 },
    hidden: { height: 0, opacity: 0, pointerEvents: 'none' },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'CollapsingList');
