/*
 * Lets the chips and the input wrap onto new lines, with the input growing to fill what is left of
 * its line. The list gets vertical padding only.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) =>
  ({
    container: {
      display: 'flex',
      flexWrap: 'wrap',
      alignItems: 'center',
      padding: `${theme.x1.value} 0`,
    },
    chipWrapper: { margin: theme.x1.value },
    inputWrapper: { flexGrow: 1 },
    overlay: { padding: `${theme.x2.value} 0` },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'ContactsAutoComplete');
