/*
 * Lays out the bar and decides by viewport class whether the logo or the title is visible. The
 * base rules show the logo and hide the title, and the touch rules are handed to the viewport
 * helper to reverse that.
 */
import { createViewportStyles } from '../assets/viewportStylesHelper';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * The logo is hidden just inside `titleWrapper`, so a touch header without a title keeps it.
 */
const touch = {
  '& $logo': { marginLeft: 12 },
  '& $titleWrapper $logo': { display: 'none' },
  '& $title': { display: 'block' },
};

export const styles = (theme: ResolvedTheme) =>
  ({
    portalHeader: { height: 56, minWidth: 320, background: theme.colorBackgroundAccent.normal.value },
    wrapper: { margin: '0 auto', maxWidth: 1572 },
    logo: { lineHeight: '56px', height: 56, marginLeft: 84 },
    logoImg: { verticalAlign: 'middle', border: 'none' },
    titleWrapper: {},
    title: {
      display: 'none',
      textAlign: 'center',
      lineHeight: '52px',
      fontFamily: 'Helvetica, Arial, sans-serif',
      fontWeight: 'normal',
      fontSize: 20,
      color: '#fff',
      margin: 0,
    },
    ...createViewportStyles({ touch }, theme),
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'PortalHeader');
