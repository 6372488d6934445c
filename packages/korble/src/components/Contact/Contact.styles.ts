/*
 * Lays out an avatar and a column of text in a row. The column hides its overflow, which also lets
 * it shrink below the width of its text inside the flex row. `truncateWrapper` adds the ellipsis
 * for text that is kept on one line.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) =>
  ({
    contact: { display: 'flex', alignItems: 'center' },
    contactAvatar: {
      display: 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      position: 'relative',
      marginRight: theme.x2.value,
    },
    contactDetails: {
      display: 'flex',
      flexDirection: 'column',
      justifyContent: 'center',
      overflow: 'hidden',
      // An e-mail address has no spaces to break at.
      overflowWrap: 'break-word',
    },
    truncateWrapper: { overflow: 'hidden', textOverflow: 'ellipsis' },
    secondary: { color: theme.colorTextSecondary.normal.value },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Contact');
