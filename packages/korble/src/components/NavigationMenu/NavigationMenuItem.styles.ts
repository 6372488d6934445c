/*
 * Styles of a menu item: a row with a fixed height and a hover look, a body that centres its
 * content vertically, and a text kept on one line and cut with an ellipsis.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) => {
  // Used for both selectors, so a hover look forced by the `hover` class matches the real one. The
  // empty `hover` rule supplies the class that `&$hover` refers to.
  const hover = { background: theme.colorTransparent.hover.value, cursor: 'pointer' };
  return {
    navigationItem: {
      height: theme.x10.value,
      borderRadius: theme.sizeBorderRadius.auto.value,
      '&:hover': hover,
      '&$hover': hover,
      '& a': { textDecoration: 'none' },
    },
    hover: {},
    navigationItemBody: {
      display: 'flex',
      alignItems: 'center',
      height: '100%',
      padding: `0 ${theme.x4.value}`,
    },
    text: {
      color: theme.colorTextPrimary.normal.value,
      overflow: 'hidden',
      textOverflow: 'ellipsis',
      whiteSpace: 'nowrap',
    },
    active: { '&$active': { background: theme.colorTransparent.active.value } },
    normal: {},
    compact: { height: 28 },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'NavigationMenuItem');
