/*
 * Lays the menu out as a column whose body takes the free height and so pushes the footer to the
 * bottom.
 */
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) => {
  // Each of the three parts draws its own piece of the line. `noBorder` only makes it transparent,
  // so the content keeps its width.
  const line = { borderRight: `1px solid ${theme.colorSeparatorPrimaryAlpha.normal.value}` };
  return {
    navigationMenu: {
      display: 'flex',
      flexDirection: 'column',
      flexGrow: 1,
      flexShrink: 0,
      width: 240,
      height: '100%',
    },
    fluid: { width: '100%' },
    header: { ...line, flexShrink: 0, minHeight: theme.x5.value },
    body: { ...line, flexGrow: 1, paddingRight: theme.x4.value },
    footer: {
      ...line,
      display: 'flex',
      alignItems: 'center',
      flexShrink: 0,
      minHeight: theme.x5.value,
      padding: `${theme.x5.value} 0`,
    },
    noBorder: {
      '& > $header': { borderRightColor: 'transparent' },
      '& > $body': { borderRightColor: 'transparent' },
      '& > $footer': { borderRightColor: 'transparent' },
    },
  } satisfies StyleMap;
};
