/*
 * Lays out a suggestion row as a flex line with vertically centred items, and takes its background
 * from the theme while the pointer is over it.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) =>
  ({
    container: {
      display: 'flex',
      alignItems: 'center',
      padding: '8px 12px',
      cursor: 'pointer',
      '&:hover': { background: theme.colorTransparent.hover.value },
    },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'AutoCompleteDropdownItem');
