/*
 * Styles text tabs and icon tabs from the theme. Both kinds share the `active` background and one
 * hover look, which appears under the pointer or when a prop sets the `hover` class.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) => {
  const hover = { background: theme.colorTransparent.hover.value, cursor: 'pointer' };
  // `hover` is empty but has to exist, because `$hover` refers to it. `&$active` repeats its own
  // class to reach the specificity of `&:hover`; as the later rule it then wins, and an active tab
  // keeps its background under the pointer.
  return {
    tabItem: {
      display: 'inline-block',
      borderRadius: theme.sizeBorderRadius.auto.value,
      userSelect: 'none',
      '&:hover': hover,
      '&$hover': hover,
      '& a': { textDecoration: 'none' },
    },
    tabItemBody: {
      display: 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: theme.sizeButtonMediumHeight.compact.value,
      padding: `0 ${theme.sizeTabPadding.regular.value}`,
    },
    text: { color: theme.colorTextPrimary.normal.value },
    fluidItem: { flex: '1 1 0' },
    iconWrapper: {
      display: 'inline-flex',
      padding: `calc(${theme.x05.value} + ${theme.x1.value})`,
      borderRadius: theme.sizeBorderRadius.auto.value,
      '&:hover': hover,
      '&$hover': hover,
      '& svg': { fill: theme.colorIconPrimary.normal.value },
    },
    hover: {},
    active: { '&$active': { background: theme.colorTransparent.active.value } },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'TabsItem');
