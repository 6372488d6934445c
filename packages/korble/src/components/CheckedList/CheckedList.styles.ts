/*
 * Styles a plain list with a gap between rows but none after the last; the spacer never shrinks,
 * so long labels cannot reduce the indentation.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) =>
  ({
    list: { margin: 0, padding: 0, listStyle: 'none' },
    item: {
      display: 'flex',
      '&:not(:last-child)': { marginBottom: theme.sizeFieldVerticalMargin.auto.value },
    },
    spacer: { flexShrink: 0 },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'CheckedList');
