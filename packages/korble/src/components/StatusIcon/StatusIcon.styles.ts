/*
 * Styles a circle that centres its content. `ok` and `error` add only the background, and their
 * names must match the modes in StatusIcon.tsx.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) => {
  // The browser does the multiplication: a theme value of 4px would give 72px.
  const size = `calc(${theme.x1.value} * 18)`;
  return {
    container: {
      display: 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      width: size,
      height: size,
      borderRadius: '50%',
    },
    ok: { background: theme.colorBackgroundPositive.normal.value },
    error: { background: theme.colorBackgroundNegative.normal.value },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'StatusIcon');
